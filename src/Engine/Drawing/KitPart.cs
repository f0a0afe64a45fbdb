namespace Mistvale.Engine;

/// <summary>
/// A picture that is stretched to its control. Its body fills the control, its margin (shadow, rough edge) reaches
/// beyond, and only what lies between the cuts is stretched. All in canvas units.
/// </summary>
public sealed record KitPart(string Picture, Insets Margin, Insets Cut);
