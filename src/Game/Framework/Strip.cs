namespace Mistvale.Screens;

/// <summary>A strip of paper that lies over a map or a place. What is behind it hears nothing of the pointer.</summary>
public abstract class Strip : Row
{
    protected Strip() => TakesPointer = true;

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
}
