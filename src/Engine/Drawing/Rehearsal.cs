namespace Mistvale.Engine;

/// <summary>
/// A painter without a window. It only asks for the pictures, so that they are there when the curtain rises;
/// and a fault in the drawing of a node shows in a test.
/// </summary>
public sealed class Rehearsal(PictureStore pictures) : Painter
{
    public static void Of(Stage stage) => stage.Draw(new Rehearsal(stage.Services.Pictures));

    public override void Picture(string id, Box to, Vector4 part, Color? tint = null) => pictures.Prepare(id);

    public override void Part(KitPart part, Box body, Color? tint = null) => pictures.Prepare(part.Picture);

    public override void Tile(string id, Box to) => pictures.Prepare(id);

    public override void Rectangle(Box box, Color colour)
    {
    }

    public override void Text(TextBlock text, Vector2 at, float width = 0, Align align = Align.Start, Color? colour = null)
    {
    }

    internal override void PushClip(Box box)
    {
    }

    internal override void PopClip()
    {
    }
}
