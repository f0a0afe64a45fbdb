/*
 * Looks through a running life for contradictions and throws at the first one it meets.
 * RestlessHand calls Check after each deed that leaves a life running, and puts what is thrown
 * here into a HandFault with the seed and the last deeds. Check hands the life to one method for
 * each field of rules, and these put their conditions to Demand. Nothing is remembered between
 * calls, so a rule can speak only of the present state and not of a change.
 */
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
        CheckCounts(life);
        CheckPlaces(life);
        CheckField(life);
    }

    /// <summary>Whatever is counted down ends at nothing.</summary>
    private static void CheckCounts(Playthrough life)
    {
        // Each row holds a name for the message, the count and the most it may be. Where the most
        // is int.MaxValue, only a count below zero can fail; without a team, provisions and
        // training count as 0.
        var (progress, party) = (life.Progress, life.Progress.Party);
        (string What, int Count, int Most)[] counts =
        [
            ("stamina", progress.Means.Stamina, Means.StartStamina * 10),
            ("foreign strength", progress.Means.AbsorbCharges, Means.StartAbsorbCharges),
            ("tasks for the hall", progress.Means.FactionTasksDone, int.MaxValue),
            ("skills of others", progress.Means.PrizeSkillCount, Insight.MostOfAnOutsider),
            ("guards", progress.Lineage.SeatGuardsLeft, Lineage.SeatGuards),
            ("steps", progress.Contests.GauntletStep, Gauntlet.Steps + 1),
            ("juniors", progress.Retinue.Juniors, int.MaxValue),
            ("seniors", progress.Retinue.Seniors, int.MaxValue),
            ("rank", life.Hero.Rank, GameConstants.TopRank),
            ("level", life.Hero.Level, GameConstants.MaxLevel),
            ("tickets", party.Tickets, int.MaxValue),
            ("provisions", party.Team?.Provisions ?? 0, int.MaxValue),
            ("training", party.Team?.TrainingPoints ?? 0, int.MaxValue),
            ("bouts of a hall", party.HallBout, int.MaxValue),
            ("friends", life.Factions.Friends.Count, int.MaxValue),
            .. progress.Tasks.Active.Concat(progress.Tasks.Commissions.Values).Select(task => ($"what {task.Id} asks for", task.Count, int.MaxValue)),
            .. life.Factions.Children.Concat(life.Factions.Factions.SelectMany(faction => faction.Members)).Select(unit => ($"hit points of {unit.DisplayName}", unit.Hp, unit.MaxHp)),
        ];
        // Both ends are allowed: with a most of 40, the counts 0 and 40 pass, while -1 and 41
        // fail.
        foreach (var (what, count, most) in counts)
            Demand(count >= 0 && count <= most, $"There are {count} of {what}.");
    }

    private static void CheckPlaces(Playthrough life)
    {
        var places = life.Progress.Map.Places.Values;
        foreach (var place in places)
        {
            Demand(place is { Defenders: >= 0, Treasures: >= 0, EncountersLeft: >= 0, TeachingJobsLeft: >= 0, OddJobsLeft: >= 0 }, $"{place.Id} has less than nothing.");
            // An attacker needs an owner to fight against, and it may not be himself. A place
            // without an attacker passes, owned or not.
            Demand(place.Attacker is null || (place.Owner is not null && place.Owner != place.Attacker), $"{place.Attacker} fights for {place.Id} with {place.Owner ?? "nobody"}.");
        }

        Demand(places.Count(place => place.Siege == SiegeState.Running) < 2, "Two seats are besieged.");
        Demand(life.Events.Active.Count(task => task.IsStory) < 2, "The story asks for two things at once.");
        // Repeated ids fall together in DistinctBy: a, b, a leaves 2 of 3, and the counts differ.
        Demand(life.Events.Active.DistinctBy(task => task.Id).Count() == life.Events.Active.Count, "A task is on the list twice.");
    }

    private static void CheckStocks(Stocks stocks)
    {
        // A limited stock may stand at -5000 and fails at -5001; one that is not limited fails at
        // -1.
        foreach (var stock in Enum.GetValues<Stock>())
            Demand(stocks[stock] >= (Stocks.IsLimited(stock) ? DeepestDebt : 0), $"There are {stocks[stock]} of {stock}.");
    }

    private static void CheckPeople(Playthrough life)
    {
        var factions = life.Factions;
        var hero = life.Hero;
        var members = factions.Factions.SelectMany(faction => faction.Members).ToList();
        // The groups are made over members and children together, so an id fails both when it is
        // in two factions and when it is twice in one. What reaches the loop is already a fault,
        // hence the plain false.
        foreach (var twice in members.Concat(factions.Children).GroupBy(unit => unit.Id).Where(group => group.Count() > 1))
            Demand(false, $"{twice.First().DisplayName} ({twice.Key}) is in {string.Join(" and ", twice.Select(unit => unit.Faction ?? "the nursery"))}.");

        foreach (var faction in factions.Factions)
        {
            // Membership is kept twice, in the faction's list and in the unit itself, and the two
            // must agree.
            foreach (var member in faction.Members)
                Demand(member.Faction == faction.Id, $"{member.DisplayName} stands on the list of {faction.Id} and belongs to {member.Faction ?? "nobody"}.");
        }

        Demand(factions.Friends.DistinctBy(friend => friend.Id).Count() == factions.Friends.Count, "Somebody is a friend twice.");
        // Without children no heir is asked for; with them, none and two are both wrong.
        Demand(factions.Children.Count == 0 || factions.Children.Count(child => child.IsHeir) == 1, "There is not one heir.");
        Demand(hero.Hp <= hero.MaxHp, $"The hero has {hero.Hp} of {hero.MaxHp} hit points.");
        // Outside a battle, no hit points are allowed only as long as a lost fight is on record.
        Demand(life.IsInBattle || hero.Hp > 0 || life.Progress.LostFight is not null, "The hero walks about without a hit point.");
        Demand(life.Progress.LostFight is not { Herbs: not null } || life.CanTakeBackDefeat, "The hero may go back to before the fight, and there is nothing to go back to.");
    }

    private static void CheckThings(Playthrough life)
    {
        var bags = life.Hero.Inventory;
        List<Item> things = [.. bags.Bag, .. bags.Store, .. bags.Materials, .. bags.SkillBooks, .. bags.Consumables];
        // Compared by reference: two separate things that are alike pass, while one object listed
        // twice fails, even within the same bag.
        Demand(things.Distinct(ReferenceEqualityComparer.Instance).Count() == things.Count, "A thing lies in two bags.");
        Demand(bags.Bag.Count <= GameConstants.BagLimit, $"{bags.Bag.Count} things are in the bag.");
        // Whatever is used up has to leave its list; an entry with a count of 0 fails.
        foreach (var thing in things)
            Demand(thing.Count > 0, $"There are {thing.Count} of {thing.Id}.");

        var gear = life.Progress.Gear.Pieces;
        Demand(gear.Distinct(ReferenceEqualityComparer.Instance).Count() == gear.Count, "A piece of gear is there twice.");
        // Worn pieces in the slots A, B and B give 2 slots for 3 pieces, and that fails.
        Demand(gear.Where(piece => piece.IsWorn).DistinctBy(piece => piece.Slot).Count() == gear.Count(piece => piece.IsWorn), "Two pieces of gear are worn in one place.");
    }

    private static void CheckField(Playthrough life)
    {
        if (!life.IsInBattle)
            return;

        var battle = life.Battle;
        // Any one of these clauses excuses the standing clock. It fails only when a fight that is
        // not Guided is won and no longer open, he could leave, no dialogue waits, and the clock
        // is held though time is not stopped.
        Demand(battle.Data.Kind == BattleKind.Guided || !life.IsClockHeld || life.IsTimeStopped || !battle.IsWon || battle.IsFightOpen || !battle.Visit.CanLeave || !life.Dialogue.IsEmpty, $"The fight at {battle.Data.PlaceId} is won, he stays, and the clock stands.");
        Demand(!battle.AwaitsCommand || battle.HeroUnit is { IsDown: false }, $"At {battle.Data.PlaceId} the fallen hero is asked what to do.");
        // Field units and tokens wrap the unit and the reserve holds it bare, so all are brought
        // to the same pair of unit and place. Tokens without a spot stand nowhere and are left
        // out.
        var there = battle.Sides.SelectMany(side => side.FieldUnits.Select(unit => (unit.Unit, Where: "on the field")).Concat(side.Reserve.Select(unit => (Unit: unit, Where: "in reserve"))))
            .Concat(battle.Visit.Tokens.Where(token => token.Spot is not null).Select(token => (token.Unit, Where: "among those who stand about")));
        foreach (var twice in there.GroupBy(one => one.Unit, ReferenceEqualityComparer.Instance).Where(group => group.Count() > 1))
            Demand(false, $"At {battle.Data.PlaceId}, {battle.Data.Kind}, {twice.First().Unit.DisplayName} is {string.Join(" and ", twice.Select(one => one.Where))}.");
    }

    /// <summary>
    /// The message is put together before the call, even when the rule holds, so its text must also
    /// bear the nulls of a sound life, as with an owner who is "nobody".
    /// </summary>
    private static void Demand(bool holds, string otherwise)
    {
        if (!holds)
            throw new InvalidOperationException(otherwise);
    }
}
