/*
 * Turns the purpose of a text into the numbers it is laid out with. Fonts.Measure gets a look from
 * Of and hands it to a TextBlock, which multiplies the letters' advances by Size and stacks lines
 * by LineHeight. Scaled multiplies both, so their proportion stays.
 */
namespace Mistvale.Engine;

/// <summary>Face, em size, height of a line (both in canvas units) and colour.</summary>
public readonly record struct TextLook(Face Face, float Size, float LineHeight, Color Colour)
{
    /// <summary>
    /// Body has no arm of its own and takes the last one, as does a style added to the enum without
    /// an arm: size 20, line height 27.
    /// </summary>
    public static TextLook Of(TextStyle style) => style switch
    {
        TextStyle.Talk => new(Face.Text, 24, 31, Palette.Ink),
        TextStyle.Second => new(Face.Text, 17, 22, Palette.SoftInk),
        TextStyle.Note => new(Face.Italic, 18, 23, Palette.Ink),
        TextStyle.Name => new(Face.Bold, 22, 28, Palette.Ink),
        TextStyle.Button => new(Face.Bold, 20, 26, Palette.Ink),
        TextStyle.Tab => new(Face.Bold, 19, 25, Palette.SoftInk),
        TextStyle.PanelTitle => new(Face.Capitals, 34, 42, Palette.Ink),
        TextStyle.Speaker => new(Face.Capitals, 28, 36, Palette.Ink),
        TextStyle.PlaceName => new(Face.Capitals, 22, 28, Palette.Ink),
        TextStyle.Amount => new(Face.BoldFigures, 19, 24, Palette.Ink),
        TextStyle.SmallAmount => new(Face.Figures, 16, 20, Palette.SoftInk),
        TextStyle.Badge => new(Face.BoldFigures, 14, 17, Palette.LightText),
        TextStyle.Shout => new(Face.Brush, 50, 54, Palette.Red),
        _ => new(Face.Text, 20, 27, Palette.Ink),
    };

    /// <summary>The same look at another size.</summary>
    public TextLook Scaled(float by) => this with { Size = Size * by, LineHeight = LineHeight * by };
}
