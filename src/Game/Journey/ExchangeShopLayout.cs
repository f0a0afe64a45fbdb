/*
 * Sells the parcels of CoinExchange for coins. Each parcel is turned into a Ware whenever Wares is
 * read, so refusal, price and missing coins fit the moment. A purchase is handed Refresh, and a
 * change of coins from elsewhere refreshes too.
 */
using Mistvale.Journey;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What road coins are good for, beside the arena.</summary>
public sealed class ExchangeShopLayout : ShopLayout
{
    private readonly CoinExchange exchange;

    public ExchangeShopLayout(MainHub hub)
        : base(hub, ShopTexts.Buy, "unit.glazier-pane", hub.Life.Party.LandHere)
    {
        exchange = new CoinExchange(Life.Party);
        Seal = "menu.exchange";
        Title = PartyScreenTexts.Coins;
        ListenTo<PartyCoinsChanged>(_ =>
        {
            // They come by themselves, and never take away what is just being pressed.
            if (!Stage.Pointer.IsDown)
                Refresh();
        });
    }

    protected override IReadOnlyList<Ware> Wares => [.. CoinExchange.Parcels.Select(WareOf)];

    private Ware WareOf(CoinParcel parcel)
    {
        // A parcel with exactly one content shows that content's picture; with none or several it
        // shows the box.
        var icon = parcel.Contents is [var only] ? "icons/" + only.Id : "icons/item.heavy-moving-box";
        return new(icon, parcel.Name, parcel.Description, () => new ItemSheet(icon, parcel.Name, "", parcel.Description), [], exchange.Refusal(parcel), () => exchange.Buy(parcel, Refresh))
        {
            Purse = new("purse.coins", parcel.Price, Life.Party.Progress.Coins) { Missing = Life.Party.MissingCoins(parcel.Price) },
        };
    }
}
