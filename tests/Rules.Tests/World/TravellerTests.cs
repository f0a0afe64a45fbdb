/*
 * Checks how the hero walks the map: hop by hop over roads and places, stopped and resumed, turned
 * round midway, and taking treasure as he goes. xUnit builds a new object for each test, so each
 * starts with its own life and the hero set down in Duckford. The tests give an order with WalkTo,
 * drive it with Hop, then read the node, the calendar and the treasure store.
 */
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class TravellerTests
{
    private readonly Playthrough life = TestWorld.Peopled();

    public TravellerTests() => Map.Traveller.PlaceAt(Map.FindPlace(PlaceIds.Duckford)!);

    private WorldMap Map => life.Map;

    private Traveller Traveller => Map.Traveller;

    [Fact]
    public void AWalkGoesFromPlaceToPlaceWithAStopOnEachRoadAndATickAHop()
    {
        Traveller.WalkTo(Map.FindPlace(PlaceIds.MushroomCourt)!);
        var way = new List<string>();
        while (Traveller.IsWalking)
        {
            Traveller.Hop();
            way.Add(Traveller.Node.Id);
        }

        // A road's id does not turn with the walker: the second one names Mushroom Court first
        // though he comes from the scarecrow field.
        Assert.Equal(
            ["town.duckford+site.scarecrow-field", PlaceIds.ScarecrowField, "site.mushroom-court+site.scarecrow-field", PlaceIds.MushroomCourt],
            way);
        Assert.Equal((4, PlaceIds.MushroomCourt), (life.Progress.Calendar.TicksElapsed, life.Progress.CurrentPlace));
    }

    [Fact]
    public void EveryPlaceCanBeWalkedToFromEverywhereWithoutLeavingTwoNeighbouringRegions()
    {
        var routes = new RouteFinder(TestWorld.Catalogues.Places);
        // A road has one From and one To, so each pair goes in both ways round. A road inside a
        // region pairs that region with itself, which holds routes within it to that region alone.
        var neighbours = TestWorld.Catalogues.Places.Roads
            .Select(road => (Region(road.From), Region(road.To)))
            .SelectMany(pair => new[] { pair, (pair.Item2, pair.Item1) })
            .ToHashSet();
        foreach (var from in Map.Places.Select(place => place.Row.Id))
        {
            foreach (var to in Map.Places.Select(place => place.Row.Id).Where(to => to != from))
            {
                var regions = new HashSet<string>();
                var here = from;
                // Where no road leads on this throws, and so an unreachable place fails the test.
                for (; here != to; here = routes.NextRoad(here, to)!.EndBeyond(here))
                    regions.Add(Region(here));

                if (neighbours.Contains((Region(from), Region(to))))
                    Assert.Subset(new HashSet<string> { Region(from), Region(to) }, regions);
            }
        }

        static string Region(string place) => TestWorld.Catalogues.Places.Find(place)!.Region!;
    }

    [Fact]
    public void WhoeverIsStoppedOnTheRoadStillTakesItsTreasureAndGoesOnLater()
    {
        life.Progress.Map.Treasures.Add("town.duckford+site.scarecrow-field");
        life.Progress.Map.TreasuresLeft = 9;
        Traveller.WalkTo(Map.FindPlace(PlaceIds.ScarecrowField)!);

        Traveller.RequestStop();
        // The first hop reaches the road and takes the treasure, so 9 becomes 8; the second must
        // leave him standing there.
        Traveller.Hop();
        Traveller.Hop();

        Assert.IsType<RoadPoint>(Traveller.Node);
        Assert.Equal((0, 8), (life.Progress.Map.Treasures.Count, life.Progress.Map.TreasuresLeft));

        // Second thoughts come too late: the road leads on to where it led.
        Traveller.WalkTo(Map.FindPlace(PlaceIds.Duckford)!);
        Traveller.Resume();
        Traveller.Hop();
        Assert.Equal((PlaceIds.ScarecrowField, false), (Traveller.Node.Id, Traveller.IsWalking));
    }

    [Fact]
    public void BetweenARoadAndAPlaceTheHeroMayThinkAgain()
    {
        Traveller.WalkTo(Map.FindPlace(PlaceIds.MushroomCourt)!);
        Traveller.Hop();

        // One hop is spent already. He still goes on to the scarecrow field, then back over the
        // road and home: 1 + 3 = 4 ticks.
        Traveller.WalkTo(Map.FindPlace(PlaceIds.Duckford)!);
        while (Traveller.IsWalking)
            Traveller.Hop();

        Assert.Equal((4, PlaceIds.Duckford), (life.Progress.Calendar.TicksElapsed, Traveller.Node.Id));
    }

    [Fact]
    public void AStopOnTheLastHopEndsTheWalkWhenItIsLifted()
    {
        Traveller.WalkTo(Map.FindPlace(PlaceIds.ScarecrowField)!);
        Traveller.Hop();
        Traveller.RequestStop();
        Traveller.Hop();
        Assert.True(Traveller.IsWalking);

        // The pending stop keeps the walk open on arrival; lifting it ends the walk without a
        // further hop.
        Traveller.Resume();
        Assert.False(Traveller.IsWalking);
    }

    [Fact]
    public void FiveTreasuresLieOnTheRoadsAndTheNextOneIsSettledBeforehand()
    {
        life.Progress.Map.TreasuresLeft = 40;
        Map.SpawnTreasures();
        Map.SpawnTreasures();
        Assert.Equal(5, Map.Treasures.Count());

        var twin = TestWorld.Peopled(seed: 1);
        twin.Progress.Map.TreasuresLeft = 40;
        // The twin's treasure lies where our last one does, while we take our first, so equal
        // notices mean that the find does not hang on the road.
        twin.Progress.Map.Treasures.Add(Map.Treasures.Last().Id);
        var (ours, theirs) = (new List<string>(), new List<string>());
        life.Messages.Subscribe<Mistvale.Core.Notice>(notice => ours.Add(notice.Text));
        twin.Messages.Subscribe<Mistvale.Core.Notice>(notice => theirs.Add(notice.Text));

        Map.CollectTreasure(Map.Treasures.First());
        twin.Map.CollectTreasure(twin.Map.Treasures.First());

        Assert.Equal(ours, theirs);
        Assert.Equal(4, Map.Treasures.Count());
    }
}
