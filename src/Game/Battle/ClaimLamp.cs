namespace Mistvale.Screens;

/// <summary>How far a place is claimed: the lamp over the bar burns a little brighter each turn.</summary>
public sealed class ClaimLamp : ProgressBar
{
    private static readonly Vector2 LampSize = new(60, 45);

    public ClaimLamp() => Colour = Palette.Gold;

    protected override void Draw(Painter painter)
    {
        var lamp = new Box((Bounds.Width - LampSize.X) / 2, -LampSize.Y - 4, LampSize.X, LampSize.Y);
        painter.Picture("stills/lamp", lamp);
        Lamplight.Draw(painter, lamp.Place + (lamp.Size * new Vector2(.5f, .6f)), 1.6f, Value);
        base.Draw(painter);
    }
}
