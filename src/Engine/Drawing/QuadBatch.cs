using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using Vector3 = Microsoft.Xna.Framework.Vector3;

namespace Mistvale.Engine;

/// <summary>Collects rectangles that share a texture and hands them to the graphics device together.</summary>
internal sealed class QuadBatch : IDisposable
{
    private const int MostQuads = 4096;

    private readonly GraphicsDevice device;
    private readonly Action beforeCall;
    private readonly SpriteEffect effect;
    private readonly RasterizerState clipping = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly VertexPositionColorTexture[] corners = new VertexPositionColorTexture[MostQuads * 4];
    private readonly short[] indices = new short[MostQuads * 6];
    private Texture2D? texture;
    private bool repeats;
    private int count;

    public QuadBatch(GraphicsDevice device, Action beforeCall)
    {
        this.device = device;
        this.beforeCall = beforeCall;
        effect = new(device);
        for (var quad = 0; quad < MostQuads; quad++)
        {
            var (index, corner) = (quad * 6, quad * 4);
            indices[index] = (short)corner;
            indices[index + 1] = indices[index + 3] = (short)(corner + 1);
            indices[index + 2] = indices[index + 5] = (short)(corner + 2);
            indices[index + 4] = (short)(corner + 3);
        }
    }

    /// <summary>How often the device was called since the picture began.</summary>
    public int Calls { get; private set; }

    public void Begin()
    {
        Calls = 0;
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipping;
        device.ScissorRectangle = device.Viewport.Bounds;
    }

    /// <summary>Draws only within these pixels from now on.</summary>
    public void Clip(Rectangle pixels)
    {
        Flush();
        device.ScissorRectangle = Rectangle.Intersect(pixels, device.Viewport.Bounds);
    }

    /// <param name="from">Upper left and lower right corner in the picture, as shares of its size.</param>
    public void Add(Texture2D picture, Vector4 from, Box to, in Matrix3x2 place, Color colour, bool tiled = false)
    {
        if (picture != texture || tiled != repeats || count == MostQuads)
        {
            Flush();
            (texture, repeats) = (picture, tiled);
        }

        var at = count++ * 4;
        Set(ref corners[at], new(to.X, to.Y), place, colour, from.X, from.Y);
        Set(ref corners[at + 1], new(to.Right, to.Y), place, colour, from.Z, from.Y);
        Set(ref corners[at + 2], new(to.X, to.Bottom), place, colour, from.X, from.W);
        Set(ref corners[at + 3], new(to.Right, to.Bottom), place, colour, from.Z, from.W);
    }

    public void Flush()
    {
        if (count == 0)
            return;
        beforeCall();
        effect.CurrentTechnique.Passes[0].Apply();
        device.Textures[0] = texture;
        device.SamplerStates[0] = repeats ? SamplerState.LinearWrap : SamplerState.LinearClamp;
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, corners, 0, count * 4, indices, 0, count * 2);
        Calls++;
        count = 0;
    }

    public void Dispose()
    {
        effect.Dispose();
        clipping.Dispose();
    }

    private static void Set(ref VertexPositionColorTexture corner, Vector2 point, in Matrix3x2 place, Color colour, float u, float v)
    {
        var at = Vector2.Transform(point, place);
        corner.Position = new Vector3(at.X, at.Y, 0);
        corner.Color = colour;
        corner.TextureCoordinate = new(u, v);
    }
}
