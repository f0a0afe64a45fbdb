/*
 * Draws the lamp's picture after its light, which flickers with the stage's clock.
 */
namespace Mistvale.Screens;

/// <summary>The lamp that the stranger carries. It burns a little unsteadily.</summary>
public sealed class OldLamp : Node
{
    private static readonly Vector2 Flame = new(120, 110);

    public OldLamp()
    {
        Size = new(240, 180);
        Scale = new(.86f);
        Pivot = new(.5f, 1);
        Lighting = Light.Plain;
    }

    protected override void Draw(Painter painter)
    {
        var time = (float)Stage.Time;
        // Two sines of different pace are multiplied, so the last value wanders between .58 and
        // .66.
        Lamplight.Draw(painter, Flame, 5.4f, .62f + (.04f * MathF.Sin(time * 5) * MathF.Sin(time * 1.7f)));
        painter.Picture("stills/lamp", Bounds);
    }
}
