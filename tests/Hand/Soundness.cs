using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Hand;

/// <summary>What holds in every life at every moment.</summary>
internal static class Soundness
{
    /// <summary>Credit, and what breaks at work, may bring a stock below zero; nothing brings it far.</summary>
    private const int DeepestDebt = -5000;

    public static void Check(Playthrough life)
    {
        CheckStocks(life.Progress.Stocks);
        CheckPeople(life);
        CheckThings(life);
        CheckField(life);
    }

    private static void CheckStocks(Stocks stocks)
    {
        foreach (var stock in Enum.GetValues<Stock>())
            Demand(stocks[stock] >= (Stocks.IsLimited(stock) ? DeepestDebt : 0), $"There are {stocks[stock]} of {stock}.");
    }

    private static void CheckPeople(Playthrough life)
    {
        var factions = life.Factions;
        var hero = life.Hero;
        var members = factions.Factions.SelectMany(faction => faction.Members).ToList();
        foreach (var twice in members.Concat(factions.Children).GroupBy(unit => unit.Id).Where(group => group.Count() > 1))
            Demand(false, $"{twice.First().DisplayName} ({twice.Key}) is in {string.Join(" and ", twice.Select(unit => unit.Faction ?? "the nursery"))}.");

        foreach (var faction in factions.Factions)
        {
            foreach (var member in faction.Members)
                Demand(member.Faction == faction.Id, $"{member.DisplayName} stands on the list of {faction.Id} and belongs to {member.Faction ?? "nobody"}.");
        }

        Demand(factions.Friends.DistinctBy(friend => friend.Id).Count() == factions.Friends.Count, "Somebody is a friend twice.");
        Demand(factions.Children.Count == 0 || factions.Children.Count(child => child.IsHeir) == 1, "There is not one heir.");
        Demand(hero.Hp <= hero.MaxHp, $"The hero has {hero.Hp} of {hero.MaxHp} hit points.");
        Demand(life.IsInBattle || hero.Hp > 0, "The hero walks about without a hit point.");
    }

    private static void CheckThings(Playthrough life)
    {
        var bags = life.Hero.Inventory;
        List<Item> things = [.. bags.Bag, .. bags.Store, .. bags.Materials, .. bags.SkillBooks, .. bags.Consumables];
        Demand(things.Distinct(ReferenceEqualityComparer.Instance).Count() == things.Count, "A thing lies in two bags.");
        Demand(bags.Bag.Count <= GameConstants.BagLimit, $"{bags.Bag.Count} things are in the bag.");
        foreach (var thing in things)
            Demand(thing.Count > 0, $"There are {thing.Count} of {thing.Id}.");

        var gear = life.Progress.Gear.Pieces;
        Demand(gear.Distinct(ReferenceEqualityComparer.Instance).Count() == gear.Count, "A piece of gear is there twice.");
        Demand(gear.Where(piece => piece.IsWorn).DistinctBy(piece => piece.Slot).Count() == gear.Count(piece => piece.IsWorn), "Two pieces of gear are worn in one place.");
    }

    private static void CheckField(Playthrough life)
    {
        if (!life.IsInBattle)
            return;

        var battle = life.Battle;
        var there = battle.Sides.SelectMany(side => side.FieldUnits.Select(unit => (unit.Unit, Where: "on the field")).Concat(side.Reserve.Select(unit => (Unit: unit, Where: "in reserve"))))
            .Concat(battle.Tokens.Where(token => token.Spot is not null).Select(token => (token.Unit, Where: "among those who stand about")));
        foreach (var twice in there.GroupBy(one => one.Unit, ReferenceEqualityComparer.Instance).Where(group => group.Count() > 1))
            Demand(false, $"At {battle.Data.PlaceId}, {battle.Data.Kind}, {twice.First().Unit.DisplayName} is {string.Join(" and ", twice.Select(one => one.Where))}.");
    }

    private static void Demand(bool holds, string otherwise)
    {
        if (!holds)
            throw new InvalidOperationException(otherwise);
    }
}
