using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Where a sash, bracer or pendant is worn, and what is worn there. A press leads to the others.</summary>
public sealed class GearPlace : Pressable
{
    private const float Empty = .45f;

    private readonly GearSlot slot;
    private readonly GearPiece? worn;

    public GearPlace(MainHub hub, GearSlot slot)
    {
        this.slot = slot;
        worn = hub.Life.Hero.Gear.FirstOrDefault(piece => piece.Slot == slot);
        Size = new(66, 48);
        Clicked = () => hub.Show(new GearLayout(hub, slot));
        Tip = worn is null ? new HoverTip(GearPiece.NameOf(slot), GearScreenTexts.NothingWorn) : new HoverTip(worn.Title, worn.Description);
    }

    public override string Says => GearPiece.NameOf(slot);

    protected override void Draw(Painter painter)
    {
        painter.Part(IsHovered ? Kit.RowHover : Kit.Row, Bounds);
        painter.Picture(Icons.Of(slot), new(15, 6, 36, 36), worn is null ? Color.White * Empty : null);
    }
}
