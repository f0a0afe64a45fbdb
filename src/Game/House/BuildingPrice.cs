using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the builders take for a larger store. For the house it is the same of four goods, so the number stands only beside the scarcest.</summary>
public sealed class BuildingPrice : Row
{
    public BuildingPrice(Realm realm, Stock store)
    {
        var parts = new Estate(realm).PriceOf(store);
        var scarcest = parts.MinBy(realm.Held);
        Spacing = 3;
        Children =
        [
            .. parts.Where(part => part != scarcest).Select(part => new Picture(Icons.Of(part.Stock!.Value)) { Size = new(22), Tip = realm.NameOf(part) }),
            new PriceTag(realm, scarcest),
            new Label(EstateTexts.OfEach, TextStyle.Second) { Visible = parts.Count > 1, Margin = new(3, 0, 0, 0) },
        ];
    }
}
