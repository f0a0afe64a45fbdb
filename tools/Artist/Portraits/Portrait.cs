using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>
/// One face on a sheet of 512 units. The head looks left at three quarters; places on it are shares of its half width and half height,
/// so that one set of lines serves every build.
/// </summary>
internal sealed partial class Portrait
{
    private static readonly SKColor Contour = Palette.Of("#33261F");

    private readonly Brush brush;
    private readonly Face face;
    private readonly Build build;

    /// <summary>The middle of the face; a child's head sits closer to its shoulders.</summary>
    private readonly Spot middle;
    private readonly SKColor ink = Palette.Ink;
    private readonly SKColor hairColour;
    private readonly SKColor combed;
    private readonly SKColor shine;

    private Portrait(Brush brush, Face face)
    {
        this.brush = brush;
        this.face = face;
        build = new Build(brush, face);
        middle = (262, face.Age == AgeGroup.Child ? 248 : 226);
        var isGrey = face.Age == AgeGroup.Old;
        hairColour = face.Age switch
        {
            AgeGroup.Old => Palette.Of("#D9D4CA").Mix(Palette.Of("#8B8680"), brush.Chance() * .5f),
            AgeGroup.Ripe => Palette.Of("#4C4845"),
            _ => Palette.Of(brush.Pick("#26211F", "#26211F", "#2E2018", "#1D2229", "#3A2417")),
        };
        combed = isGrey ? Palette.Of("#77716A") : Palette.Of("#0D0A09");
        shine = isGrey ? Palette.Of("#FBF7EE") : Palette.Of("#77706A");
    }

    public static void Draw(Brush brush, Face face)
    {
        using var layer = brush.Layer();
        using (brush.Moved(256, 240, 1.17f))
        using (brush.Moved(-266, -226))
            new Portrait(brush, face).DrawAll();
        RunDry(brush);
    }

    private void DrawAll()
    {
        Ground();
        HairBehind();
        Weapons();
        Neck();
        Robe();
        using (brush.Moved(middle.X + 20, middle.Y + build.HalfHeight * .85f, 1, build.Tilt))
        using (brush.Moved(-middle.X - 20, -middle.Y - build.HalfHeight * .85f))
        {
            var head = HeadShape();
            Ear();
            Skin(head);
            Features();
            Marks();
            HairOnHead();
            Jewels();
            BeardHairs();
            Headwear(head);
        }
    }

    /// <summary>A place on the head.</summary>
    private Spot At(float across, float down) => middle + (across * build.HalfWidth, down * build.HalfHeight);

    private Spot[] On(params ReadOnlySpan<Spot> places)
    {
        var spots = new Spot[places.Length];
        for (var i = 0; i < places.Length; i++)
            spots[i] = At(places[i].X, places[i].Y);
        return spots;
    }

    private Shape Patch(params ReadOnlySpan<Spot> places) => Shape.Soft(On(places));

    private float Sway(float reach) => brush.Sway(reach);

    /// <summary>A breath of tinted wash behind the head.</summary>
    private void Ground()
    {
        var cloud = new Spot[9];
        for (var i = 0; i < cloud.Length; i++)
        {
            var reach = 158 * (1 + Sway(.12f));
            var angle = i * MathF.Tau / cloud.Length;
            cloud[i] = (256 + MathF.Cos(angle) * reach, 262 + MathF.Sin(angle) * reach * .98f);
        }

        brush.Wash(Shape.Soft(cloud), face.Ground.Thin(.55f), 16, .75f, .05f, .009f);
    }

    /// <summary>The foot of the picture is ragged, as if the brush had run dry.</summary>
    private static void RunDry(Brush brush)
    {
        using var straight = SKShader.CreateLinearGradient(new SKPoint(0, 430), new SKPoint(0, 508), [Palette.White, Palette.White.Thin(0)], SKShaderTileMode.Clamp);
        using var lower = SKShader.CreateLinearGradient(
            new SKPoint(0, 440), new SKPoint(0, 511), [Palette.White.Thin(.8f), Palette.White.Thin(0)], SKShaderTileMode.Clamp);
        using var bristles = Noise.Clouds(.05f, brush.NextSeed(), -.5f, 1.2f, 3, .012f);
        using var ragged = SKShader.CreateBlend(SKBlendMode.DstIn, bristles, lower);
        using var foot = SKShader.CreateBlend(SKBlendMode.Plus, straight, ragged);
        brush.MaskLayer(foot);
    }
}
