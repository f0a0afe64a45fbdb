namespace Mistvale.Engine;

/// <summary>
/// A picture that is stretched to its control. Its body fills the control, its margin (shadow, rough edge) reaches
/// beyond, and only what lies between the cuts is stretched. All in canvas units.
/// </summary>
public sealed record KitPart(string Picture, Insets Margin, Insets Cut)
{
    /// <summary>What fills the body where the picture is missing, so that a text on it can still be read.</summary>
    public Color Plain { get; init; } = Palette.Row;
}
