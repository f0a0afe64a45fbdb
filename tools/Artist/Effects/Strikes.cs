/*
 * Works lists one picture for each style of blow, and Strike gives them all the same square and
 * file prefix. The methods mostly lay a broad stroke first and a narrower one in another colour
 * along the same points, so the first shows as a rim. Arc supplies the curved strokes here and
 * also serves Field, Signs and SnuffedCourt, so a change to it alters those pictures too.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The mark of a blow across whoever it struck, on a square of 170 units. The blow comes from the left.</summary>
internal static class Strikes
{
    /// <summary>
    /// Slightly see-through. Inside this class the bare name Cream means this one; Claw, Bite and
    /// Lash ask for the full Palette.Cream.
    /// </summary>
    private static readonly SKColor Cream = Palette.Cream.Thin(.96f);
    private static readonly Spot Middle = (85, 85);

    public static IEnumerable<Work> Works =>
    [
        Strike("palm", Palm),
        Strike("sabre", Sabre),
        Strike("maul", Maul),
        Strike("chain", Chain),
        Strike("fan", Fan),
        Strike("lance", Lance),
        Strike("bow", Bow),
        Strike("dart", Dart),
        Strike("claw", Claw),
        Strike("bite", Bite),
        Strike("lash", Lash),
        Strike("spark", Sparks),
    ];

    /// <summary>Part of a circle, seen a little from the side.</summary>
    public static Spot[] Arc(Spot middle, float radius, float from, float to, float flat = 1)
    {
        // Twelve steps give thirteen points, both ends included. Angles are in radians, and as y
        // grows downwards, rising angles turn clockwise. A full turn from 0 to MathF.Tau steps by
        // 30 degrees and ends where it began.
        const int Steps = 12;
        var arc = new Spot[Steps + 1];
        for (var i = 0; i <= Steps; i++)
        {
            var angle = from + (to - from) * i / Steps;
            // Only the height is multiplied by flat: a radius of 100 with .34 gives 100 to each
            // side but 34 up and down.
            arc[i] = middle + (MathF.Cos(angle) * radius, MathF.Sin(angle) * radius * flat);
        }

        return arc;
    }

    /// <summary>
    /// The prefix keeps the strike called "spark" apart from the scrap of that name in Particles.
    /// </summary>
    private static Picture Strike(string style, Action<Brush> draw) => new($"effects/strike-{style}.png", 170, 170, draw);

    /// <summary>Rings of air that leave an open hand.</summary>
    private static void Palm(Brush brush)
    {
        brush.Glow(Shape.Oval(Middle, 84, 84), Cream.Thin(.55f), 16);
        brush.Dry(Arc(Middle, 66, -2.2f, 3.6f, .9f), 13, Cream, .1f, .9f, Pressure.Taper, 1.2f);
        // The gap of this ring lies to the right and that of the outer ring at the upper left, so
        // the two openings do not line up.
        brush.Dry(Arc(Middle, 46, .4f, 5.9f, .9f), 9, Palette.Blue.Thin(.85f), .1f, .9f, Pressure.Taper, 1.2f);
        brush.Emblem("halt", Middle, 58, Palette.Ink.Thin(.8f));
        // The pale hand is smaller and moved up and left, which leaves most of the dark one
        // showing at the lower right.
        brush.Emblem("halt", Middle + (-1.5f, -1.5f), 54, Cream);
    }

    private static void Sabre(Brush brush)
    {
        Spot[] cut = [(12, 132), (60, 96), (112, 58), (164, 20)];
        // The sine lifts the middle of the cut more than its ends: about 3 at x = 12, 12.5 at x =
        // 60 and 1.5 at x = 164. The red stroke below uses the same bow, moved by (4, 3).
        brush.Dry([.. cut.Select(spot => spot + (0, -14 * MathF.Sin(spot.X / 54)))], 30, Cream, 0, .9f, Pressure.Taper, 1.2f);
        brush.Dry([.. cut.Select(spot => spot + (4, 3 - 14 * MathF.Sin(spot.X / 54)))], 11, Palette.Red, 0, .85f, Pressure.Taper, 1.2f);
        for (var i = 0; i < 9; i++)
            brush.Dot((brush.Between(70, 160), brush.Between(36, 110)), brush.Between(1.2f, 3.4f), Palette.Red.Thin(.9f));
    }

    /// <summary>The blow goes on into the ground and out again all around.</summary>
    private static void Maul(Brush brush)
    {
        brush.Wash(Shape.Oval((85, 128), 150, 46), Palette.Of("#B9A27A").Thin(.7f), 9, .6f, 0);
        for (var i = 0; i < 13; i++)
        {
            // From 1.04 to 1.96 of pi, so the cracks fan over the upper half and stop just short
            // of level.
            var angle = MathF.PI * (1.04f + .92f * i / 12);
            var from = new Spot(85, 124) + (MathF.Cos(angle) * 24, MathF.Sin(angle) * 16);
            // The two Between calls are separate, so a crack's end strays a little from its angle
            // as well as varying in length.
            var to = new Spot(85, 124) + (MathF.Cos(angle) * brush.Between(56, 80), MathF.Sin(angle) * brush.Between(56, 96));
            brush.Line([from, from.Towards(to, .5f) + (brush.Sway(5), 0), to], 11, Palette.Ink.Thin(.85f), Pressure.Nail, .5f);
            // The gold stops at .8 of the way, so the ink keeps the tip to itself.
            brush.Line([from, from.Towards(to, .4f) + (brush.Sway(3), 0), from.Towards(to, .8f)], 6, Palette.Of("#E9C46A"), Pressure.Nail, .5f);
        }

        brush.Dry(Arc((85, 128), 70, .1f, 6.1f, .3f), 9, Cream, .1f, .8f, Pressure.Taper, 1.2f);
    }

    private static void Chain(Brush brush)
    {
        brush.Dry(Arc(Middle, 62, -3.4f, 1.9f, .62f), 20, Cream, .05f, .9f, Pressure.Taper, 1.2f);
        var way = Curve.Open(Arc(Middle, 58, -3.2f, 1.9f, .62f));
        // Every eighth point of the curve carries a link, so this step sets how close the links
        // sit.
        for (var i = 0; i < way.Length; i += 8)
        {
            var direction = Curve.Direction(way, i);
            // Atan2 gives radians and Moved takes degrees. The using ends with each pass, so one
            // link's turn does not add to the next.
            using var turned = brush.Moved(way[i].X, way[i].Y, 1, MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI);
            // Links alternate between heights of 10 and 3, as i / 8 is even or odd: a chain seen
            // flat, then edge on.
            brush.Edge(Shape.Oval((0, 0), 17, i / 8 % 2 == 0 ? 10 : 3), 4, Palette.Ink);
        }
    }

    private static void Fan(Brush brush)
    {
        brush.Dry(Arc((70, 96), 68, -2.3f, .5f), 24, Cream, .05f, .9f, Pressure.Taper, 1.2f);
        brush.Dry(Arc((74, 94), 58, -2.1f, .4f), 8, Palette.Jade, .05f, .9f, Pressure.Taper, 1.2f);
        // The petals' angles run from -2.2 to .5, along the sweep of the cream stroke; i % 3 makes
        // four of the eleven paler.
        for (var i = 0; i < 11; i++)
            Particles.Petal(
                brush, Spot.OnCircle((72, 96), -2.2f + i * .27f, brush.Between(44, 84)), brush.Between(8, 14), brush.Between(0, 360),
                Palette.Of(i % 3 == 0 ? "#F0B9AE" : "#E58C7E"));
    }

    private static void Lance(Brush brush)
    {
        brush.Dry([(2, 92), (70, 86), (168, 78)], 17, Cream, 0, .75f, Pressure.Tail, 1.2f);
        brush.Line([(6, 92), (80, 86), (166, 78)], 5, Palette.Azurite, Pressure.Tail, .2f);
        // All four angles have a positive cosine, so the splinters fly on to the right, the way
        // the blow goes.
        foreach (var angle in new[] { -1.1f, -.5f, .45f, 1 })
            brush.Line([Spot.OnCircle((112, 83), angle, 8), Spot.OnCircle((112, 83), angle, 22), Spot.OnCircle((112, 83), angle, 44)], 6, Cream, Pressure.Nail, .4f);
    }

    private static void Bow(Brush brush)
    {
        // Three strokes start at different heights and meet at (132, 86); the middle one is the
        // widest. The red burst is drawn around nearly the same point, so move both together.
        foreach (var (top, width) in new[] { (66f, 5f), (84f, 9f), (103f, 5f) })
            brush.Dry([(4, top - 6), (66, top - 2), (132, 86)], width, Cream, .05f, .85f, Pressure.Tail, 1.1f);
        for (var i = 0; i < 9; i++)
        {
            var angle = i * MathF.Tau / 9 + .2f;
            brush.Line(
                [Spot.OnCircle((134, 86), angle, 7), Spot.OnCircle((134, 86), angle, 15), Spot.OnCircle((134, 86), angle, brush.Between(22, 32))],
                5, Palette.Red, Pressure.Nail, .4f);
        }
    }

    private static void Dart(Brush brush)
    {
        // The type is written out so that the number pairs become Spots, which Towards needs.
        foreach (var (from, to) in new (Spot, Spot)[] { ((30, 44), (122, 92)), ((34, 118), (134, 74)), ((66, 26), (104, 138)) })
        {
            brush.Dry([from, from.Towards(to, .5f) + (3, -3), to], 10, Cream, 0, .8f, Pressure.Taper, 1.1f);
            brush.Line([from, from.Towards(to, .5f) + (3, -3), to], 3, Palette.Red, Pressure.Taper);
        }
    }

    private static void Claw(Brush brush)
    {
        for (var i = 0; i < 4; i++)
        {
            // Cuts stand 27 apart, and each starts 4 lower and ends 5 higher than the one before,
            // so their height shrinks from 116 to 89.
            Spot[] cut = [(44 + i * 27, 22 + i * 4), (34 + i * 27, 76), (8 + i * 27, 138 - i * 5)];
            brush.Line(cut, 15, Palette.Cream, Pressure.Taper, .4f);
            brush.Line(cut, 7, Palette.Red, Pressure.Taper, .4f);
        }
    }

    private static void Bite(Brush brush)
    {
        for (var i = 0; i < 7; i++)
        {
            var x = 28 + i * 19;
            // The bow is 12 at the outer teeth and 0 at the middle one, and moves the gums, not
            // the tips. Tips stay at 68 and 102, so the middle teeth are 40 long and the outer
            // ones 28.
            var bow = MathF.Abs(i - 3) * 4;
            foreach (var (gum, tip) in new[] { (28 + bow, 68f), (142 - bow, 102f) })
            {
                brush.Line([(x, gum), (x, (gum + tip) / 2), (x, tip)], 23, Palette.Ink, Pressure.Nail, .2f);
                brush.Line(
                    [(x, gum + MathF.Sign(tip - gum) * 2), (x, (gum + tip) / 2), (x, tip - MathF.Sign(tip - gum) * 4)],
                    17, Palette.Cream, Pressure.Nail, .2f);
            }
        }
    }

    private static void Lash(Brush brush)
    {
        // One set of points for both strokes keeps the ink in the middle of the cream.
        Spot[] whip = [(6, 120), (44, 60), (92, 112), (124, 40), (164, 66)];
        brush.Line(whip, 17, Palette.Cream, Pressure.Nail, .3f);
        brush.Line(whip, 8, Palette.Ink, Pressure.Nail, .3f);
    }

    private static void Sparks(Brush brush)
    {
        brush.Glow(Shape.Oval(Middle, 90, 90), Palette.Of("#FFD98A").Thin(.9f), 18);
        for (var i = 0; i < 18; i++)
        {
            var angle = brush.Chance() * MathF.Tau;
            // Kept because all three points build on it. The farthest end is 34 + 44 = 78 from
            // Middle, inside the 85 to the edge.
            var from = brush.Between(8, 34);
            brush.Line(
                [Spot.OnCircle(Middle, angle, from), Spot.OnCircle(Middle, angle + .08f, from + 14), Spot.OnCircle(Middle, angle, from + brush.Between(22, 44))],
                8, Palette.Of(i % 3 == 0 ? "#C9502E" : "#F2B441"), Pressure.Nail, .4f);
        }
    }
}
