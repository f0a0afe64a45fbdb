using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Leads to where something that is missing lies about in the valley, or is sold.</summary>
public sealed class FindButton : Button
{
    private FindButton(MainHub hub, Portion part, IEnumerable<WorldMapPlace> places)
        : base(ShopTexts.Find, () => hub.GoToFind(part.ItemId!, hub.Life.NameOf(part)))
    {
        Name = hub.Life.NameOf(part);
        Size = new(78, 32);
        Tip = new HoverTip(ShopTexts.WhereFrom, string.Join(", ", places.Select(place => place.Name)));
    }

    /// <summary>None where there is enough of it, and for what nobody can look for.</summary>
    public static FindButton? For(MainHub hub, Portion part) =>
        part.ItemId is { } item && hub.Life.Held(part) < part.Count && hub.Life.Map.SourcesOf(item) is { Count: > 0 } places ? new(hub, part, places) : null;
}
