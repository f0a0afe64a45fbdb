namespace Mistvale.World;

/// <summary>Finds the way between two places: across as few borders as possible, then along as few roads.</summary>
internal sealed class RouteFinder(PlaceCatalogue places)
{
    private const int CostOfABorder = 100;

    /// <summary>The road to take from here; none when no road leads there.</summary>
    public Road? NextRoad(string from, string to)
    {
        // Searched from the end, so that the last step found is the first to be walked.
        var open = new PriorityQueue<string, int>([(to, 0)]);
        var costs = new Dictionary<string, int> { [to] = 0 };
        var onward = new Dictionary<string, Road>();
        while (open.TryDequeue(out var here, out var cost) && here != from)
        {
            foreach (var road in places.Roads.Where(road => road.Touches(here)))
            {
                var next = road.EndBeyond(here);
                var total = cost + 1 + (RegionOf(next) == RegionOf(here) ? 0 : CostOfABorder);
                if (costs.TryGetValue(next, out var known) && known <= total)
                    continue;

                costs[next] = total;
                onward[next] = road;
                open.Enqueue(next, total);
            }
        }

        return onward.GetValueOrDefault(from);
    }

    private string? RegionOf(string place) => places.Find(place)!.Region;
}
