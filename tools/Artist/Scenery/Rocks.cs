/*
 * Paints stone from an edge line. Rock roughens that line, closes it into an outline, fills it and
 * then, inside a clip, sets faces from left to right; Top finds where each face begins and Face
 * draws it. Boulder only makes a shadow and a random edge, and hands the rest to Rock. Face relies
 * on the clip that Rock holds, since its strokes may run past the stone.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Stone: cliffs, ledges and boulders with axe-cut faces.</summary>
internal static class Rocks
{
    /// <summary>A mass of rock under a ragged edge; the last two points close it below.</summary>
    public static void Rock(this Brush brush, ReadOnlySpan<Spot> edge, SKColor stone, float haze = 0, SKColor? air = null)
    {
        var mist = air ?? Palette.Mist;
        var ink = Palette.Ink.Mix(mist, haze);
        var seed = brush.NextSeed();
        // The last two points stay out of the curve, so sides and base remain straight and get no
        // rough edge. The edge must therefore hold those two besides the points of the visible
        // line.
        var line = Curve.Open(edge[..^2], 5);
        // Each inner point moves along the turned direction of the line by noise scaled by 5,
        // whatever the size of the rock. The first and last stay put, so the line still meets its
        // closing corners.
        for (var i = 1; i < line.Length - 1; i++)
            line[i] = (Spot)line[i] + Curve.Direction(line, i).Turned * (Noise.Rugged(i * .21f, seed, 3) * 5);
        var rock = new Shape([.. line, edge[^2], edge[^1]]);
        var box = rock.Bounds;
        brush.Fill(rock, stone.Mix(mist, haze));
        using (brush.Inside(rock))
        {
            brush.Wash(rock, stone.Lighter(.5f).Mix(mist, haze).Thin(.8f), 2, .7f, 0, .014f, Fade.Down(box.Top, box.Top + box.Height * .6f));
            // The gap to the next face is drawn anew each time. A rock 1000 wide counts as 420,
            // which gives gaps of about 38 to 84; one 30 wide would get 3 to 6 and is held at 7,
            // so small stones aren't crowded and the loop always moves on.
            for (var x = box.Left + brush.Chance() * 20; x < box.Right; x += MathF.Max(brush.Between(.09f, .2f) * MathF.Min(box.Width, 420), 7))
                Face(brush, Top(rock, x), box, stone.Mix(mist, haze), ink);
        }

        // Every third point is enough for the ink line. It follows only the upper edge, so the
        // foot has no outline, and it lies outside the clip to keep its full width.
        brush.Line([.. line.Where((_, i) => i % 3 == 0).Select(point => (Spot)point)], MathF.Min(5, 1.6f + box.Width * .03f), ink.Thin(.9f), Pressure.Swell, .7f);
    }

    public static void Boulder(this Brush brush, Spot foot, float width, float height, SKColor stone, float haze = 0, SKColor? air = null)
    {
        brush.Wash(Shape.Oval(foot + (0, height * .02f), width * 1.25f, height * .24f), Palette.Ink.Thin(.35f * (1 - haze)), 6, .3f, 0);
        // The points run from the left foot over the top to the right foot. The two below the
        // ground line must stay last, because Rock takes them as the closing base.
        Spot[] edge =
        [
            foot + (-width * .5f, 0),
            foot + (-width * brush.Between(.42f, .5f), -height * brush.Between(.35f, .55f)),
            foot + (-width * brush.Between(.16f, .28f), -height * brush.Between(.82f, .95f)),
            foot + (width * brush.Between(.02f, .14f), -height),
            foot + (width * brush.Between(.28f, .38f), -height * brush.Between(.68f, .86f)),
            foot + (width * brush.Between(.44f, .52f), -height * brush.Between(.25f, .42f)),
            foot + (width * .5f, 0),
            foot + (width * .1f, height * .05f),
            foot + (-width * .3f, height * .04f),
        ];
        brush.Rock(edge, stone, haze, air);
    }

    /// <summary>One face of the stone: an edge that runs down, a shaded side, and dry strokes where it is rough.</summary>
    private static void Face(Brush brush, Spot top, SKRect box, SKColor stone, SKColor ink)
    {
        // The depth is a share of the way down to the lowest point of the rock. Above 1 the face
        // passes the foot, and the clip cuts it off.
        var deep = (box.Bottom - top.Y) * brush.Between(.45f, 1.05f);
        var lean = brush.Between(-.12f, .3f);
        Spot[] edge = [top, top + (deep * (lean + brush.Sway(.08f)) * .4f, deep * .33f), top + (deep * lean * .8f, deep * .66f), top + (deep * (lean + brush.Sway(.1f)), deep)];
        // Bound to the depth as well, so a short face near the foot doesn't get wider than half
        // its height.
        var wide = MathF.Min(box.Width * .14f, deep * .5f);
        // The outline goes down the edge and comes back up shifted to the right, so the shade lies
        // on one side of the ridge and narrows to a point at the bottom.
        brush.Wash(
            Shape.Sharp(edge[0], edge[1], edge[2], edge[3], edge[2] + (wide * .8f, 0), edge[1] + (wide, 0), edge[0] + (wide * .6f, deep * .06f)),
            stone.Darker(.6f).Thin(.75f),
            wide * .06f,
            .5f,
            0,
            .02f,
            Fade.Down(top.Y, top.Y + deep, 1, .2f));
        brush.Dry(
            [edge[0] + (wide * .25f, 2), edge[1] + (wide * .35f, 0), edge[2] + (wide * .3f, 0)],
            wide * brush.Between(.3f, .7f), ink.Thin(.2f), .5f, .98f, Pressure.Nail, 1.6f);
        brush.Line(edge, MathF.Min(4, 1.5f + wide * .06f), ink.Thin(.8f), Pressure.Nail, .6f);
        // Six faces in ten get a crack, which starts in the middle third of the edge and runs
        // left, away from the shade.
        if (brush.Chance() < .6f)
        {
            var at = edge[1].Towards(edge[2], brush.Chance());
            brush.Line([at, at + (-wide * .4f, deep * .04f), at + (-wide * .8f, deep * .02f)], 1.8f, ink.Thin(.6f), Pressure.Nail, .6f);
        }
    }

    /// <summary>
    /// Finds the highest outline point at this x by testing each side, including the one from last
    /// point to first. A product of zero or less means x lies between the two ends: for 0, 10 and x
    /// = 4 it is -4 * 6, and the crossing is .4 of the way. Upright sides are skipped, since they
    /// would divide by zero. If nothing crosses, the top of the bounds serves.
    /// </summary>
    private static Spot Top(Shape rock, float x)
    {
        var y = float.MaxValue;
        for (var i = 0; i < rock.Outline.Length; i++)
        {
            Spot a = rock.Outline[i], b = rock.Outline[(i + 1) % rock.Outline.Length];
            if (a.X != b.X && (a.X - x) * (b.X - x) <= 0)
                y = MathF.Min(y, a.Towards(b, (x - a.X) / (b.X - a.X)).Y);
        }

        return (x, y == float.MaxValue ? rock.Bounds.Top : y);
    }
}
