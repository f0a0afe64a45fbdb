/*
 * Draws eight small scenes in ink and thin colour, each written to stills/ under its id. Works
 * pairs an id with a method, and Drawing gives all of them the same canvas. The scenes are built
 * from three helpers: Ground washes a patch to stand on, Thing paints a solid object with its
 * outline, and Ink draws bare lines. What is painted later covers what came before, so the order
 * of calls within a scene decides what stands in front.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Small ink drawings for pages on which nothing stands yet: a cold kettle, an empty chair.</summary>
internal static class StillLifes
{
    /// <summary>
    /// The scenes use literal points on this 240 by 180 canvas, so a new size would not scale them.
    /// </summary>
    private const float Width = 240;
    private const float Height = 180;

    /// <summary>
    /// Thing thins these to .6 over a pale ground, so they look lighter in the picture than here.
    /// </summary>
    private static readonly SKColor Clay = Palette.Of("#B9987A");
    private static readonly SKColor Wood = Palette.Of("#C9A676");
    private static readonly SKColor Straw = Palette.Of("#DCC488");
    private static readonly SKColor Paper = Palette.Of("#F3EAD2");

    public static IEnumerable<Work> Works =>
    [
        Drawing("kettle", Kettle),
        Drawing("chair", Chair),
        Drawing("horse", Horse),
        Drawing("frame", Frame),
        Drawing("pegs", Pegs),
        Drawing("sandals", Sandals),
        Drawing("hat", Hat),
        Drawing("lamp", Lamp),
    ];

    /// <summary>
    /// The id is only the file name: "kettle" gives stills/kettle.png.
    /// </summary>
    private static Picture Drawing(string id, Action<Brush> draw) => new($"stills/{id}.png", Width, Height, draw);

    private static void Kettle(Brush brush)
    {
        Ground(brush, (120, 152), 150);
        // The spout comes before the body, whose solid fill then hides the end where they join.
        // The lid and its knob follow in the same way.
        Thing(brush, Shape.Soft((172, 112), (198, 92), (214, 70), (222, 76), (206, 108), (178, 130)), Clay);
        Thing(brush, Shape.Soft((56, 112), (68, 84), (118, 72), (168, 84), (182, 112), (166, 148), (120, 156), (72, 148)), Clay);
        Thing(brush, Shape.Soft((88, 80), (118, 66), (148, 80), (118, 86)), Clay);
        Thing(brush, Shape.Oval((118, 62), 16, 13), Wood);
        // The handle is bare line and is drawn over the body, where its ends rest.
        Ink(brush, 4.4f, (70, 90), (74, 44), (118, 22), (162, 44), (168, 90));
        Ink(brush, 2, (78, 122), (92, 138), (112, 144));

        // A spider has had time.
        Ink(brush, 1.1f, (162, 44), (190, 52), (214, 70));
        // These two cross the thread from the handle at (162, 44) to the spout at (214, 70), which
        // makes it a web.
        Ink(brush, 1.1f, (168, 66), (186, 66), (204, 80));
        Ink(brush, 1.1f, (184, 48), (186, 62), (182, 76));
    }

    private static void Chair(Brush brush)
    {
        Ground(brush, (122, 158), 130);
        // Legs first, so that the seat covers their tops. Each pair is a top and a foot; the point
        // halfway gives the line its third point.
        foreach (var (top, foot) in (ReadOnlySpan<(Spot, Spot)>)[((88, 100), (80, 160)), ((152, 106), (158, 164)), ((104, 92), (102, 146)), ((160, 96), (168, 148))])
            Ink(brush, 5, top, top.Towards(foot, .5f), foot);

        Thing(brush, Shape.Sharp((78, 100), (100, 86), (170, 92), (156, 108)), Wood);
        // The posts of the back start on the seat and so must follow it; the top rail then hides
        // their upper ends.
        Ink(brush, 5, (100, 88), (97, 54), (92, 20));
        Ink(brush, 5, (168, 92), (169, 58), (168, 24));
        Thing(brush, Shape.Soft((90, 24), (130, 16), (170, 26), (170, 40), (130, 33), (93, 40)), Wood);
        Ink(brush, 2.4f, (116, 38), (119, 62), (122, 88));
        Ink(brush, 2.4f, (142, 38), (144, 62), (146, 90));
    }

    private static void Horse(Brush brush)
    {
        Ground(brush, (120, 158), 150);
        // The legs end at 146, within the board that spans 144 to 152, and start within the body.
        // Both are painted later and hide the ends.
        foreach (var (hip, foot) in (ReadOnlySpan<(Spot, Spot)>)[((80, 108), (74, 146)), ((98, 112), (100, 146)), ((146, 112), (146, 146)), ((162, 104), (172, 146))])
            Ink(brush, 7, hip, hip.Towards(foot, .5f), foot);

        Thing(brush, Shape.Soft((68, 84), (96, 80), (138, 84), (160, 58), (172, 34), (188, 30), (212, 52), (204, 64), (184, 62), (174, 92), (164, 116), (116, 118), (76, 114)), Wood);
        Thing(brush, Shape.Sharp((52, 144), (192, 144), (192, 152), (52, 152)), Clay);
        // Wheels come after the board, as they stand in front of it: a middle of 156 and a height
        // of 22 make them reach from 145 to 167.
        Thing(brush, Shape.Oval((74, 156), 22, 22), Wood);
        Thing(brush, Shape.Oval((170, 156), 22, 22), Wood);
        // Tail and mane are lines on top of the finished body, and so is the eye.
        Ink(brush, 4, (70, 88), (50, 96), (44, 120));
        Ink(brush, 3.4f, (170, 36), (156, 56), (146, 78));
        brush.Dot((190, 46), 2.4f, Palette.Ink);
    }

    private static void Frame(Brush brush)
    {
        // The cord ends at 52, a little below the frame's upper edge, so the wood painted next
        // covers both ends and it seems to hang from behind.
        Ink(brush, 1.8f, (76, 52), (98, 32), (120, 14), (142, 32), (164, 52));
        brush.Dot((120, 13), 3.4f, Palette.Ink);
        Thing(brush, Shape.Sharp((58, 50), (182, 52), (180, 168), (60, 166)), Wood);
        // The paper lies on the wood and leaves about 14 of it showing on each side as the frame.
        Thing(brush, Shape.Sharp((72, 64), (168, 65), (167, 154), (73, 153)), Paper);
        Ink(brush, 1.4f, (84, 140), (104, 132), (122, 136));
    }

    private static void Pegs(Brush brush)
    {
        Thing(brush, Shape.Sharp((26, 50), (214, 46), (215, 72), (26, 76)), Wood);
        // Each peg is placed by its x alone. For 62 the line goes from (62, 62) through (63, 80)
        // to (72, 90), and the knob sits at (73, 91).
        foreach (var x in (ReadOnlySpan<float>)[62, 120, 178])
        {
            Ink(brush, 6, (x, 62), (x + 1, 80), (x + 10, 90));
            brush.Dot((x + 11, 91), 5, Palette.Ink);
        }

        // What is left of the last thing that hung here.
        Ink(brush, 2.2f, (130, 94), (126, 118), (134, 138), (126, 160));
    }

    private static void Sandals(Brush brush)
    {
        Ground(brush, (120, 140), 170);
        // One sandal is described around a middle point and drawn twice. For (74, 108) the sole
        // starts at (48, 138), and both straps meet at (73, 76), since they share the offset (-1,
        // -32).
        foreach (var at in (ReadOnlySpan<Spot>)[(74, 108), (154, 116)])
        {
            Thing(brush, Shape.Soft(at + (-26, 30), at + (-28, -10), at + (-14, -50), at + (14, -48), at + (24, -8), at + (18, 32)), Straw);
            Ink(brush, 5, at + (-24, 2), at + (-8, -14), at + (-1, -32));
            Ink(brush, 5, at + (21, 4), at + (10, -14), at + (-1, -32));
            Ink(brush, 1.4f, at + (-14, 22), at + (0, 25), at + (12, 22));
        }
    }

    /// <summary>Upside down on a stool, with lots in it.</summary>
    private static void Hat(Brush brush)
    {
        Ground(brush, (120, 154), 140);
        // The stool's legs come first and its seat last, with the hat between them, so the hat's
        // tip sinks behind the seat.
        foreach (var (hip, foot) in (ReadOnlySpan<(Spot, Spot)>)[((84, 122), (70, 160)), ((156, 122), (170, 160)), ((120, 128), (121, 164))])
            Ink(brush, 6, hip, hip.Towards(foot, .5f), foot);

        var weave = Palette.Of("#C99B4E");
        // The hollow of the hat is painted before the slips and the cone after them. The cone thus
        // hides the slips' lower ends, and they seem to stand in it.
        var inside = Shape.Soft((24, 62), (70, 50), (120, 47), (170, 50), (216, 62), (170, 74), (120, 78), (70, 74));
        brush.Fill(inside, Palette.Of("#7A5A2C"));
        brush.Contour(inside, 3, Palette.Ink);
        Slip((84, 64), (102, 16), (118, 22), (104, 74));
        Slip((128, 72), (132, 8), (150, 10), (150, 74));
        Slip((160, 70), (178, 26), (192, 32), (178, 70));

        var cone = Shape.Soft((22, 62), (70, 75), (120, 79), (170, 75), (218, 62), (184, 100), (146, 130), (120, 140), (94, 130), (56, 100));
        brush.Fill(cone, weave);
        // Shade, light and weave are clipped to the cone, because the ovals and some of the lines
        // reach past its edge.
        using (brush.Inside(cone))
        {
            brush.Wash(Shape.Oval((186, 110), 110, 120), Palette.Of("#5E4220").Thin(.6f), 10, .4f, 0);
            brush.Wash(Shape.Oval((74, 84), 60, 34), Palette.Of("#F1D79A").Thin(.6f), 8, .4f, 0);
            // Nine ribs fan out from the tip. Rib 0 starts at (120, 80) and rib 4 at (216, 64):
            // the square lowers the middle ones, so the starts follow the curve of the rim. At the
            // foot they close up to 108 to 132.
            for (var rib = -4; rib <= 4; rib++)
                Ink(brush, 1.3f, (120 + (rib * 24), 64 + (16 - (rib * rib))), (120 + (rib * 15), 104), (120 + (rib * 3), 140));
            // Rings narrow as they go down: the first runs from 38 to 202 and sags to 93, the
            // third from 74 to 166 and sags to 123.
            for (var ring = 1; ring <= 3; ring++)
                Ink(brush, 1.3f, (20 + (ring * 18), 60 + (ring * 15)), (120, 78 + (ring * 15)), (220 - (ring * 18), 60 + (ring * 15)));
        }

        // Outside the clip and after the weave, so the outline keeps its full width and covers the
        // ends of the lines.
        brush.Contour(cone, 3.6f, Palette.Ink);
        Thing(brush, Shape.Soft((66, 122), (90, 130), (120, 133), (150, 130), (174, 122), (172, 134), (120, 146), (68, 134)), Wood);

        // Needs four corners in the order lower left, upper left, upper right, lower right,
        // because the mark is set along the line from the second to the fourth. For the first slip
        // that is about (105.7, 36.3).
        void Slip(params ReadOnlySpan<Spot> corners)
        {
            var slip = Shape.Sharp(corners);
            brush.Fill(slip, Palette.Of("#F5ECD8"));
            brush.Contour(slip, 2.6f, Palette.Ink);
            brush.Dot(corners[1].Towards(corners[3], .35f) + (3, 0), 4.5f, Palette.Red);
        }
    }

    /// <summary>The one that a stranger carries into the valley, with a dent in it.</summary>
    private static void Lamp(Brush brush)
    {
        Ink(brush, 4.4f, (92, 66), (84, 30), (120, 8), (156, 30), (148, 66));
        var glass = Shape.Soft((98, 136), (84, 106), (96, 76), (120, 68), (144, 76), (156, 106), (142, 136), (120, 142));
        brush.Fill(glass, Palette.Of("#F3C877"));
        // A wide warm light first, then a small and nearly white flame on top of it; the other way
        // round the flame would be dulled.
        brush.Shine(Shape.Oval((120, 110), 44, 56), Palette.Of("#FFE9B0"), 6);
        brush.Shine(Shape.Soft((120, 80), (132, 108), (126, 126), (114, 126), (108, 108)), Palette.Of("#FFFDF0"), 1.5f);
        brush.Contour(glass, 3, Palette.Ink);
        // Cap and foot follow the glass and cover its ends: the cap reaches down to 82 over glass
        // that starts at 68, the foot begins at 134 over glass that ends at 142.
        Brass(Shape.Soft((84, 76), (100, 58), (112, 46), (128, 46), (140, 58), (156, 76), (120, 82)));
        Brass(Shape.Soft((82, 166), (92, 152), (88, 134), (120, 140), (152, 134), (158, 166), (120, 172)));
        Ink(brush, 2, (90, 154), (120, 160), (154, 154));

        void Brass(Shape shape)
        {
            brush.Fill(shape, Palette.Of("#A67C3A"));
            // One oval, from 125 to 175 across and 40 to 180 down, serves both pieces. The clip
            // leaves only the part on the piece being drawn, so both are dark on their right side.
            using (brush.Inside(shape))
                brush.Wash(Shape.Oval((150, 110), 50, 140), Palette.Of("#4E3A22").Thin(.7f), 8, .4f, 0);

            brush.Contour(shape, 3.6f, Palette.Ink);
        }
    }

    /// <summary>
    /// Always 26 high, so only place and width vary. Call it first, as it would otherwise tint the
    /// feet of what stands on it.
    /// </summary>
    private static void Ground(Brush brush, Spot middle, float wide) =>
        brush.Wash(Shape.Oval(middle, wide, 26), Palette.Of("#C7B291").Thin(.5f), 8, .4f, 0);

    /// <summary>The colour stays thin and does not quite reach the line.</summary>
    private static void Thing(Brush brush, Shape shape, SKColor colour)
    {
        // This solid ground hides whatever lies behind; the wash alone is thin and would let it
        // show through. The outline comes last so that colour cannot cover it.
        brush.Fill(shape, Palette.Of("#F5ECD8"));
        brush.Wash(shape, colour.Thin(.6f), 4, .4f, .3f);
        brush.Contour(shape, 3.6f, Palette.Ink);
    }

    /// <summary>
    /// Gives no fill, so use it for cords, legs and threads, and Thing for what must cover
    /// something.
    /// </summary>
    private static void Ink(Brush brush, float width, params ReadOnlySpan<Spot> through) =>
        brush.Line(through, width, Palette.Ink, Pressure.Nail, .3f);
}
