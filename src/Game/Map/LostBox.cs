using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Treasure beside a road. Whoever presses it is shown a way that leads past it.</summary>
public sealed class LostBox : Pressable
{
    private const float Wide = 40;

    public LostBox()
    {
        Size = new(Wide);
        CanFocus = false;
        Tip = new HoverTip(MapTexts.Treasure, MapTexts.TreasureTip);
    }

    /// <summary>Where it lies on the map, beside the stop of its road.</summary>
    public static Box AreaAt(MapPoint stop) => new(stop.X - (Wide / 2), stop.Y - 34, Wide, Wide);

    protected override void Draw(Painter painter) => painter.Picture("map/treasure", Bounds);
}
