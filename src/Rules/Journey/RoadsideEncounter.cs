using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>A stop where something happens at every step. Odd Ladle's bench is never far, and it may rain.</summary>
internal abstract class RoadsideEncounter(PartyJourney game, RouteStop stop) : Encounter(game, stop)
{
    protected static RoadEvent Windfall { get; } = new Windfall();

    private static readonly BadRoads Rain = new();
    private static readonly LadlesBench Bench = new();

    /// <summary>The same thing named twice comes twice as often.</summary>
    /// <param name="chanceOfRain">In ten.</param>
    protected void AddDay(int chanceOfRain, params IEnumerable<RoadOption> options)
    {
        var day = options.ToList();
        if (Random.Next(10) < chanceOfRain)
            day.Add(new RoadOption(Rain));

        day.Add(new RoadOption(Bench));
        AddStage(day);
    }

    /// <summary>So many times the same.</summary>
    protected static IEnumerable<RoadOption> Times(int often, RoadEvent what, int count = 1) =>
        Enumerable.Repeat(new RoadOption(what, count), often);
}
