using Mistvale.Items;

namespace Mistvale.Screens;

/// <summary>Things lie where one found them: what leaves makes a gap, and what comes fills one. So nothing moves under a hand that packs in a hurry.</summary>
public sealed class KeptPlaces
{
    private readonly List<Item?> places = [];

    /// <summary>The things that are there now, with the gaps between them.</summary>
    public IReadOnlyList<Item?> Settle(IReadOnlyList<Item> things)
    {
        for (var place = 0; place < places.Count; place++)
        {
            if (!things.Contains(places[place]))
                places[place] = null;
        }

        if (places.TrueForAll(place => place is null))
            places.Clear();

        foreach (var item in things.Except(places).OfType<Item>())
        {
            var gap = places.IndexOf(null);
            if (gap < 0)
                places.Add(item);
            else
                places[gap] = item;
        }

        return [.. places];
    }

    /// <summary>The next time, everything lies in its usual order again.</summary>
    public void Clear() => places.Clear();
}
