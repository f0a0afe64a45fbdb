using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What people put down and mean to fetch later. All of it has weight: it stands on its foot and throws a shadow.</summary>
internal static class Things
{
    private static readonly SKColor Wood = Palette.Of("#B98F5F");

    /// <summary>An icon shape that stands on the ground.</summary>
    public static void Standing(this Brush brush, string shape, Spot foot, float size, SKColor colour, float outline = 3)
    {
        using var probe = brush.EmblemPath(shape, default, size, roughness: 0);
        var body = probe.Bounds;
        brush.Wash(Shape.Oval(foot + (size * .05f, -size * .01f), body.Width * 1.12f, MathF.Max(5, size * .15f)), Palette.Ink.Thin(.38f), size * .035f, .3f, 0);
        brush.Drawn(shape, foot - (body.MidX, body.Bottom), size, colour, outline);
    }

    /// <summary>The same, but it has fallen over and is seen from the side of its edge.</summary>
    public static void Lying(this Brush brush, string shape, Spot middle, float size, SKColor colour, float outline = 3)
    {
        const float Flat = .5f;
        brush.Wash(Shape.Oval(middle + (size * .04f, size * .09f), size * .9f, size * .42f), Palette.Ink.Thin(.34f), size * .04f, .3f, 0);
        using var flattened = brush.Flattened(middle, Flat);
        brush.Drawn(shape, default, size, colour, outline);
    }

    /// <summary>Boards and nails; one sees its lid, for one stands above it.</summary>
    public static void Crate(this Brush brush, Spot foot, float width)
    {
        var line = MathF.Max(1.3f, width * .02f);
        brush.Wash(Shape.Oval(foot + (width * .06f, -width * .05f), width * 1.2f, width * .24f), Palette.Ink.Thin(.38f), width * .04f, .3f, 0);
        var front = Shape.Sharp(At(-.5f, 0), At(-.5f, .56f), At(.5f, .56f), At(.5f, 0));
        var lid = Shape.Sharp(At(-.5f, .56f), At(-.42f, .8f), At(.42f, .8f), At(.5f, .56f));
        brush.Fill(front, Wood.Darker(.12f));
        brush.Wash(front, Palette.Of("#6B4A2C").Thin(.5f), 1, .6f, 0, .03f);
        brush.Fill(lid, Wood.Lighter(.2f));
        foreach (var board in new[] { .19f, .37f })
            brush.Line([At(-.5f, board), At(0, board + .005f), At(.5f, board)], line, Palette.Ink.Thin(.7f), Pressure.Even, .3f);
        foreach (var board in new[] { -.25f, 0, .25f })
            brush.Line([At(board, .56f), At(board * .92f, .68f), At(board * .84f, .8f)], line * .8f, Palette.Ink.Thin(.5f), Pressure.Even, .3f);
        foreach (var side in new[] { -.43f, .43f })
        {
            brush.Band([At(side, .01f), At(side, .28f), At(side, .55f)], width * .1f, Wood, line * .8f);
            foreach (var nail in new[] { .09f, .28f, .46f })
                brush.Dot(At(side, nail), line * .9f, Palette.Ink.Thin(.8f));
        }

        brush.Edge(front, line * 1.3f, Palette.Ink);
        brush.Edge(lid, line * 1.3f, Palette.Ink);

        Spot At(float across, float up) => foot + (across * width, -up * width);
    }

    /// <summary>Tied at the neck, and it leans on whoever stands beside it.</summary>
    public static void Sack(this Brush brush, Spot foot, float height, SKColor cloth, float lean = 0)
    {
        var line = MathF.Max(1.4f, height * .028f);
        brush.Wash(Shape.Oval(foot + (height * .06f, 0), height * 1.02f, height * .17f), Palette.Ink.Thin(.36f), height * .04f, .3f, 0);
        var neck = Shape.Soft(At(-.07f, .78f), At(-.17f, .98f), At(-.05f, .94f), At(.04f, 1.02f), At(.18f, .95f), At(.08f, .78f));
        var body = Shape.Soft(At(-.36f, .02f), At(-.43f, .26f), At(-.31f, .6f), At(-.08f, .78f), At(.09f, .78f), At(.33f, .58f), At(.43f, .24f), At(.35f, .02f), At(0, -.03f));
        brush.Fill(neck, cloth.Darker(.08f));
        brush.Edge(neck, line, Palette.Ink);
        brush.Fill(body, cloth);
        using (brush.Inside(body))
        {
            brush.Wash(Shape.Oval(At(.32f, .22f), height * .46f, height * .9f), Palette.Ink.Thin(.36f), height * .08f, .3f, 0);
            brush.Line([At(-.05f, .76f), At(-.14f, .56f), At(-.18f, .36f)], line, Palette.Ink.Thin(.55f), Pressure.Nail, .4f);
            brush.Line([At(.03f, .76f), At(.06f, .6f), At(.03f, .46f)], line, Palette.Ink.Thin(.55f), Pressure.Nail, .4f);
        }

        brush.Edge(body, line, Palette.Ink);
        brush.Band([At(-.1f, .79f), At(0, .77f), At(.11f, .79f)], height * .045f, Palette.Of("#A9654A"), line * .6f);

        Spot At(float across, float up) => foot + ((across + (lean * up)) * height, -up * height);
    }

    /// <summary>It leans where somebody left it, which proves that there is somebody.</summary>
    public static void Broom(this Brush brush, Spot foot, float height, float lean)
    {
        var top = foot + (lean * height, -height);
        var knot = foot.Towards(top, .3f);
        brush.Wash(Shape.Oval(foot, height * .34f, height * .07f), Palette.Ink.Thin(.32f), height * .02f, .3f, 0);
        brush.Band([knot, knot.Towards(top, .5f), top], height * .034f, Palette.Of("#8E6B48"), 1.3f);
        for (var i = 0; i < 15; i++)
        {
            var end = foot + (((i / 14f) - .5f) * height * .25f, brush.Sway(height * .02f));
            brush.Line([knot, knot.Towards(end, .5f) + ((end.X - foot.X) * .16f, 0), end], height * .03f, i % 3 == 0 ? Palette.Of("#7A5A2C") : Palette.Of("#D9B45E"), Pressure.Even, .3f);
        }

        brush.Band([knot + (-height * .035f, height * .02f), knot + (0, height * .03f), knot + (height * .035f, height * .02f)], height * .03f, Palette.Of("#A9432F"), 1);
    }
}
