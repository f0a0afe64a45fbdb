/*
 * Offers the party's pieces for improvement, each as a Ware that shows the item one step further.
 * Pressing one goes to Leave, which begins the work, closes the panel and shows a notice. The
 * wares are refreshed when the party's money changes.
 */
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A free anvil: what the party carries, and what the smith would take for making it better.</summary>
public sealed class ForgeLayout : ShopLayout
{
    private readonly Anvil anvil;

    public ForgeLayout(MainHub hub)
        : base(hub, PartyScreenTexts.Forge, "unit.smith-tongs", hub.Life.Party.LandHere)
    {
        // Set only after the base constructor has run, so Wares must not be read from there.
        anvil = new Anvil(Life.Party);
        Seal = "menu.forge";
        Title = PartyScreenTexts.ForgeTitle;
        WhenEmpty = PartyScreenTexts.NothingToForge;
        RefreshOn<PartyMoneyChanged>();
    }

    protected override IReadOnlyList<Ware> Wares => [.. anvil.Pieces.Select(WareOf)];

    /// <summary>Shown as it will come back.</summary>
    private Ware WareOf(Item item)
    {
        // Count serves as the grade here: a piece with Count 2 is shown as it would be with 3. Of
        // the description only the last line is used.
        var better = item.Copy(item.Count + 1);
        return new(Icons.Of(item), item.Name, better.Description.Split('\n')[^1], () => SheetOf(item, better), [], anvil.Refusal(item), () => Leave(item))
        {
            Strength = Strength.Of(better),
            Purse = new("purse.coppers", Anvil.PriceOf(item), Life.Party.Team.Money) { Missing = Life.Party.MissingCoppers(Anvil.PriceOf(item)) },
            Key = item,
        };
    }

    /// <summary>
    /// The sheet describes the better piece, so the strength it has so far is added for comparison.
    /// </summary>
    private static ItemSheet SheetOf(Item item, Item better)
    {
        var sheet = new ItemSheet(better);
        sheet.Add(new Label(string.Format(PartyScreenTexts.SoFar, Strength.Of(item)?.Text, Anvil.MinutesOfWork), TextStyle.Second) { Fill = Fill.Width });
        return sheet;
    }

    private void Leave(Item item)
    {
        // Takes the piece itself, not the improved copy that was on show.
        anvil.Begin(item);
        Close();
        Hub.ShowNotice(string.Format(PartyScreenTexts.LeftAtForge, item.Name));
    }
}
