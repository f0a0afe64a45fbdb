using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What lies about at a place, and what its crowd leaves behind.</summary>
public static class PlaceRewards
{
    /// <summary>Percent of the crowd that carry something worth taking.</summary>
    private const int Carriers = 49;

    /// <summary>Item ids and how many of each, for all that is there at the moment.</summary>
    public static IReadOnlyDictionary<string, int> Draw(Place place, PlaceState state, RandomSource random)
    {
        var drawn = new Dictionary<string, int>();
        for (var i = 0; i < state.Treasures && place.Finds.Count > 0; i++)
            Add(PickFind(place.Finds, random));

        for (var i = 0; i < state.Defenders && place.Leavings.Count > 0; i++)
        {
            if (random.Percent() >= 100 - Carriers)
                Add(random.Pick(place.Leavings)!);
        }

        return drawn;

        void Add(string item) => drawn[item] = drawn.GetValueOrDefault(item) + 1;
    }

    /// <summary>Any of the finds; the first of five comes seven times for three times of the last.</summary>
    public static string PickFind(IReadOnlyList<string> finds, RandomSource random)
    {
        var tickets = finds.SelectMany((find, index) => Enumerable.Repeat(find, finds.Count - index + 2)).ToList();
        return random.Pick(tickets)!;
    }
}
