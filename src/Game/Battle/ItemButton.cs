/*
 * Shows one carried item and hands presses on to scene.Orders, which holds the thing in hand; the
 * button keeps no choice of its own and compares its item with Orders.Item when drawn or pressed.
 * The count and WhyNot change only in Refresh, which the constructor calls once, so it has to be
 * called again when the count changes.
 */
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>One thing that the hero carries. Pressed, it is what the next press on somebody uses; pressed again, a remedy is drunk, and a weapon tells about itself.</summary>
public sealed class ItemButton : Pressable
{
    private readonly BattleScene scene;
    private readonly Label count = new("", TextStyle.SmallAmount) { Anchor = Anchor.BottomRight, Margin = new(0, 0, 3, -2), Colour = Palette.Ink, Outline = Palette.LightText };

    /// <param name="key">The number that chooses it; 0 for none.</param>
    public ItemButton(BattleScene scene, Item item, int key)
    {
        this.scene = scene;
        Item = item;
        Name = item.Id;
        Size = new(54, 46);
        CanFocus = false;
        Clicked = Choose;
        Held = Tell;
        Add(
            new Picture(Icons.Of(item)) { Size = new(34), Anchor = Anchor.Left, Margin = new(4, 0, 0, 0) },
            new Label(key > 0 ? $"{key}" : "", TextStyle.SmallAmount) { Anchor = Anchor.TopRight, Margin = new(0, -2, 3, 0) },
            count);
        Refresh();
    }

    public Item Item { get; }

    public override string Says => Item.Name;

    protected override HoverTip? TipNow => new(
        Item.Name,
        Item is Remedy && IsEnabled ? $"{Item.Description}\n{BattleScreenTexts.DrinkTip}" : Item.Description,
        WhyNot ?? "");

    private bool IsPassive => Item is Shield;

    private bool IsChosen => scene.Orders.Item == Item;

    /// <summary>
    /// The first case that holds gives the reason, so a shield gets its own words whatever the
    /// later tests would say; null means that nothing stands against using the item.
    /// </summary>
    public void Refresh()
    {
        count.Text = Item is Remedy or ThrownWeapon ? $"{Item.Count}" : "";
        WhyNot = IsPassive ? BattleScreenTexts.WornByItself
            : Item is not (Weapon or Remedy) ? BattleScreenTexts.NoHelp
            : Item is Remedy && !scene.Battle.RemediesAllowed ? BattleScreenTexts.NoRemedies
            : null;
    }

    protected override void Draw(Painter painter) =>
        painter.Part(IsChosen ? Kit.RowChosen : IsHovered && IsEnabled ? Kit.RowHover : Kit.Row, Bounds);

    private void Choose()
    {
        // A remedy goes to Take even when chosen, because Take uses the one already in hand on the
        // hero if it can. The second press of a double click, whose first has just chosen a
        // weapon, opens nothing.
        if (Item is Remedy || !IsChosen)
            scene.Orders.Take(Item);
        else if (Stage.Pointer.Clicks == 1)
            Tell();
    }

    private void Tell() => scene.Hub.Tips.ShowInfo(Item.Name, Item.Description);
}
