using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Prizes on a table, of which the party takes so many.</summary>
public sealed class AwardChoice(PartyJourney game, string title, int required, IReadOnlyList<Award> awards)
{
    private readonly List<int> picked = [];

    public string Title => title;

    public IReadOnlyList<Award> Awards => awards;

    /// <summary>Marked prizes, in the order in which they were marked.</summary>
    public IReadOnlyList<int> Picked => picked;

    /// <summary>How many more the party may mark.</summary>
    public int Left => required - picked.Count;

    public bool IsTaken { get; private set; }

    /// <summary>Marks a prize, or lets go of it. With the last one that is allowed, all of them are handed over.</summary>
    public void Toggle(int index)
    {
        if (IsTaken)
            return;

        if (!picked.Remove(index))
            picked.Add(index);

        if (Left > 0)
            return;

        IsTaken = true;
        game.Progress.PrizeHall = null;
        foreach (var award in picked.Select(pick => awards[pick]))
            game.Grant(award);

        game.Realm.SaveSoon();
    }
}
