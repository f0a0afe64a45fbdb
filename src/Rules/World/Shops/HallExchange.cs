using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>
/// What a hall makes of the things that one brings: arms of its own school, coats, and whatever its kitchen knows.
/// Members pay half; others pay by what the hall thinks of them.
/// </summary>
public sealed class HallExchange
{
    private const float MembersShare = 0.5f;

    private readonly Realm realm;
    private readonly float share;

    public HallExchange(Realm realm, string faction)
    {
        this.realm = realm;
        share = realm.Factions.IsPlayerFaction(faction) ? MembersShare : realm.Progress.Standings[faction].PriceFactor;
        var workshop = new Workshop(realm);
        var weapons = realm.Catalogues.Factions[faction].Weapons;
        Arms = [.. workshop.Shelves.SelectMany(shelf => shelf.Goods).Where(good => good is Shield || weapons.Contains((FightingStyle)good.Kind)).Where(IsPaidInSilver)];
        Kitchen = [.. workshop.Kitchen.Goods.Where(IsPaidInSilver)];
    }

    public IReadOnlyList<Item> Arms { get; }

    public IReadOnlyList<Item> Kitchen { get; }

    public IReadOnlyCollection<Portion> CostOf(Item good) => [new Portion(Stock.Silver, (int)(good.Price * share)), .. good.Recipe];

    /// <summary>What is missing for one piece; none when it can be had.</summary>
    public string? Refusal(Item good) => realm.MissingFor(CostOf(good));

    /// <summary>Hands over what it takes and gets one piece, or hears what is missing. Is asked first where that is much, or for nothing.</summary>
    public void Take(Item good)
    {
        if (!realm.Refuses(Refusal(good)))
            realm.AskIfDear(good.Name, CostOf(good).First(), () => HandOver(good), new Pantry(realm).Doubt(good));
    }

    private void HandOver(Item good)
    {
        if (!realm.Pay(CostOf(good)))
            return;

        realm.Events.OfferItem(realm.Progress.CurrentPlace, good.Id, 1);
        realm.Receive(good.Id);
    }

    private static bool IsPaidInSilver(Item good) => Workshop.Currency(good) == Stock.Silver;
}
