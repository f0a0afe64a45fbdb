using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>One thing that the hero carries. Pressed, it is what the next press on somebody uses; pressed again, it tells about itself.</summary>
public sealed class ItemButton : Pressable
{
    private readonly BattleScene scene;
    private readonly Item item;
    private readonly Badge count = new() { Anchor = Anchor.BottomRight, Position = new(3, 3) };

    /// <param name="key">The number that chooses it; 0 for none.</param>
    public ItemButton(BattleScene scene, Item item, int key)
    {
        this.scene = scene;
        this.item = item;
        Name = item.Id;
        Size = new(54, 46);
        CanFocus = false;
        Clicked = Choose;
        Held = Tell;
        Add(
            new Picture(Icons.Of(item)) { Size = new(36), Anchor = Anchor.Centre },
            new Label(key > 0 ? $"{key}" : "", TextStyle.SmallAmount) { Position = new(5, -1) },
            count);
        Refresh();
    }

    public override string Says => item.Name;

    protected override HoverTip? TipNow => new(item.Name, item.Description, WhyNot ?? "");

    private bool IsPassive => item is Shield;

    private bool IsChosen => scene.Orders.Item == item;

    public void Refresh()
    {
        count.Count = item is Remedy or ThrownWeapon ? item.Count : 0;
        WhyNot = IsPassive ? BattleScreenTexts.WornByItself
            : item is Remedy && !scene.Battle.RemediesAllowed ? BattleScreenTexts.NoRemedies
            : null;
    }

    protected override void Draw(Painter painter) =>
        painter.Part(IsChosen ? Kit.RowChosen : IsHovered && IsEnabled ? Kit.RowHover : Kit.Row, Bounds);

    private void Choose()
    {
        if (IsChosen)
            Tell();
        else
            scene.Orders.Take(item);
    }

    private void Tell() => scene.Hub.Tips.ShowInfo(item.Name, item.Description);
}
