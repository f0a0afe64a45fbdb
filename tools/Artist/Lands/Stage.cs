using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What all lands share: a sky, and a floor that runs to one vanishing point and stays quiet.</summary>
internal static class Stage
{
    /// <summary>Where the floor ends and the scenery begins.</summary>
    public const float Horizon = 270;

    public const float Left = -Lands.Beyond;
    public const float Right = Lands.Width + Lands.Beyond;

    public static SKRect All => new(Left, 0, Right, Lands.Height);

    private static readonly Spot Vanishing = (640, -420);

    public static void Heavens(this Brush brush, SKColor paper, params SKColor[] sky)
    {
        brush.Paper(All, paper, .6f);
        brush.Sky(new SKRect(Left, 0, Right, Horizon + 30), sky);
        Stars(brush);
    }

    /// <summary>Bare ground with a few clouds of colour in it.</summary>
    public static void Floor(this Brush brush, SKColor ground, SKColor cloud, SKColor second, float horizon = Horizon)
    {
        var floor = Shape.Sharp((Left - 20, horizon), (Right + 20, horizon), (Right + 20, 740), (Left - 20, 740));
        brush.Wash(floor, ground, 3, .14f, 0, .01f);
        brush.Wash(floor, cloud.Thin(.3f), 6, .85f, 0, .006f);
        brush.Wash(floor, second.Thin(.18f), 6, .9f, 0, .004f);
    }

    /// <summary>Joints between slabs; faint, for figures and names stand on them.</summary>
    public static void Paving(this Brush brush, SKColor joint, float opacity = .2f)
    {
        for (var i = -15; i <= 15; i++)
        {
            Spot near = (640 + i * 128, 730);
            brush.Line(
                [Vanishing.Towards(near, (Horizon + 2 - Vanishing.Y) / (near.Y - Vanishing.Y)), Vanishing.Towards(near, .8f), near],
                1.6f, joint.Thin(opacity), Pressure.Even, .9f);
        }

        var step = 24f;
        for (var y = Horizon + 4; y < 730; y += step *= 1.17f)
            brush.Line([(Left, y), (640, y + brush.Sway(2)), (Right, y)], 1.7f, joint.Thin(opacity), Pressure.Even, .9f);
        for (var i = 0; i < 46; i++)
        {
            Spot at = (brush.Between(Left, Right), brush.Between(290, 710));
            brush.Line([at, at + (brush.Between(6, 16), 5), at + (brush.Between(10, 36), brush.Between(3, 13))], 1.3f, joint.Thin(opacity * 1.3f), roughness: .6f);
        }
    }

    /// <summary>Grass at both sides, where the floor ends.</summary>
    /// <param name="brush">The hand.</param>
    /// <param name="grass">Its colour.</param>
    /// <param name="far">How far from the middle it begins at the horizon.</param>
    /// <param name="near">How far at the lower edge.</param>
    public static void Verges(this Brush brush, SKColor grass, float far = 480, float near = 700)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var edge = new Spot[13];
            for (var i = 0; i < edge.Length; i++)
            {
                var share = i / (edge.Length - 1f);
                edge[i] = (640 + side * (far + (near - far) * share + brush.Sway(7 + share * 12)), Horizon + 6 + share * 470);
            }

            var verge = new Shape([.. Curve.Open(edge), new SKPoint(640 + side * 960, 745), new SKPoint(640 + side * 960, Horizon + 4)]);
            brush.Wash(verge, grass.Thin(.8f), 3, .45f, .25f, .01f);
            brush.Wash(verge, grass.Darker(.4f).Thin(.35f), 12, .8f, 0, .012f);
            var line = Curve.Open(edge);
            for (var i = 0; i < 150; i++)
            {
                var share = brush.Chance();
                var size = 8 + share * 22;
                var root = Curve.Along(line, share) + (side * MathF.Abs(brush.Sway(1)) * brush.Sway(1) * 160 + side * 6, brush.Sway(6));
                brush.Line(
                    [root, root + (brush.Sway(size * .15f), -size * .55f), root + (brush.Sway(size * .45f), -size)],
                    1 + share * 2, grass.Mix(Palette.Of(i % 4 == 0 ? "#E6DFA8" : "#2F4632"), .5f).Thin(.8f), Pressure.Nail);
            }
        }
    }

    /// <summary>The same over the whole valley, and a moon that is nearly full.</summary>
    private static void Stars(Brush brush)
    {
        const int Seed = 7;
        for (var i = 0; i < 150; i++)
        {
            var size = 1.1f + Noise.At(i, Seed) * Noise.At(i, Seed + 1) * 2.2f;
            Spot at = (Left + Noise.At(i, Seed + 2) * (Right - Left), Noise.At(i, Seed + 3) * 210);
            brush.Shine(Shape.Oval(at, size, size), Palette.Of("#DCE4F2").Thin(.4f + Noise.At(i, Seed + 4) * .6f));
        }

        Spot moon = (1014, 60);
        brush.Lamplight(moon, 190, Palette.Of("#8FA3C4").Thin(.55f));
        brush.Shine(Shape.Oval(moon, 46, 46), Palette.Of("#E9E6D6"), .8f);
        brush.Shine(Shape.Oval(moon + (-7, -5), 13, 10), Palette.Of("#C9C8C0").Thin(.8f), 1.6f);
        brush.Shine(Shape.Oval(moon + (8, 8), 10, 8), Palette.Of("#C9C8C0").Thin(.8f), 1.6f);
    }
}
