using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>One counter of a town, as the hero stands before it.</summary>
public sealed class TownCounter(Realm realm, Place town, ShopCounter counter)
{
    private const int MostAtOnce = 50;

    /// <summary>Who stands behind it. While he is away, whoever sells the bread sees to it.</summary>
    public string Keeper => town.Keepers[realm.Events.IsAway(town.Keepers[counter]) ? ShopCounter.Goods : counter];

    /// <summary>Where there is something better than here. Towns sell weapons to people who have no hall.</summary>
    public string? Advice => counter == ShopCounter.Weapons && !realm.IsHeroOutsider ? HouseTexts.BetterInTheHall : null;

    /// <summary>What lies there, with the pieces that come in one packet.</summary>
    public IReadOnlyList<Portion> Goods => town.Counters[counter];

    /// <summary>Materials are weighed against iron.</summary>
    public Stock Currency => counter == ShopCounter.Materials ? Stock.Iron : Stock.Silver;

    /// <summary>Of one packet.</summary>
    public Portion PriceOf(Portion good) => new(Currency, ItemOf(good).Price * good.Count * (counter == ShopCounter.Dear ? 2 : 1));

    public Item ItemOf(Portion good) => realm.Catalogues.Items.Find(good.ItemId!)!;

    public string NameOf(Portion good) =>
        good.Count > 1 ? string.Format(HouseTexts.RecipePart, good.Count, ItemOf(good).Name) : ItemOf(good).Name;

    /// <summary>What is missing for one packet; none when it can be bought.</summary>
    public string? Refusal(Portion good) => realm.MissingFor(PriceOf(good));

    /// <summary>Asks how many packets, of those that can be paid, and sells them.</summary>
    public void Buy(Portion good)
    {
        if (!realm.Refuses(Refusal(good)))
            realm.SellToHero(NameOf(good), good, PriceOf(good), MostAtOnce);
    }
}
