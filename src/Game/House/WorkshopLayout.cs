/*
 * Fits the house's workshop or its kitchen into the common shop page, as isKitchen decides. The
 * constructor picks the texts and sets up tabs for the workshop's shelves; Wares then turns the
 * goods of the kitchen or the chosen shelf into wares.
 */
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the house makes itself: weapons and coats shelf by shelf, or everything that its kitchen knows.</summary>
public sealed class WorkshopLayout : ShopLayout
{
    private readonly Workshop workshop;
    private readonly bool isKitchen;

    public WorkshopLayout(MainHub hub, bool isKitchen)
        : base(
            hub,
            isKitchen ? EstateTexts.Cook : EstateTexts.Make,
            isKitchen ? "unit.apothecary-jug" : "unit.smith-tongs",
            CourtOf(hub),
            advice: hub.Life.Map.FindPlace(hub.Life.Hero.Faction) is null ? null : EstateTexts.HalfAtTheHall)
    {
        // Set only after the base constructor has run, as is workshop, so Wares must not be read
        // from there.
        this.isKitchen = isKitchen;
        workshop = new Workshop(hub.Life);
        Seal = isKitchen ? "menu.kitchen" : "menu.workshop";
        Title = isKitchen ? workshop.Kitchen.Name : EstateTexts.Workshop;
        if (isKitchen)
            return;

        Tabs.Words = [.. workshop.Shelves.Select(shelf => shelf.Name)];
        FullestShelf = workshop.Shelves.Max(shelf => shelf.Goods.Count);
    }

    /// <summary>
    /// The kitchen is a single shelf without tabs, so Tabs.Chosen is looked at only for the
    /// workshop.
    /// </summary>
    protected override IReadOnlyList<Ware> Wares =>
        [.. (isKitchen ? workshop.Kitchen : workshop.Shelves[Tabs.Chosen]).Goods.Select(WareOf)];

    private Ware WareOf(Item good) =>
        Ware.Of(Hub, good, good.Name, Workshop.CostOf(good), workshop.Refusal(good), () => workshop.Make(good));
}
