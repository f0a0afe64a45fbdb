using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Peaks of azurite and malachite over ochre, with axe-cut strokes down their slopes.</summary>
internal static class Mountains
{
    private const int Points = 56;

    /// <param name="brush">The hand.</param>
    /// <param name="foot">The middle of the mountain's foot.</param>
    /// <param name="width">From one end of the foot to the other.</param>
    /// <param name="height">From the foot to the summit.</param>
    /// <param name="far">0 stands before us, 1 is lost in the haze.</param>
    /// <param name="ground">The colour of the paper that hides what lies behind.</param>
    /// <param name="rock">The mineral of the upper slopes, azurite to malachite when not given.</param>
    /// <param name="snow">What lies on the summit.</param>
    public static void Peak(this Brush brush, Spot foot, float width, float height, float far = 0, SKColor? ground = null, SKColor? rock = null, SKColor? snow = null)
    {
        var ridge = Ridge(brush, foot, width, height);
        var top = ridge.Min(point => point.Y);
        Spot left = ridge[0], right = ridge[^1];
        var slope = Shape.Sharp([.. ridge, right + (0, height * .12f), left + (0, height * .12f)]);
        var near = 1 - far;
        var mineral = rock ?? Palette.Azurite.Mix(Palette.Malachite, brush.Chance() * .75f);

        brush.Wash(slope, ground ?? Palette.MapPaper, 1.5f, 0, 0, fade: Fade.Down(top + height * .55f, foot.Y + height * .05f));
        brush.Wash(slope, Palette.Ochre.Thin(.42f * near), 2.5f, .4f, 0, .012f, Fade.Down(top + height * .25f, foot.Y + height * .08f));
        brush.Wash(slope, mineral.Thin(.98f * near + .08f), 1.2f, .42f, .3f, .014f, Fade.Down(top - height * .05f, top + height * .92f));
        if (snow is { } white)
            brush.Wash(slope, white, 1, .25f, 0, .05f, Fade.Down(top + height * .18f, top + height * .62f));
        using (brush.Inside(slope))
        {
            CutSlopes(brush, ridge, foot, width, height, far);
            DrawFolds(brush, ridge, foot, height, far);
        }

        var half = Points / 2;
        brush.Line(ridge.AsSpan(3, half), 2.6f * (1 - far * .5f), Palette.Ink.Thin(.72f * near), roughness: .7f);
        brush.Line(ridge.AsSpan(half - 4, half), 4.2f * (1 - far * .5f), Palette.Ink.Thin(.86f * near), roughness: .7f);
    }

    /// <summary>Two staggered rows of peaks, highest in their middle. Lay mist across the foot.</summary>
    public static void Range(this Brush brush, Spot foot, float width, float height, int peaks, float far = 0, SKColor? ground = null, SKColor? rock = null)
    {
        for (var row = 0; row < 2; row++)
        {
            for (var i = 0; i < peaks; i++)
            {
                var place = (i + .5f * row) / (peaks - .5f) - .5f;
                var tall = height * (row == 0 ? 1 : .62f) * brush.Between(.62f, 1.17f) * (1 - MathF.Abs(place) * .55f);
                var at = foot + (place * width, row * height * .16f + brush.Chance() * 8);
                brush.Peak(at, width / peaks * brush.Between(1.5f, 2), tall, far, ground, rock);
            }
        }
    }

    /// <summary>The highest of three or four bumps, plus a little noise.</summary>
    private static Spot[] Ridge(Brush brush, Spot foot, float width, float height)
    {
        var bumps = new (float At, float High, float Wide)[3 + (int)(brush.Chance() * 2)];
        bumps[0] = (.5f + brush.Sway(.175f), 1, .3f);
        for (var i = 1; i < bumps.Length; i++)
            bumps[i] = (brush.Between(.15f, .85f), brush.Between(.45f, .8f), brush.Between(.13f, .23f));

        var seed = brush.NextSeed();
        var ridge = new Spot[Points + 1];
        for (var i = 0; i <= Points; i++)
        {
            var share = i / (float)Points;
            var rise = bumps.Max(bump => bump.High * MathF.Exp(-.9f * MathF.Pow(MathF.Abs(share - bump.At) / bump.Wide, 1.35f)));
            rise *= MathF.Min(1, MathF.Min(share, 1 - share) * 5);
            rise += .055f * Noise.Rugged(share * 9, seed) * MathF.Min(1, rise * 4);
            ridge[i] = foot + ((share - .5f) * width, -height * MathF.Max(0, rise));
        }

        return ridge;
    }

    /// <summary>Short dry strokes that follow the slope, dark on the right flank and faint on the left.</summary>
    private static void CutSlopes(Brush brush, Spot[] ridge, Spot foot, float width, float height, float far)
    {
        var strokes = (int)(width / (far > .3f ? 11 : 6));
        for (var i = 0; i < strokes; i++)
        {
            var at = (int)(brush.Between(.06f, .94f) * Points);
            var below = foot.Y - ridge[at].Y;
            if (below < height * .12f)
                continue;

            var falls = at > 1 && at < Points - 1 && ridge[at + 1].Y > ridge[at - 1].Y ? 1 : -1;
            var dark = falls > 0;
            var length = below * brush.Between(.22f, .62f);
            var down = below * .45f * brush.Chance() * brush.Chance();
            var start = ridge[at] + (falls * down * .25f, down + 1);
            brush.Dry(
                [start, start + (falls * length * .22f + brush.Sway(3), length * .5f), start + (falls * length * .52f + brush.Sway(4), length)],
                (dark ? 8 : 5) * (1 - far * .5f),
                Palette.Ink.Mix(Palette.Azurite, .35f).Thin((dark ? .5f : .24f) * (1 - far)),
                .15f,
                .85f,
                Pressure.Nail,
                1.1f);
        }
    }

    /// <summary>Lines that run down from each summit.</summary>
    private static void DrawFolds(Brush brush, Spot[] ridge, Spot foot, float height, float far)
    {
        for (var i = 3; i < Points - 3; i++)
        {
            var summit = ridge[i].Y <= ridge[i - 1].Y && ridge[i].Y < ridge[i + 1].Y && ridge[i].Y < ridge[i - 3].Y - 1 && ridge[i].Y < ridge[i + 3].Y - 1;
            var below = foot.Y - ridge[i].Y;
            if (!summit || below < height * .3f)
                continue;

            var fold = new Spot[6];
            fold[0] = ridge[i];
            for (var step = 1; step < fold.Length; step++)
                fold[step] = fold[step - 1] + (brush.Between(-.42f, .58f) * below * .16f, below * .125f);
            brush.Line(fold, 3.4f * (1 - far * .5f), Palette.Ink.Thin(.62f * (1 - far)), Pressure.Nail, .6f);
        }
    }
}
