using Mistvale.Core;
using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Player;

/// <content>What he does at home: builds, cooks, forges, dresses, and picks who comes along.</content>
public sealed partial class SimulatedLife
{
    private const int SilverForCopies = 20_000;

    private static readonly Stock[] Stores = [Stock.Lore, Stock.Grain, Stock.Silver, Stock.Herbs, Stock.Iron];

    /// <summary>His hall's weapon; whoever keeps books carries a sabre.</summary>
    private ItemKind OwnWeapon => life.Catalogues.Factions[Hero.Faction!].Schools is [var school, ..] ? (ItemKind)school : ItemKind.Sabre;

    private void ManageHouse()
    {
        TidyRack();
        ClaimGoals();
        if (new FamilyWisdom(life) is { Refusal: null } wisdom)
            wisdom.TakeIn();
        Build();
        Cook();
        Arm();
        Dress();
        Study();
        PickCompany();
        SeeFriends();
        Record.Note(life);
    }

    /// <summary>Breaks up what he doesn't wear once the rack is full; nobody pays for a goal whose prize has no room.</summary>
    private void TidyRack()
    {
        var bench = new GearBench(life);
        while (life.Progress.Gear.IsFull
            && life.Progress.Gear.Pieces.Where(piece => !piece.IsWorn).MinBy(piece => piece.Grade) is { } plain
            && life.MissingFor(GearBench.BreakPrice(plain)) is null)
        {
            bench.BreakUp(plain);
        }
    }

    private void ClaimGoals()
    {
        foreach (var goal in life.Goals.Entries.Where(goal => goal.State == GoalState.Done).ToList())
            life.Goals.Claim(goal);
    }

    private void Build()
    {
        var estate = new Estate(life);
        foreach (var store in Stores)
        {
            if (Stocks.Iron > 2 * estate.Cost(store) && estate.Refusal(store) is null)
                estate.Raise(store);
        }
    }

    /// <summary>Eats what makes him stronger for good, the richest jars first; and opens whatever else came in boxes.</summary>
    private void Cook()
    {
        var workshop = new Workshop(life);
        var jar = workshop.Kitchen.Goods.OfType<MenuConsumable>().Where(jar => CanAfford(workshop, jar)).MaxBy(jar => jar.Price);
        if (jar is not null && Hero.ElixirsTaken < Hero.ElixirLimit)
            workshop.Make(jar);

        var pantry = new Pantry(life);
        foreach (var good in Hero.Inventory.Consumables.OfType<MenuConsumable>().Where(Pantry.IsUsable).ToList())
        {
            if (pantry.Refusal(good) is null)
                pantry.Use(good);
        }
    }

    /// <summary>Forges the finest weapon and the finest cover that he can pay for; with silver to spare, one more of the same.</summary>
    private void Arm()
    {
        var workshop = new Workshop(life);
        foreach (var shelf in workshop.Shelves)
        {
            var own = shelf.Goods.Where(good => good is Shield || good.Kind == OwnWeapon).ToList();
            var finest = own.Where(IsOwned).Select(good => good.Grade).DefaultIfEmpty(0).Max();
            var wanted = own.Where(good => CanAfford(workshop, good) && (good.Grade > finest || (good.Grade == finest && Stocks.Silver > SilverForCopies)));
            if (wanted.OrderByDescending(good => good.Grade).ThenByDescending(IsOwned).FirstOrDefault() is { } better)
                workshop.Make(better);
        }

        Pack();
    }

    /// <summary>He always keeps the jade that would buy him his last evening.</summary>
    private bool CanAfford(Workshop workshop, Item good) =>
        workshop.Refusal(good) is null && (Workshop.Currency(good) != Stock.Jade || Stocks.Jade - good.Price >= life.SuccessionPrice);

    private bool IsOwned(Item good) => Hero.Inventory.Bag.Concat(Hero.Inventory.Store).Any(item => item.Id == good.Id);

    /// <summary>A bag for one fight: his weapon, a bow, whatever else is fine, something to hide behind, and broth.</summary>
    private void Pack()
    {
        var pack = new HeroPack(life);
        var things = Hero.Inventory.Bag.Concat(Hero.Inventory.Store).OrderByDescending(item => item.Grade).ThenByDescending(item => item.Count).ToList();
        var weapons = things.Where(item => item is Weapon and not ThrownWeapon).ToList();
        var wanted = new[] { weapons.Find(item => item.Kind == OwnWeapon), weapons.Find(item => item.Kind == ItemKind.Bow), weapons[0], things.Find(item => item is Shield) }
            .OfType<Item>()
            .Concat(things.OfType<Remedy>().OrderByDescending(remedy => remedy.HealPercent))
            .Distinct()
            .Take(GameConstants.BagLimit)
            .ToList();

        // A new weapon has to be in the bag before the last old one may leave it.
        foreach (var old in Hero.Inventory.Bag.Except(wanted).ToList())
        {
            if (pack.PutAwayRefusal(old) is null)
                pack.PutAway(old);
        }

        foreach (var item in wanted.Except(Hero.Inventory.Bag).ToList())
        {
            if (pack.CarryRefusal(item) is null)
                pack.Carry(item);
        }
    }

    private void Dress()
    {
        var bench = new GearBench(life);
        foreach (var slot in Enum.GetValues<GearSlot>())
        {
            if (bench.PiecesOf(slot).MaxBy(piece => (piece.Grade * 10) + piece.RefineLevel) is not { } best)
                continue;

            if (!best.IsWorn)
                bench.Wear(best);
            if (bench.RefineRefusal(best) is null && life.MissingFor(GearBench.RefinePrice(best)) is null)
                bench.Refine(best);
        }
    }

    /// <summary>The strongest of those who rank below him.</summary>
    private void PickCompany()
    {
        var stayers = life.Progress.Retinue.Stayers;
        stayers.Clear();
        stayers.AddRange(life.Factions.JuniorsOf(Hero).Take(Companions.PlacesAt(Hero.Rank)).Select(unit => unit.Id));
    }
}
