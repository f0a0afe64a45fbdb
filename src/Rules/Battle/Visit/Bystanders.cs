/*
 * Turns up to eight waiting units into tokens on the field, then moves shopkeepers to the first
 * spot of their counter's area. Units pass out of the battle data's list into the visit's tokens
 * as they are placed. Keepers come last because Swap only trades a spot already held. Token and
 * spot point at each other, so both ends change together.
 */
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Who stands about at a place, and where.</summary>
internal sealed class Bystanders(BattleController battle)
{
    private const int Most = 8;

    /// <summary>They take one spot in each area and two at the edge, so there is always room to pass.</summary>
    public void TakeTheirPlaces()
    {
        var (data, tokens) = (battle.Data, battle.Visit.Tokens);
        var spots = battle.Areas.Where(area => area.Spots.Count > 1 || area.Neighbours.Count < 3).Select(area => area.Spots[0]).ToList();
        // The lead goes first so that the cap can't cut him off, and Distinct keeps him from
        // standing twice.
        var waiting = data.Bystanders.Prepend(data.LeadUnit).OfType<Unit>().Distinct().Where(unit => !unit.IsHero || unit == data.LeadUnit);
        // Copied first, because the loop removes units from the list this query reads.
        foreach (var unit in waiting.Take(Most).ToArray())
        {
            var token = new UnitToken(battle, unit);
            tokens.Add(token);
            data.Bystanders.Remove(unit);
            // The hero, and whoever draws no spot, keeps a token without one.
            if (!unit.IsHero && battle.Random.Take(spots) is { } spot)
                (token.Spot, spot.Token) = (spot, token);
        }

        var keepers = battle.Realm.Catalogues.Places.Find(data.PlaceId)?.Keepers ?? new Dictionary<ShopCounter, string>();
        foreach (var (counter, keeper) in keepers)
        {
            if (tokens.Find(token => token.Unit.TemplateId == keeper && token.Spot is not null) is { } seller
                && battle.Areas.FirstOrDefault(area => area.Service == BoardOf(counter)) is { } own)
            {
                Swap(seller, own.Spots[0]);
            }
        }
    }

    /// <summary>Whoever stands there goes where the seller stood.</summary>
    private static void Swap(UnitToken seller, StandingSpot own)
    {
        var (left, other) = (seller.Spot!, own.Token);
        (left.Token, own.Token) = (other, seller);
        seller.Spot = own;
        other?.Spot = left;
    }

    private static AreaService BoardOf(ShopCounter counter) => counter switch
    {
        ShopCounter.Weapons => AreaService.WeaponCounter,
        ShopCounter.Dear => AreaService.DearCounter,
        ShopCounter.Goods => AreaService.GoodsCounter,
        ShopCounter.Materials => AreaService.MaterialCounter,
    };
}
