namespace Mistvale.Engine;

/// <summary>A part of the kit, stretched behind what it holds.</summary>
public class NinePatch(KitPart part) : Node
{
    public KitPart Part { get; set; } = part;

    public Color Tint { get; set; } = Color.White;

    protected override void Draw(Painter painter) => painter.Part(Part, Bounds, Tint);
}
