/*
 * Gathers textured quads in drawing order and sends them to the graphics device together. Begin
 * sets the clip to the viewport, Add writes four corners for each quad, and Draw uploads the
 * corners and makes one call for each run. The open run reaches from run.Start to count, so EndRun
 * must close it before its texture, tiling or clip changes. Draw empties the batch and has to come
 * before the next Begin, which doesn't reset count.
 */
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using Vector3 = Microsoft.Xna.Framework.Vector3;

namespace Mistvale.Engine;

/// <summary>Collects the rectangles of a whole picture, then hands them over at once; neighbours that share a texture need one call.</summary>
internal sealed class QuadBatch : IDisposable
{
    // More than a full screen needs; what exceeds it is drawn in a second go.
    private const int MostQuads = 6_000;

    private readonly GraphicsDevice device;
    /// <summary>
    /// Called only when there are quads to draw, and before Draw sets its own device state, which
    /// therefore wins.
    /// </summary>
    private readonly Action beforeDrawing;
    private readonly SpriteEffect effect;
    /// <summary>
    /// Without culling, a place that mirrors its quad still shows it, though its corners then run
    /// the other way round.
    /// </summary>
    private readonly RasterizerState clipping = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly VertexPositionColorTexture[] corners = new VertexPositionColorTexture[MostQuads * 4];
    private readonly DynamicVertexBuffer cornerBuffer;
    private readonly IndexBuffer indexBuffer;
    private Run[] runs = new Run[64];
    private int runCount;
    private Run run;
    private int count;

    public QuadBatch(GraphicsDevice device, Action beforeDrawing)
    {
        this.device = device;
        this.beforeDrawing = beforeDrawing;
        effect = new(device);
        cornerBuffer = new(device, typeof(VertexPositionColorTexture), corners.Length, BufferUsage.WriteOnly);
        indexBuffer = new(device, IndexElementSize.SixteenBits, MostQuads * 6, BufferUsage.WriteOnly);
        indexBuffer.SetData(MakeIndices());
    }

    /// <summary>How often the device was called to draw since the picture began.</summary>
    public int Calls { get; private set; }

    public void Begin()
    {
        Calls = 0;
        // The new run has no texture, so the first Add sets one. The viewport must be right by
        // now.
        run = new() { Clip = device.Viewport.Bounds };
    }

    /// <summary>Draws only within these pixels from now on.</summary>
    public void Clip(Rectangle pixels)
    {
        // Quads already added keep the old clip. The new one replaces it and isn't intersected
        // with it.
        EndRun();
        run.Clip = Rectangle.Intersect(pixels, device.Viewport.Bounds);
    }

    /// <param name="from">Upper left and lower right corner in the picture, as shares of its size.</param>
    public void Add(Texture2D picture, Vector4 from, Box to, in Matrix3x2 place, Color colour, bool tiled = false) =>
        Add(picture, from, to, place, colour, colour, tiled);

    /// <summary>One colour at the upper edge glides into another at the lower one.</summary>
    public void Add(Texture2D picture, Vector4 from, Box to, in Matrix3x2 place, Color above, Color below, bool tiled = false)
    {
        // Draw keeps the run's texture, tiling and clip, so adding goes on as before.
        if (count == MostQuads)
            Draw();
        if (picture != run.Texture || tiled != run.IsTiled)
        {
            EndRun();
            (run.Texture, run.IsTiled) = (picture, tiled);
        }

        // Upper left, upper right, lower left, lower right: MakeIndices relies on this order.
        var at = count++ * 4;
        Set(ref corners[at], new(to.X, to.Y), place, above, from.X, from.Y);
        Set(ref corners[at + 1], new(to.Right, to.Y), place, above, from.Z, from.Y);
        Set(ref corners[at + 2], new(to.X, to.Bottom), place, below, from.X, from.W);
        Set(ref corners[at + 3], new(to.Right, to.Bottom), place, below, from.Z, from.W);
    }

    public void Draw()
    {
        EndRun();
        if (count == 0)
            return;
        beforeDrawing();
        // Discard lets the device finish reading the earlier contents while new ones are written.
        cornerBuffer.SetData(corners, 0, count * 4, SetDataOptions.Discard);
        device.SetVertexBuffer(cornerBuffer);
        device.Indices = indexBuffer;
        // Expects colours multiplied with their alpha. A colour with alpha 0 then only adds light,
        // as Painter.Shine needs.
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipping;
        effect.CurrentTechnique.Passes[0].Apply();
        for (var i = 0; i < runCount; i++)
        {
            ref readonly var part = ref runs[i];
            device.ScissorRectangle = part.Clip;
            device.Textures[0] = part.Texture;
            device.SamplerStates[0] = part.IsTiled ? SamplerState.LinearWrap : SamplerState.LinearClamp;
            // Six indices and two triangles a quad: a run with Start 10 and Count 3 begins at
            // index 60 and draws 6 triangles.
            device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, part.Start * 6, part.Count * 2);
        }

        Calls += runCount;
        // Start returns to zero along with count, since the next quad goes to the front of corners
        // again.
        run.Start = count = runCount = 0;
    }

    public void Dispose()
    {
        effect.Dispose();
        clipping.Dispose();
        cornerBuffer.Dispose();
        indexBuffer.Dispose();
    }

    private void EndRun()
    {
        run.Count = count - run.Start;
        // Empty runs are dropped, so several clips in a row cost no call.
        if (run.Count > 0)
        {
            if (runCount == runs.Length)
                Array.Resize(ref runs, runCount * 2);
            runs[runCount++] = run;
        }

        run.Start = count;
    }

    /// <summary>
    /// Two triangles share the diagonal: quad 1 gives 4, 5, 6 and 5, 7, 6. The highest corner is
    /// 23,999; more than 16,384 quads would overflow a ushort.
    /// </summary>
    private static ushort[] MakeIndices()
    {
        var indices = new ushort[MostQuads * 6];
        for (var quad = 0; quad < MostQuads; quad++)
        {
            var (index, corner) = (quad * 6, quad * 4);
            indices[index] = (ushort)corner;
            indices[index + 1] = indices[index + 3] = (ushort)(corner + 1);
            indices[index + 2] = indices[index + 5] = (ushort)(corner + 2);
            indices[index + 4] = (ushort)(corner + 3);
        }

        return indices;
    }

    private static void Set(ref VertexPositionColorTexture corner, Vector2 point, in Matrix3x2 place, Color colour, float u, float v)
    {
        // Placing corners here, not in the shader, lets quads with different places share a call.
        var at = Vector2.Transform(point, place);
        corner.Position = new Vector3(at.X, at.Y, 0);
        corner.Color = colour;
        corner.TextureCoordinate = new(u, v);
    }

    /// <summary>Rectangles in a row that can be drawn by one call.</summary>
    private struct Run
    {
        public Texture2D? Texture;
        public bool IsTiled;
        public Rectangle Clip;
        public int Start;
        public int Count;
    }
}
