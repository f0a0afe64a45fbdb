/*
 * Draws one carried item as a button that selects it in the scene when pressed; the chosen look
 * and the dimming are read from the scene at each drawing, so the button keeps no state of its
 * own.
 */
using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>One thing the hero carries: pressed once it is ready to be used, shown by whom it can reach.</summary>
public sealed class BattleItemButton : Pressable
{
    private readonly BattleScene scene;
    private readonly Item item;

    public BattleItemButton(BattleScene scene, Item item)
    {
        this.scene = scene;
        this.item = item;
        Name = item.Id;
        Size = new(52, 44);
        Clicked = () => scene.Select(item);
        // This groups as neither weapon nor shield, or else a thrown weapon, so a thrown weapon
        // shows its count though other weapons don't.
        if (item is not Weapon and not Shield or ThrownWeapon)
            Add(new Badge(item.Count) { Anchor = Anchor.BottomRight });
    }

    public override string Says => item.Name;

    protected override HoverTip? TipNow => new(item.Name, item.Description, item is Shield ? BattleScreenTexts.WornByItself : "");

    protected override void Draw(Painter painter)
    {
        painter.Part(scene.SelectedItem == item ? Kit.RowChosen : IsHovered ? Kit.RowHover : Kit.Row, Bounds);
        painter.Picture(Icons.Of(item), new(8, 4, 36, 36), scene.CanCommand ? null : Color.White * .5f);
    }
}
