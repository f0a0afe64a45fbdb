/*
 * Checks the map's own data without starting a game: that the roads join all its places, and that
 * each region has what a player needs there. Both tests read the shared catalogue and change
 * nothing.
 */
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class PlaceCatalogueTests
{
    private readonly PlaceCatalogue places = TestWorld.Catalogues.Places;

    [Fact]
    public void EveryPlaceOnTheMapCanBeReachedByRoad()
    {
        var reached = new HashSet<string> { "town.duckford" };
        // Goes through the roads until a pass adds nothing. If B to C is listed before A to B, the
        // first pass from A finds B and the second finds C.
        for (var count = 0; count < reached.Count;)
        {
            count = reached.Count;
            foreach (var road in places.Roads)
            {
                if (reached.Contains(road.From) || reached.Contains(road.To))
                    reached.UnionWith([road.From, road.To]);
            }
        }

        // Equal in both directions: a place on the map without a road fails, and so does a road to
        // a place that has no point. Both sides are sorted because a set keeps no order.
        Assert.Equal(places.Places.Where(place => place.Point is not null).Select(place => place.Id).Order(), reached.Order());
    }

    [Fact]
    public void WhereverSomebodyLivesThereIsOneHearthATownAndSomethingToDo()
    {
        foreach (var region in places.Regions)
        {
            var here = places.Places.Where(place => place.Region == region).ToList();
            Assert.Single(here, place => place.Kind == PlaceKind.Seat);
            Assert.Contains(here, place => place.Kind == PlaceKind.Town);
            // One and the same site has to offer both a crowd and finds.
            Assert.Contains(here, place => place is { Kind: PlaceKind.Site, Crowd.Count: > 0, Finds.Count: > 0 });
        }
    }
}
