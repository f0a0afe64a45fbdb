using Mistvale.World;

namespace Mistvale.Player;

/// <content>What he does when the day's work is done: listens to tales, and climbs the Twenty Steps.</content>
public sealed partial class SimulatedLife
{
    private const int TruestTelling = 2;
    private const int DaysBetweenEvenings = 6;
    private const int LevelForSteps = 40;
    private const int LevelForTales = 60;

    /// <summary>Answers no when he would rather sleep.</summary>
    private bool SpendEvening()
    {
        if (Hero.Level < LevelForSteps || life.Random.Next(DaysBetweenEvenings) > 0)
            return false;

        var tales = new Tales(life);
        if (Tales.All.FirstOrDefault(tale => Hero.Level >= LevelForTales && tales.IsOpen(tale) && tales.LastTime(tale) is not TruestTelling && !IsSore(tale)) is { } next)
            tales.Begin(next, tales.LastTime(next) + 1 ?? 0);
        else if (new Gauntlet(life) is { Refusal: null, IsDone: false } ladder && !IsSore(PlaceIds.TwentySteps))
            ladder.Climb();

        return life.Scene is not null;
    }
}
