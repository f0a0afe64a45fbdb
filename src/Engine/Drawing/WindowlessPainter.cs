namespace Mistvale.Engine;

/// <summary>
/// A painter without a window. It asks for the pictures and draws the letters that a stage needs, so that they are there
/// when the curtain rises; and a fault in the drawing of a node shows in a test.
/// </summary>
public sealed class WindowlessPainter(PictureStore pictures) : Painter(new())
{
    public void Of(Stage stage)
    {
        Begin(stage);
        stage.Draw(this);
    }

    public override void Picture(string id, Box to, Vector4 part, Color? tint = null) => pictures.Prepare(id);

    public override bool Has(string id)
    {
        pictures.Prepare(id);
        return true;
    }

    public override void Part(KitPart part, Box body, Color? tint = null) => pictures.Prepare(part.Picture);

    public override void Tile(string id, Box to) => pictures.Prepare(id);

    public override void Rectangle(Box box, Color colour)
    {
    }

    internal override void PushClip(Box box)
    {
    }

    internal override void PopClip()
    {
    }

    private protected override void Letter(in GlyphAtlas.Glyph letter, Box to, in Matrix3x2 onto, Color ink)
    {
    }
}
