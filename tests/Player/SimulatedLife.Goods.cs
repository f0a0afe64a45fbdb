using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Player;

/// <content>What he wants to have, and how he comes by it: the counters of towns, and whatever lies about.</content>
public sealed partial class SimulatedLife
{
    private const int FlasksForABreakthrough = 3;
    private const int ConductsInThePocket = 5;
    private const int BrothsInTheBag = 3;
    private const int LettersAtATime = 10;
    private const int SilverToSpare = 15_000;

    /// <summary>Ids of what is missing, and how many.</summary>
    private Dictionary<string, int> Wishes()
    {
        var wishes = new Dictionary<string, int>();
        foreach (var oil in Hero.Equipped.SelectMany(list => list).Where(skill => skill.NeedsBreakthrough).Select(skill => skill.BreakthroughOil!))
            Wish(oil, wishes.GetValueOrDefault(oil) + FlasksForABreakthrough);

        Wish(ItemIds.SafeConduct, ConductsInThePocket);
        Wish("item.onion-broth", BrothsInTheBag);
        Wish("item.goose-broth", BrothsInTheBag);
        if (Stocks.Silver > SilverToSpare)
            Wish(ItemIds.LetterOfPraise, LettersAtATime);
        if (NextWeapon() is { } weapon)
        {
            foreach (var part in weapon.Recipe.Where(part => part.ItemId is not null))
                Wish(part.ItemId!, part.Count);
        }

        return wishes;

        void Wish(string id, int count)
        {
            var held = life.Held(new Portion(id, count));
            if (held < count)
                wishes[id] = count - held;
        }
    }

    /// <summary>The plainest of his hall's weapons that is finer than his.</summary>
    private Item? NextWeapon()
    {
        var own = new Workshop(life).Shelves.SelectMany(shelf => shelf.Goods).Where(good => good.Kind == OwnWeapon).ToList();
        var finest = own.Where(IsOwned).Select(good => good.Grade).DefaultIfEmpty(0).Max();
        return own.Where(good => good.Grade > finest).MinBy(good => good.Grade);
    }

    /// <summary>A town that sells it, or a site where it lies about.</summary>
    private string? WhereToFind(string? item)
    {
        var places = life.Map.Places.Where(place =>
            MayEnter(place) && (place.Row.Finds.Contains(item) || place.Row.Counters.All.Any(good => good.ItemId == item)));
        return life.Random.Pick(places.ToList())?.Id;
    }

    private void GoShopping(Place town)
    {
        var wishes = Wishes();
        foreach (var kind in Enum.GetValues<ShopCounter>())
        {
            var counter = new TownCounter(life, town, kind);
            foreach (var good in counter.Goods.Where(good => wishes.ContainsKey(good.ItemId!) && counter.Refusal(good) is null))
            {
                player.Quantity = _ => wishes[good.ItemId!];
                counter.Buy(good);
                player.Quantity = _ => 1;
            }
        }
    }

    /// <summary>Looks into every corner that still hides something. Answers no when there is none, or no strength left.</summary>
    private bool Search()
    {
        var battle = life.Battle;
        if (battle.HeroUnit is not { } hero || searches >= MostSearches)
            return false;

        var areas = battle.Areas.Where(battle.Visit.IsWorthSearching).ToList();
        if (areas.Count == 0)
            return false;

        searches++;
        if (!hero.CanAct)
            hero.EndTurn();
        else if (hero.Area is { } here && areas.Contains(here))
            hero.Search();
        else if (areas.Find(area => !area.IsFull) is not { } there || !hero.Jump(there))
            hero.EndAction();

        return true;
    }
}
