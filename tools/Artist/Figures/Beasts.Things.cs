/*
 * Paints the lifeless things among the beasts: a jar, two stones and two doors, one method for
 * each, all onto the Pelt they are given. The Bodies table names these methods, and from there the
 * same drawing serves the portrait, the figure on the field and the small one set down by Beast,
 * so a change shows in all three. Places are fixed points of the sheet, with the foot close to
 * Ground. Later strokes cover earlier ones, so the order of the calls is the order of depth.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <content>What stands in the way and strikes nobody.</content>
internal static partial class Beasts
{
    /// <summary>
    /// The belly is painted in clay, and the coat from the table comes onto it as the glaze, so
    /// another coat changes the glaze and leaves the clay.
    /// </summary>
    private static void WaterJar(Pelt pelt)
    {
        var clay = Palette.Of("#A9754F");
        foreach (var side in new[] { -1, 1 })
            pelt.Body(Pelt.Limb([(320 + (side * 96), 424), (320 + (side * 148), 380), (320 + (side * 128), 318), (320 + (side * 44), 314)], 12, 13, 13, 11), .2f, 6);

        // The handles must be there already: their lower ends, at x 224 and 416, lie within the
        // belly, which covers them.
        var belly = Shape.Soft((270, 648), (224, 570), (196, 480), (218, 398), (276, 350), (364, 350), (422, 398), (444, 480), (416, 570), (370, 648));
        pelt.Body(belly, clay);
        // Glaze and bands reach past the sides of the jar (the glaze goes from x 160 to 480, the
        // belly only from 196 to 444), so they need the belly as their limit.
        using (pelt.Brush.Inside(belly))
        {
            // The glaze has run down and stopped where it liked.
            var glaze = Shape.Soft((160, 320), (480, 320), (480, 540), (430, 566), (398, 534), (362, 588), (326, 548), (290, 572), (258, 534), (222, 562), (160, 536));
            pelt.Brush.Wash(glaze, pelt.Coat, 1.4f, .3f, .5f);
            pelt.Brush.Wash(Shape.Oval((430, 500), 130, 320), Palette.Ink.Thin(.34f), 26, .3f, 0);
            pelt.Gleam(belly);
            foreach (var (y, wide) in new[] { (438f, 7f), (466, 5) })
                pelt.Brush.Line([(196, y), (238, y + 12), (280, y), (322, y + 12), (364, y), (406, y + 12), (448, y)], wide, Palette.Cream.Thin(.85f), Pressure.Even, .2f);
        }

        // Drawn after the glaze so that no wash lies over the outline, and before the neck, which
        // covers it at the top.
        pelt.Brush.Contour(belly, 7.5f, Palette.Ink);
        pelt.Body(Shape.Soft((272, 362), (290, 330), (282, 298), (358, 298), (350, 330), (368, 362)), .12f, 6.5f);
        pelt.Body(Shape.Oval((320, 294), 116, 30), .1f, 6);
        pelt.Brush.Dot((320, 293), 42, 7, Palette.Of("#27363B"));
    }

    private static void StandingStone(Pelt pelt)
    {
        pelt.Whole(Shape.Soft((226, 648), (220, 560), (238, 430), (262, 330), (296, 274), (334, 262), (368, 292), (384, 390), (408, 520), (420, 648)));
        pelt.Fold(7, (372, 300), (352, 336), (360, 380), (346, 410));
        pelt.Fold(6, (398, 470), (366, 490), (350, 530));
        pelt.Fold(6, (234, 500), (262, 520), (268, 560), (290, 580));
        var moss = Palette.Of("#74844A");
        // Each patch is .42 as high as it is wide, so 62 gives about 26. Three lie along the foot
        // and two higher up.
        foreach (var (at, size) in new (Spot, float)[] { ((252, 634), 62), ((306, 642), 46), ((392, 636), 56), ((254, 446), 26), ((372, 412), 22) })
            pelt.Brush.Wash(Shape.Oval(at, size, size * .42f), moss, 2.5f, .6f, .3f);

        // Somebody once gave it a lamp, so that it would feel at home.
        var sign = Palette.Ink.Thin(.75f);
        // The first corner is named again at the end to close the box. The roof stands over it,
        // and the flame at x 322 is in its middle.
        pelt.Brush.Line([(300, 470), (300, 520), (344, 520), (344, 470), (300, 470)], 6, sign, Pressure.Even, .3f);
        pelt.Brush.Line([(296, 468), (322, 446), (348, 468)], 6, sign, Pressure.Even, .3f);
        pelt.Brush.Dot((322, 498), 6, 11, Palette.Of("#D9A441"));
    }

    private static void WoodenDoor(Pelt pelt)
    {
        var iron = Palette.Of("#45464A");
        // Frame and leaf are two arches about one centre: 262 + 136 - 20 and 290 + 108 - 20 are
        // both 378. That keeps the stone 28 wide all round, so half-width and top must change
        // together.
        pelt.Body(Arch(136, 262), Palette.Of("#A39B8C"));
        // The joints run from the outer edge of the stone to the leaf, and have to move when
        // either arch does.
        foreach (var (from, to) in new (Spot, Spot)[] { ((186, 560), (212, 556)), ((186, 470), (212, 466)), ((428, 520), (454, 524)), ((428, 430), (454, 434)), ((240, 292), (254, 312)), ((320, 246), (320, 270)), ((400, 292), (386, 312)) })
            pelt.Fold(6, from, from.Towards(to, .5f), to);

        var leaf = Arch(108, 290);
        pelt.Body(leaf);
        // The planks start at 270, which only the crown of the leaf reaches, and the iron bands
        // stick out at both sides; the leaf cuts them off.
        using (pelt.Brush.Inside(leaf))
        {
            foreach (var x in new[] { 256f, 298, 342, 384 })
                pelt.Brush.Line([(x, 270), (x + 2, 460), (x, 652)], 6, Palette.Ink.Thin(.85f), Pressure.Even, .35f);

            foreach (var y in new[] { 400f, 570 })
            {
                pelt.Brush.Band([(204, y), (320, y + 2), (436, y)], 26, iron, 4);
                foreach (var x in new[] { 234f, 277, 320, 363, 406 })
                    pelt.Brush.Dot((x, y + 1), 5, Palette.Of("#B9B6AE"));
            }
        }

        pelt.Brush.Edge(Shape.Oval((390, 488), 36, 42), 7, Palette.Ink);
        pelt.Brush.Dot((390, 466), 8, iron);
    }

    private static void IronDoor(Pelt pelt)
    {
        var door = Shape.Sharp((206, 268), (434, 268), (434, 650), (206, 650));
        pelt.Body(door);
        // The gap between the panels, from 424 to 500, is kept for the lock, whose middle is at
        // 462.
        foreach (var (top, bottom) in new[] { (304f, 424f), (500, 618) })
        {
            var panel = Shape.Sharp((244, top), (396, top), (396, bottom), (244, bottom));
            pelt.Body(panel, .16f, 5);
            pelt.Brush.Line([(250, bottom - 8), (250, top + 7), (388, top + 7)], 4, Palette.Cream.Thin(.5f), Pressure.Even, .2f);
        }

        foreach (var x in new[] { 224f, 416 })
        {
            // Gives eight rivets to a side, at 288, 336 and so on to 624; the next, at 672, would
            // be below the door.
            for (var y = 288f; y < 650; y += 48)
            {
                pelt.Brush.Dot((x, y), 7, Palette.Ink);
                // Up and to the left of the dark dot and painted after it, as light on the same
                // side as on the panels.
                pelt.Brush.Dot((x - 1, y - 2), 4, pelt.Coat.Lighter(.45f));
            }
        }

        pelt.Body(Shape.Oval((320, 462), 62, 58), Palette.Of("#B08A45"), 6);
        pelt.Brush.Dot((320, 455), 8, Palette.Ink);
        pelt.Brush.Line([(320, 458), (320, 478)], 8, Palette.Ink, Pressure.Even, .1f);
    }

    private static void BreathStone(Pelt pelt)
    {
        // What it has just breathed out.
        foreach (var (x, high, wide) in new[] { (278f, 130f, 9f), (330, 176, 12), (376, 120, 8) })
            pelt.Brush.Line([(x, 420), (x + 26, 420 - (high * .35f)), (x - 14, 420 - (high * .7f)), (x + 16, 420 - high)], wide, Palette.Cream.Thin(.85f), Pressure.Taper, .2f);

        pelt.Whole(Shape.Soft((220, 636), (176, 560), (190, 460), (252, 396), (330, 382), (408, 404), (462, 474), (466, 566), (420, 638), (320, 652)));
        var breath = Palette.Of("#DDF0E6");
        // Branches begin on a point of another crack, such as (336, 486) or (314, 540), so they
        // stay joined only if both are moved. The wide ink goes first and the narrow light over
        // it, which leaves a dark rim.
        foreach (var crack in new Spot[][]
            {
                [(322, 386), (306, 440), (336, 486), (314, 540)],
                [(336, 486), (392, 500), (426, 474), (458, 484)],
                [(314, 540), (262, 552), (236, 528), (182, 540)],
                [(314, 540), (346, 590), (334, 646)],
            })
        {
            pelt.Brush.Line(crack, 15, Palette.Ink, Pressure.Taper, .3f);
            pelt.Brush.Line(crack, 7, breath, Pressure.Taper, .3f);
        }
    }

    /// <summary>The outline of a gate: so far to either side of the middle, and round above.</summary>
    private static Shape Arch(float half, float top)
    {
        // Sixteen pieces need seventeen points, and the two feet make nineteen.
        const int Pieces = 16;
        var corners = new Spot[Pieces + 3];
        for (var i = 0; i <= Pieces; i++)
        {
            // Runs from half a turn down to zero, so the points go from left to right. With half
            // 108 and top 290 they start at (212, 378), pass the crown at (320, 270) and end at
            // (428, 378). Without the cast the division would be one of whole numbers.
            var angle = MathF.PI * (1 - (i / (float)Pieces));
            corners[i + 1] = (320 + (half * MathF.Cos(angle)), top + half - (half * MathF.Sin(angle)) - 20);
        }

        // The feet take the first and the last place, which the loop left free, so the corners
        // stay in order round the outline.
        corners[0] = (320 - half, 650);
        corners[^1] = (320 + half, 650);
        return Shape.Sharp(corners);
    }
}
