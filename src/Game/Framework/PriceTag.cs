using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What something costs, red when there is not enough. Pointing at it tells how much there is.</summary>
public sealed class PriceTag : AmountTag
{
    /// <param name="isNamed">"1,841 lore" instead of the number alone, wherever no name stands beside it.</param>
    public PriceTag(Realm realm, Portion price, bool isNamed = false)
        : base(Icons.Of(realm, price), isNamed ? realm.Catalogues.Items.TextOf(price) : $"{price.Count:N0}", realm.NameOf(price), realm.Held(price) < price.Count) =>
        Tip = new HoverTip(realm.NameOf(price), string.Format(FrameTexts.Held, realm.Held(price)));

    public PriceTag(PursePrice price)
        : base("icons/" + price.Id, $"{price.Count:N0}", price.Name, !price.IsReceived && price.Held < price.Count) =>
        Tip = new HoverTip(price.Name, string.Format(FrameTexts.Held, price.Held));
}
