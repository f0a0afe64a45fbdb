namespace Mistvale.Engine;

/// <summary>The faces, each read when it is first used.</summary>
public sealed class Fonts
{
    private static readonly string[] Files =
        ["Alegreya-Medium", "Alegreya-Bold", "Alegreya-Italic", "AlegreyaSC-Bold", "Cabin-Medium", "Cabin-Bold", "MaShanZheng-Latin"];

    private readonly Typeface?[] faces = new Typeface?[Files.Length];

    /// <summary>The size of a text in canvas units, on one line.</summary>
    public Vector2 Measure(string text, TextStyle style) => new TextBlock(this, text, TextLook.Of(style)).Size;

    internal Typeface this[Face face] => faces[(int)face] ??= new(Files[(int)face]);
}
