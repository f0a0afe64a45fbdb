/*
 * Runs the household round of a simulated life. ManageHouse calls the steps in a fixed order, and
 * they pass nothing to each other but the life itself, so what one step spends is missing for the
 * next. Arm, Study and Feast put short-lived helpers over that life and ask them for a refusal
 * before they make, refine, raise, learn or use something.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Life;

/// <content>What he does at home: builds, cooks, forges, learns, and picks who comes along.</content>
public sealed partial class SimulatedLife
{
    private static readonly Stock[] Stores = [Stock.Lore, Stock.Grain, Stock.Silver, Stock.Herbs, Stock.Iron];

    /// <summary>
    /// The first school's number is cast straight to an ItemKind, so both enums must keep matching
    /// values; a faction without schools gets the sabre.
    /// </summary>
    private ItemKind OwnWeapon => (ItemKind)(life.Catalogues.Factions[Hero.Faction!].Schools is [var school, ..] ? (int)school : (int)ItemKind.Sabre);

    private void ManageHouse()
    {
        Build();
        ClaimGoals();
        Arm();
        Study();
        Feast();
        PickCompany();
        // May spend days with a friend or begin the succession, so steps moved below it would meet
        // a changed life.
        SeeFriends();
        Record.Note(life);
    }

    private void Build()
    {
        var estate = new Estate(life);
        foreach (var store in Stores)
        {
            // Iron must exceed twice the cost: at a cost of 100, 200 is too little and 201 enough.
            if (Stocks.Iron > 2 * estate.Cost(store))
                estate.Raise(store);
        }
    }

    private void ClaimGoals()
    {
        foreach (var goal in life.Goals.Entries.Where(goal => goal.State == TaskState.Done).ToList())
            life.Goals.Claim(goal);
    }

    /// <summary>Forges the finest weapon of his hall that he can pay for, and looks after what he wears.</summary>
    private void Arm()
    {
        var workshop = new Workshop(life);
        var pack = new HeroPack(life);
        var bag = Hero.Inventory;
        foreach (var shelf in workshop.Shelves)
        {
            var better = shelf.Goods.Where(good => IsBetter(good) && workshop.Refusal(good) is null).MaxBy(good => good.Grade);
            if (better is null)
                continue;

            workshop.Make(better);
            // Rivals of the same use leave the bag before the new piece is fetched from the store;
            // the copy lets PutAway change the bag meanwhile.
            foreach (var old in bag.Bag.Where(item => IsSameUse(item, better) && item.Id != better.Id).ToList())
                pack.PutAway(old);

            if (bag.Store.Find(item => item.Id == better.Id) is { } made)
                pack.Carry(made);
        }

        var bench = new GearBench(life);
        foreach (var slot in Enum.GetValues<GearSlot>())
        {
            // Grade outweighs refinement up to level 9: grade 2 at level 9 scores 29, an unrefined
            // grade 3 scores 30.
            if (bench.PiecesOf(slot).MaxBy(piece => (piece.Grade * 10) + piece.RefineLevel) is not { } best)
                continue;

            if (!best.IsWorn)
                bench.Wear(best);
            if (bench.RefineRefusal(best) is null && life.MissingFor(GearBench.RefinePrice(best)) is null)
                bench.Refine(best);
        }
    }

    /// <summary>
    /// Only the bag is compared, and an empty one counts as grade 0; an equal grade is not better.
    /// </summary>
    private bool IsBetter(Item good) =>
        good is Shield || good.Kind == OwnWeapon
            ? good.Grade > Hero.Inventory.Bag.Where(item => IsSameUse(item, good)).Select(item => item.Grade).DefaultIfEmpty(0).Max()
            : false;

    private static bool IsSameUse(Item one, Item other) => one is Shield ? other is Shield : one.Kind == other.Kind;

    private void Study()
    {
        var skills = new HeroSkills(life);
        // Lowest level first, so weak skills get at the means before strong ones; each is raised
        // at most once a round.
        foreach (var skill in Hero.Equipped.SelectMany(list => list).OrderBy(skill => skill.Level).ToList())
        {
            if (skills.RaiseRefusal(skill) is null && life.MissingFor(skills.PriceOf(skill)) is null)
                skills.Raise(skill);
        }

        var pack = new HeroPack(life);
        foreach (var book in Hero.Inventory.SkillBooks.OfType<SkillBook>().Where(HeroPack.CanBeLearned).ToList())
        {
            if (pack.LearnRefusal(book) is null && life.MissingFor(HeroPack.PriceOf(book)) is null)
                pack.Learn(book);
        }
    }

    private void Feast()
    {
        var pantry = new Pantry(life);
        foreach (var jar in Hero.Inventory.Consumables.OfType<MenuConsumable>().Where(Pantry.IsUsable).ToList())
        {
            if (pantry.Refusal(jar) is null)
                pantry.Use(jar);
        }
    }

    /// <summary>The strongest of those who rank below him.</summary>
    private void PickCompany()
    {
        var stayers = life.Progress.Retinue.Stayers;
        // Last round's choice is dropped whole; Take then relies on the order in which JuniorsOf
        // lists them.
        stayers.Clear();
        stayers.AddRange(life.Factions.JuniorsOf(Hero).Take(GameConstants.StayersAllowed(Hero.Rank)).Select(unit => unit.Id));
    }
}
