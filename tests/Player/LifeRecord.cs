using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Player;

/// <summary>What simulated lives have come to.</summary>
public sealed class LifeRecord
{
    private static readonly int Stores = Enum.GetValues<Stock>().Length;

    private readonly int[] held = new int[Stores];
    private readonly Dictionary<string, (int Won, int Lost)> fights = [];
    private int lives;

    public int PlacesEntered { get; set; }

    public int TasksTaken { get; set; }

    public int JobsDone { get; set; }

    public int BandsMet { get; set; }

    public int Won => fights.Values.Sum(fight => fight.Won);

    public int Lost => fights.Values.Sum(fight => fight.Lost);

    /// <summary>Each kind of fight or visit, and how it went.</summary>
    public IReadOnlyDictionary<string, (int Won, int Lost)> Fights => fights;

    /// <summary>Tick at which the story last went on, since the line began.</summary>
    public int StoryMovedAt { get; private set; }

    /// <summary>Life, position and step.</summary>
    public string? Story { get; private set; }

    /// <summary>How much of each stock came in, as far as it was not spent within the same day.</summary>
    public int[] Earned { get; } = new int[Stores];

    internal void Fight(string kind, BattleEvent.Ended end)
    {
        var (won, lost) = fights.GetValueOrDefault(kind);
        fights[kind] = end.IsLost ? (won, lost + 1) : (won + 1, lost);
    }

    internal void Note(Realm realm)
    {
        foreach (var stock in Enum.GetValues<Stock>())
        {
            // What a new life begins with was not earned.
            var now = realm.Progress.Stocks[stock];
            if (lives == realm.Progress.Lineage.RunCount)
                Earned[(int)stock] += Math.Max(0, now - held[(int)stock]);

            held[(int)stock] = now;
        }

        lives = realm.Progress.Lineage.RunCount;
        var story = $"{realm.Progress.Lineage.RunCount}: {realm.Progress.Tasks.StoryPosition} {realm.Events.StoryEvent?.Id ?? "none"}";
        if (story == Story)
            return;

        Story = story;
        StoryMovedAt = realm.Progress.Calendar.TicksTotal;
    }

    /// <summary>Every notice, question and line, once.</summary>
    public HashSet<string> Read { get; } = [];
}
