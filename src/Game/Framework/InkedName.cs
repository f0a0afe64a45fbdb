namespace Mistvale.Screens;

/// <summary>A few light letters on a stroke of ink: over whoever they are about.</summary>
public sealed class InkedName : Row
{
    public InkedName(string name)
    {
        Padding = new(26, 4, 30, 6);
        Add(new Label(name, TextStyle.Button) { Colour = Palette.LightText, MaxLines = 1 });
    }

    protected override void Draw(Painter painter) => painter.Picture("effects/skill-stroke", Bounds);
}
