/*
 * Paints objects lying about on the ground, each with its shadow first and its own layers over it.
 * Standing and Lying place a named icon shape, one by measuring it and the other through a
 * flattened canvas; the remaining methods build their object from polygons, bands and lines. Foot
 * is the point on the ground, and up is negative Y. Most sizes follow from one width or height,
 * often with a least line width so that small things keep their outline.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What people put down and mean to fetch later. All of it has weight: it stands on its foot and throws a shadow.</summary>
internal static class Things
{
    /// <summary>
    /// Shared by Crate, Barrel and Target, which darken or lighten it for their parts.
    /// </summary>
    private static readonly SKColor Wood = Palette.Of("#B98F5F");

    /// <summary>An icon shape that stands on the ground.</summary>
    public static void Standing(this Brush brush, string shape, Spot foot, float size, SKColor colour, float outline = 3)
    {
        // Made at the origin only to be measured, without roughness so that the bounds hold no
        // random wobble.
        using var probe = brush.EmblemPath(shape, default, size, roughness: 0);
        var body = probe.Bounds;
        brush.Wash(Shape.Oval(foot + (size * .05f, -size * .01f), body.Width * 1.12f, MathF.Max(5, size * .15f)), Palette.Ink.Thin(.38f), size * .035f, .3f, 0);
        // Moves the shape so that the middle of its lower edge meets the foot. With bounds whose
        // middle is 2 and bottom 40, a foot at (100, 200) gives (98, 160), and the bottom lands on
        // 200.
        brush.Drawn(shape, foot - (body.MidX, body.Bottom), size, colour, outline);
    }

    /// <summary>The same, but it has fallen over and is seen from the side of its edge.</summary>
    public static void Lying(this Brush brush, string shape, Spot middle, float size, SKColor colour, float outline = 3)
    {
        const float Flat = .5f;
        brush.Wash(Shape.Oval(middle + (size * .04f, size * .09f), size * .9f, size * .42f), Palette.Ink.Thin(.34f), size * .04f, .3f, 0);
        // This stays in force until the method ends, so the icon below is squashed but the shadow
        // above is not. The place is given here, which is why the icon itself is drawn at the
        // default spot.
        using var flattened = brush.Flattened(middle, Flat);
        brush.Drawn(shape, default, size, colour, outline);
    }

    /// <summary>Boards and nails; one sees its lid, for one stands above it.</summary>
    public static void Crate(this Brush brush, Spot foot, float width)
    {
        var line = MathF.Max(1.3f, width * .02f);
        brush.Wash(Shape.Oval(foot + (width * .06f, -width * .05f), width * 1.2f, width * .24f), Palette.Ink.Thin(.38f), width * .04f, .3f, 0);
        var front = Shape.Sharp(At(-.5f, 0), At(-.5f, .56f), At(.5f, .56f), At(.5f, 0));
        // The lid shares its front edge with the front at .56 and narrows from .5 to .42 towards
        // the back, as if seen from above.
        var lid = Shape.Sharp(At(-.5f, .56f), At(-.42f, .8f), At(.42f, .8f), At(.5f, .56f));
        brush.Fill(front, Wood.Darker(.12f));
        brush.Wash(front, Palette.Of("#6B4A2C").Thin(.5f), 1, .6f, 0, .03f);
        brush.Fill(lid, Wood.Lighter(.2f));
        foreach (var board in new[] { .19f, .37f })
            brush.Line([At(-.5f, board), At(0, board + .005f), At(.5f, board)], line, Palette.Ink.Thin(.7f), Pressure.Even, .3f);
        // The joints narrow with the lid: .84 is .42 / .5, so a joint at .25 in front ends at .21
        // behind.
        foreach (var board in new[] { -.25f, 0, .25f })
            brush.Line([At(board, .56f), At(board * .92f, .68f), At(board * .84f, .8f)], line * .8f, Palette.Ink.Thin(.5f), Pressure.Even, .3f);
        // The corner boards come after the joints and cover their ends; the nails then go on top.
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
        // The neck is painted first, and the body covers its lower end. The cord comes last and
        // hides the seam between them at .78.
        var neck = Shape.Soft(At(-.07f, .78f), At(-.17f, .98f), At(-.05f, .94f), At(.04f, 1.02f), At(.18f, .95f), At(.08f, .78f));
        var body = Shape.Soft(At(-.36f, .02f), At(-.43f, .26f), At(-.31f, .6f), At(-.08f, .78f), At(.09f, .78f), At(.33f, .58f), At(.43f, .24f), At(.35f, .02f), At(0, -.03f));
        brush.Fill(neck, cloth.Darker(.08f));
        brush.Edge(neck, line, Palette.Ink);
        brush.Fill(body, cloth);
        using (brush.Inside(body))
        {
            // Shade on the right and two creases that run down from the cord, all kept within the
            // cloth by the clip.
            brush.Wash(Shape.Oval(At(.32f, .22f), height * .46f, height * .9f), Palette.Ink.Thin(.36f), height * .08f, .3f, 0);
            brush.Line([At(-.05f, .76f), At(-.14f, .56f), At(-.18f, .36f)], line, Palette.Ink.Thin(.55f), Pressure.Nail, .4f);
            brush.Line([At(.03f, .76f), At(.06f, .6f), At(.03f, .46f)], line, Palette.Ink.Thin(.55f), Pressure.Nail, .4f);
        }

        brush.Edge(body, line, Palette.Ink);
        brush.Band([At(-.1f, .79f), At(0, .77f), At(.11f, .79f)], height * .045f, Palette.Of("#A9654A"), line * .6f);

        // Lean shifts a point in proportion to its height: with .2, a point at 1 moves by .2 of
        // height and one at 0 stays, so the sack tilts without leaving its foot.
        Spot At(float across, float up) => foot + ((across + (lean * up)) * height, -up * height);
    }

    /// <summary>It leans where somebody left it, which proves that there is somebody.</summary>
    public static void Broom(this Brush brush, Spot foot, float height, float lean)
    {
        var top = foot + (lean * height, -height);
        // The straw is tied three tenths of the way up the leaning stick.
        var knot = foot.Towards(top, .3f);
        brush.Wash(Shape.Oval(foot, height * .34f, height * .07f), Palette.Ink.Thin(.32f), height * .02f, .3f, 0);
        brush.Band([knot, knot.Towards(top, .5f), top], height * .034f, Palette.Of("#8E6B48"), 1.3f);
        // Fifteen straws fan out from the knot, their ends from -.125 to .125 of height around the
        // foot. The middle point is pushed outwards by .16 of that distance, so the outer straws
        // bulge.
        for (var i = 0; i < 15; i++)
        {
            var end = foot + (((i / 14f) - .5f) * height * .25f, brush.Sway(height * .02f));
            brush.Line([knot, knot.Towards(end, .5f) + ((end.X - foot.X) * .16f, 0), end], height * .03f, i % 3 == 0 ? Palette.Of("#7A5A2C") : Palette.Of("#D9B45E"), Pressure.Even, .3f);
        }

        // The red tie comes last and hides where the straws begin.
        brush.Band([knot + (-height * .035f, height * .02f), knot + (0, height * .03f), knot + (height * .035f, height * .02f)], height * .03f, Palette.Of("#A9432F"), 1);
    }

    /// <summary>Staves and two hoops, without a lid.</summary>
    public static void Barrel(this Brush brush, Spot foot, float high)
    {
        // Half the width at the belly. Several measures below, such as the depth of shadow and rim
        // and the width of the hoops, are fixed and do not grow with the barrel.
        var wide = high * .37f;
        brush.Wash(Shape.Oval(foot + (4, 0), wide * 2.3f, 13), Palette.Ink.Thin(.36f), 4, .3f, 0);
        var body = Shape.Soft(foot + (-wide * .8f, 0), foot + (-wide, -high * .5f), foot + (-wide * .8f, -high), foot + (wide * .8f, -high), foot + (wide, -high * .5f), foot + (wide * .8f, 0));
        brush.Fill(body, Wood);
        using (brush.Inside(body))
        {
            brush.Wash(Shape.Oval(foot + (wide, -high * .5f), wide * 1.2f, high * 1.2f), Palette.Ink.Thin(.4f), 6, .3f, 0);
            // The stave lines spread from .32 to .4 of wide per step at half height, so they
            // follow the bulge of the body.
            for (var stave = -2; stave <= 2; stave++)
                brush.Line([foot + (stave * wide * .32f, 0), foot + (stave * wide * .4f, -high * .5f), foot + (stave * wide * .32f, -high)], 1.6f, Palette.Ink.Thin(.6f), Pressure.Even);
            // The hoops dip by 3 in the middle to look round. They start beyond the body at 1.1 of
            // wide, and the clip trims them exactly at its sides.
            foreach (var up in new[] { .16f, .82f })
                brush.Line([foot + (-wide * 1.1f, -high * up), foot + (0, (-high * up) + 3), foot + (wide * 1.1f, -high * up)], 5.4f, Palette.Of("#5A6066"), Pressure.Even);
        }

        brush.Edge(body, 2.8f, Palette.Ink);
        // The dark oval covers the straight upper edge of the body, so it must come after it.
        var lid = Shape.Oval(foot + (0, -high), wide * 1.7f, 12);
        brush.Fill(lid, Wood.Darker(.5f));
        brush.Edge(lid, 2.2f, Palette.Ink);
    }

    /// <summary>Rings of straw on three legs; somebody has hit it once.</summary>
    public static void Target(this Brush brush, Spot foot, float height)
    {
        var middle = foot + (0, -height * .58f);
        var line = MathF.Max(1.6f, height * .02f);
        brush.Wash(Shape.Oval(foot + (height * .04f, 0), height * .8f, height * .12f), Palette.Ink.Thin(.36f), height * .03f, .3f, 0);
        // Each leg starts behind the straw at half its sideways distance and spreads to the full
        // one at the ground. The rings painted next hide the upper ends.
        foreach (var side in new[] { .06f, -.32f, .32f })
            brush.Band([middle + (side * height * .5f, 0), middle.Towards(foot + (side * height, 0), .5f), foot + (side * height, 0)], height * .05f, Wood.Darker(.15f), line);
        // From the largest to the smallest, since each full disc covers the middle of the one
        // before and leaves only a ring of it.
        foreach (var (size, colour) in new[] { (.8f, "#D9BE7E"), (.58f, "#F1E6CF"), (.36f, "#B0452C"), (.14f, "#F1E6CF") })
        {
            var ring = Shape.Oval(middle, size * height, size * height);
            brush.Fill(ring, Palette.Of(colour));
            brush.Edge(ring, size > .7f ? line * 1.4f : line * .7f, Palette.Ink);
        }

        // The shaft starts about .14 of height from the middle, in the red ring, which reaches
        // from .07 to .18, and ends just past the outer rim at .4.
        brush.Band([middle + (height * .12f, -height * .07f), middle + (height * .24f, -height * .13f), middle + (height * .36f, -height * .2f)], height * .022f, Wood, line * .6f);
    }

    /// <summary>They were going to be put back.</summary>
    public static void BookPile(this Brush brush, Spot foot, float width, int books)
    {
        string[] covers = ["#35607A", "#A93226", "#B8892F", "#4E7F6A", "#6B4C73", "#8A6242"];
        var line = MathF.Max(1.4f, width * .022f);
        var high = width * .2f;
        brush.Wash(Shape.Oval(foot + (width * .05f, 0), width * 1.2f, width * .16f), Palette.Ink.Thin(.36f), width * .03f, .3f, 0);
        for (var i = 0; i < books; i++)
        {
            // Each book stands on the one below: with a width of 100 the third reaches from 40 to
            // 60 above the foot. The small sideways sway keeps the pile untidy.
            var spine = foot + (brush.Sway(width * .08f), -i * high);
            var half = width * brush.Between(.4f, .5f);
            var book = Shape.Sharp(spine + (-half, 0), spine + (-half, -high), spine + (half, -high), spine + (half, 0));
            // The colours start again after the sixth book, so the count may be larger than the
            // list. With zero books only the shadow is drawn.
            brush.Fill(book, Palette.Of(covers[i % covers.Length]));
            foreach (var band in new[] { -.72f, .72f })
                brush.Line([spine + (half * band, -high), spine + (half * band, -high * .5f), spine + (half * band, 0)], line * 1.4f, Palette.Of("#E0C27A"), Pressure.Even);
            brush.Edge(book, line, Palette.Ink);
        }
    }
}
