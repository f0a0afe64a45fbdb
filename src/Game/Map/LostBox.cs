using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Treasure beside a road. Whoever presses it is shown a way that leads past it.</summary>
public sealed class LostBox : Pressable
{
    public const float Wide = 40;

    public LostBox()
    {
        Size = new(Wide);
        Tip = new HoverTip(MapTexts.Treasure, MapTexts.TreasureTip);
    }

    protected override void Draw(Painter painter) => painter.Picture("map/treasure", Bounds);
}
