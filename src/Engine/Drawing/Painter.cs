namespace Mistvale.Engine;

/// <summary>Draws pictures, stretched parts and text in the units of the node whose turn it is.</summary>
public abstract class Painter
{
    // Pictures hold two pixels for each unit, to stay sharp on dense screens.
    internal const float PicturePixels = 2;

    // Letters as large as this lie on whole pixels: nobody sees a part of one there, and each part is a picture more.
    private const float LargePixels = 40;

    private static readonly Vector4 Whole = new(0, 0, 1, 1);

    private float pixelsPerUnit = 1;

    private protected Painter(GlyphAtlas letters) => Letters = letters;

    internal GlyphAtlas Letters { get; }

    /// <summary>From the node's units to pixels of the window.</summary>
    protected Matrix3x2 Place { get; private set; } = Matrix3x2.Identity;

    protected float Opacity { get; private set; } = 1;

    /// <summary>What falls on pictures; paper and letters keep their own colours, to stay legible.</summary>
    protected Light Lighting { get; private set; } = Light.Plain;

    public void Picture(string id, Box to, Color? tint = null) => Picture(id, to, Whole, tint);

    /// <param name="part">Upper left and lower right corner of what to show, as shares of the picture.</param>
    public abstract void Picture(string id, Box to, Vector4 part, Color? tint = null);

    /// <summary>Whether this picture would be seen now. It is sent for, if it isn't there yet.</summary>
    public abstract bool Has(string id);

    /// <summary>Adds light to what is there already: black parts of the picture change nothing. No hour dims it.</summary>
    public void Shine(string id, Box to, Vector4 part, Color colour)
    {
        var before = Lighting;
        Lighting = Light.Plain;
        Picture(id, to, part, colour with { A = 0 });
        Lighting = before;
    }

    public void Shine(string id, Box to, Color colour) => Shine(id, to, Whole, colour);

    /// <summary>Stretches a part of the kit so that its body fills the box.</summary>
    public abstract void Part(KitPart part, Box body, Color? tint = null);

    /// <summary>Paper that something can be written on: ruled at its edge, or plain.</summary>
    public void Sheet(Box body, bool isFramed = false)
    {
        Part(isFramed ? Kit.Panel : Kit.PlainPanel, body);
        Tile(Kit.Tile, body.Shrink(3));
    }

    /// <summary>Repeats a seamless picture over the box.</summary>
    public abstract void Tile(string id, Box to);

    public abstract void Rectangle(Box box, Color colour);

    /// <param name="width">The width within which lines are aligned.</param>
    /// <param name="colour">Takes the place of every colour in the text.</param>
    public void Text(TextBlock text, Vector2 at, float width = 0, Align align = Align.Start, Color? colour = null)
    {
        var scale = LetterScale();
        // At its natural size a letter lies on whole pixels; one that grows or turns may lie anywhere.
        var isStill = Place.M12 == 0 && Place.M21 == 0 && Math.Abs(Place.M11 - scale) < .001f && Place.M11 == Place.M22;
        var origin = isStill ? new Vector2(Place.M31, Place.M32) : Vector2.Zero;
        var onto = isStill ? Matrix3x2.Identity : Matrix3x2.CreateScale(1 / scale) * Place;
        var size = text.Look.Size * scale;
        foreach (var piece in text.Pieces)
        {
            var aside = (width - text.Lines[piece.Line].Width) * (int)align / 2;
            var x = origin.X + (at.X + piece.X + (align == Align.Start ? 0 : aside)) * scale;
            var y = MathF.Round(origin.Y + (at.Y + text.BaselineOf(piece.Line)) * scale);
            var ink = (colour ?? piece.Colour ?? text.Look.Colour) * Opacity;
            for (var i = 0; i < piece.Length; i++)
            {
                var start = x + text.StartWithin(piece, i) * scale;
                if (size > LargePixels)
                    start = MathF.Round(start);
                var whole = MathF.Floor(start);
                var letter = Letters.Find(piece.Face, piece.Face[piece.Text[piece.Start + i]].Glyph, size, start - whole);
                if (letter.Page is not null)
                    Letter(letter, new(whole + letter.X, y + letter.Y, letter.Width, letter.Height), onto, ink);
            }
        }
    }

    internal abstract void PushClip(Box box);

    internal abstract void PopClip();

    internal State Enter(Matrix3x2 toParent, float opacity, Light? light = null)
    {
        var before = new State(Place, Opacity, Lighting);
        Place = toParent * Place;
        Opacity *= opacity;
        Lighting = light ?? Lighting;
        return before;
    }

    internal void Leave(State before) => (Place, Opacity, Lighting) = (before.Place, before.Opacity, before.Lighting);

    private protected abstract void Letter(in GlyphAtlas.Glyph letter, Box to, in Matrix3x2 onto, Color ink);

    protected void Begin(Stage stage)
    {
        pixelsPerUnit = stage.PixelsPerUnit;
        Letters.DrawFor(pixelsPerUnit);
        (Place, Opacity, Lighting) = (Matrix3x2.CreateScale(pixelsPerUnit), 1, Light.Plain);
    }

    /// <summary>Pixels a unit for which letters are drawn: a few sizes, so that a growing text needs no new letters at each frame.</summary>
    private float LetterScale()
    {
        var grown = MathF.Sqrt(Math.Abs(Place.GetDeterminant())) / pixelsPerUnit;
        return pixelsPerUnit * Math.Clamp(MathF.Ceiling(grown * 4 - .05f) / 4, 1, 3);
    }

    internal readonly record struct State(Matrix3x2 Place, float Opacity, Light Lighting);
}
