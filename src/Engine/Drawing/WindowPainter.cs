/*
 * Turns what the nodes of a stage ask for into textured quads, handed to one batch. Draw sets the
 * painter up, uploads pictures, opens the batch, lets the stage call back into the overrides, and
 * closes the batch at the end, so the overrides belong between its Begin and Draw. Place and
 * Opacity, kept by the base class, apply to pictures, parts, tiles and rectangles alike. Clips
 * nest, so every PushClip needs its PopClip.
 */
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Mistvale.Engine;

/// <summary>The painter that fills a window.</summary>
public sealed class WindowPainter : Painter, IDisposable
{
    /// <summary>
    /// Left, top, right and bottom as fractions of a picture, not a place and a size.
    /// </summary>
    private static readonly Vector4 Whole = new(0, 0, 1, 1);

    private readonly GraphicsDevice device;
    private readonly PictureStore pictures;
    private readonly QuadBatch batch;
    private readonly Texture2D white;
    /// <summary>
    /// Each entry is already cut to the one below it, so the top alone is the clip in force.
    /// </summary>
    private readonly Stack<Rectangle> clips = new();

    /// <param name="rehearsal">Letters drawn in it are taken over.</param>
    public WindowPainter(GraphicsDevice device, PictureStore pictures, WindowlessPainter? rehearsal = null) : base(rehearsal?.Letters ?? new())
    {
        this.device = device;
        this.pictures = pictures;
        batch = new(device, Letters.Upload);
        // One white pixel, stretched and tinted, lets plain rectangles go through the same batch
        // as pictures.
        white = new(device, 1, 1);
        white.SetData<byte>([255, 255, 255, 255]);
    }

    /// <summary>How often the graphics device was called for the last picture.</summary>
    public int DeviceCalls => batch.Calls;

    /// <summary>Draws the whole stage into the window.</summary>
    public void Draw(Stage stage)
    {
        Begin(stage);
        // Before the nodes draw, as they look their textures up while drawing.
        pictures.Upload(device);
        batch.Begin();
        stage.Draw(this);
        batch.Draw();
    }

    public override void Picture(string id, Box to, Vector4 part, Color? tint = null)
    {
        if (pictures.Find(id) is { } texture)
            Lit(texture, part, to, (tint ?? Color.White) * Opacity);
        else if (pictures.IsMissing(id))
            Rectangle(to, Palette.Row);
    }

    /// <summary>
    /// True for a missing picture too, since Picture then draws a rectangle in its stead. False
    /// means that nothing would be drawn yet.
    /// </summary>
    public override bool Has(string id) => pictures.Find(id) is not null || pictures.IsMissing(id);

    public override void Part(KitPart part, Box body, Color? tint = null)
    {
        if (pictures.Find(part.Picture) is not { } texture)
        {
            if (pictures.IsMissing(part.Picture))
                Rectangle(body, part.Plain);
            return;
        }

        var colour = (tint ?? Color.White) * Opacity;
        // A negative shrink grows the box: the picture reaches beyond the body by its margin.
        var to = body.Shrink(-part.Margin);
        // In canvas units, as the cuts are, so that both can be subtracted.
        var size = new Vector2(texture.Width, texture.Height) / PicturePixels;
        Span<float> fromX = [0, part.Cut.Left, size.X - part.Cut.Right, size.X];
        Span<float> fromY = [0, part.Cut.Top, size.Y - part.Cut.Bottom, size.Y];
        // A control smaller than the cuts squeezes its corners.
        var squeezeX = Math.Min(1, to.Width / Math.Max(1, part.Cut.Left + part.Cut.Right));
        // Cuts of 20 and 20 on a height of 30 give 30 / 40 = .75, so each corner becomes 15 high
        // and the middle vanishes. The inner Max keeps a part without cuts from dividing by zero.
        var squeezeY = Math.Min(1, to.Height / Math.Max(1, part.Cut.Top + part.Cut.Bottom));
        Span<float> toX = [to.X, to.X + part.Cut.Left * squeezeX, to.Right - part.Cut.Right * squeezeX, to.Right];
        Span<float> toY = [to.Y, to.Y + part.Cut.Top * squeezeY, to.Bottom - part.Cut.Bottom * squeezeY, to.Bottom];

        // Nor is the middle squeezed: a small control shows less of it.
        Span<float> endX = [fromX[1], fromX[1] + Math.Min(fromX[2] - fromX[1], Math.Max(0, toX[2] - toX[1])), fromX[3]];
        // Where each row ends in the picture. A middle of 100 shown 40 high ends 40 after its
        // start; shown 300 high, it is used whole and stretched.
        Span<float> endY = [fromY[1], fromY[1] + Math.Min(fromY[2] - fromY[1], Math.Max(0, toY[2] - toY[1])), fromY[3]];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var piece = new Box(toX[column], toY[row], toX[column + 1] - toX[column], toY[row + 1] - toY[row]);
                // A cut of zero, or squeezed corners that meet, leave nothing to draw here.
                if (piece.Width <= 0 || piece.Height <= 0)
                    continue;
                var from = new Vector4(fromX[column] / size.X, fromY[row] / size.Y, endX[column] / size.X, endY[row] / size.Y);
                batch.Add(texture, from, piece, Place, colour);
            }
        }
    }

    public override void Tile(string id, Box to)
    {
        // Fractions above 1 repeat the picture: with 2 pixels to a unit, a texture 256 wide in a
        // box 384 wide runs to 3, which is three copies.
        if (pictures.Find(id) is { } texture)
            batch.Add(texture, new(0, 0, to.Width * PicturePixels / texture.Width, to.Height * PicturePixels / texture.Height), to, Place, Color.White * Opacity, tiled: true);
    }

    public override void Rectangle(Box box, Color colour) => batch.Add(white, Whole, box, Place, colour * Opacity);

    /// <summary>
    /// The letters go too, even if they came from a rehearsal. The device and the picture store
    /// stay with whoever gave them.
    /// </summary>
    public void Dispose()
    {
        Letters.Dispose();
        batch.Dispose();
        white.Dispose();
    }

    private void Lit(Texture2D texture, Vector4 part, Box to, Color colour)
    {
        if (Lighting == Light.Plain)
        {
            batch.Add(texture, part, to, Place, colour);
            return;
        }

        // Whatever reaches far beyond the window is cut to it, as the light is only known there.
        float height = device.Viewport.Height;
        // As fractions of the window's height: 0 is its upper edge, 1 its lower.
        var (top, bottom) = (Vector2.Transform(to.Place, Place).Y / height, Vector2.Transform(to.Place + to.Size, Place).Y / height);
        if (bottom - top > 1)
        {
            // A box from -.5 to 1.5 gives .25 and .75: the middle half of box and picture stays,
            // and its edges come to lie at 0 and 1. The clamps leave no height to a box that lies
            // wholly outside.
            var (above, below) = (Math.Clamp(-top / (bottom - top), 0, 1), Math.Clamp((1 - top) / (bottom - top), 0, 1));
            part = part with { Y = float.Lerp(part.Y, part.W, above), W = float.Lerp(part.Y, part.W, below) };
            to = to with { Y = to.Y + (to.Height * above), Height = to.Height * (below - above) };
            (top, bottom) = (float.Lerp(top, bottom, above), float.Lerp(top, bottom, below));
        }

        batch.Add(texture, part, to, Place, Times(colour, Lighting.At(top)), Times(colour, Lighting.At(bottom)));
    }

    /// <summary>
    /// Light of 255 changes nothing, and 200 under 128 becomes 100. Alpha stays, so light never
    /// makes anything more transparent.
    /// </summary>
    private static Color Times(Color colour, Color light) =>
        new(colour.R * light.R / 255, colour.G * light.G / 255, colour.B * light.B / 255, colour.A);

    internal override void PushClip(Box box)
    {
        var from = Vector2.Transform(box.Place, Place);
        var to = Vector2.Transform(box.Place + box.Size, Place);
        // The smaller and larger of both corners, in case Place mirrors. The size is taken from
        // rounded edges, so that boxes which touch still touch in whole pixels.
        var left = (int)MathF.Round(Math.Min(from.X, to.X));
        var top = (int)MathF.Round(Math.Min(from.Y, to.Y));
        var pixels = new Rectangle(left, top, (int)MathF.Round(Math.Max(from.X, to.X)) - left, (int)MathF.Round(Math.Max(from.Y, to.Y)) - top);
        clips.Push(clips.Count > 0 ? Microsoft.Xna.Framework.Rectangle.Intersect(pixels, clips.Peek()) : pixels);
        batch.Clip(clips.Peek());
    }

    /// <summary>
    /// Returns to the clip around this one, or to the whole window after the last.
    /// </summary>
    internal override void PopClip()
    {
        clips.Pop();
        batch.Clip(clips.Count > 0 ? clips.Peek() : device.Viewport.Bounds);
    }

    /// <summary>
    /// Placed by the matrix it is given instead of Place. The glyph must have a page.
    /// </summary>
    private protected override void Letter(in GlyphAtlas.Glyph letter, Box to, in Matrix3x2 onto, Color ink) =>
        batch.Add(letter.Page!.Open(device), letter.From, to, onto, ink);
}
