/*
 * Works lists the signs, and Sign gives them all the same square and folder. Guarded and
 * thrown-back share Emblem; the others build their shape from strokes around Middle or on a ground
 * line low in the square. Layers count: glow or dust first, then strokes, then whatever must lie
 * on top.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Signs that stand over somebody for a moment, on a square of 150 units.</summary>
internal static class Signs
{
    /// <summary>
    /// Half of the 150 that Sign passes as width and height; the two must change together.
    /// </summary>
    private static readonly Spot Middle = (75, 75);

    public static IEnumerable<Work> Works =>
    [
        Sign("guarded", brush => Emblem(brush, "shield", Palette.Blue)),
        Sign("thrown-back", ThrownBack),
        Sign("weakened", Weakened),
        Sign("ground-struck", GroundStruck),
        Sign("skill-struck", SkillStruck),
        Sign("scatters", Scatters),
        Sign("landed", Landed),
        Sign("promoted", Promoted),
    ];

    private static Picture Sign(string name, Action<Brush> draw) => new($"effects/{name}.png", 150, 150, draw);

    private static void Emblem(Brush brush, string emblem, SKColor colour)
    {
        brush.Glow(Shape.Oval(Middle, 96, 96), Palette.Cream.Thin(.75f), 14);
        // The ring covers 5.9 of the 6.28 radians of a circle and so stays open by a small gap.
        brush.Dry(Strikes.Arc(Middle, 60, -2.6f, 3.3f), 9, colour, 0, .8f, Pressure.Taper, 1.2f);
        // The darker emblem is slightly larger and shifted right and down, so it shows as a shadow
        // around the coloured one.
        brush.Emblem(emblem, Middle + (1.5f, 2), 74, Palette.Ink.Thin(.6f));
        brush.Emblem(emblem, Middle, 72, colour);
    }

    private static void ThrownBack(Brush brush)
    {
        Emblem(brush, "round-shield", Palette.Gold);
        brush.Line([(96, 74), (126, 58), (132, 34), (112, 16), (84, 14)], 12, Palette.Red, Pressure.Tail, .3f);
        // The point at (66, 15) makes the arrow look left; its broad side covers the end of the
        // curved stroke at (84, 14).
        brush.Fill(Shape.Sharp((88, 2), (66, 15), (90, 29)), Palette.Red);
    }

    /// <summary>Strength that runs down and away.</summary>
    private static void Weakened(Brush brush)
    {
        brush.Glow(Shape.Oval((75, 62), 90, 60), Palette.Of("#CFC6D8").Thin(.7f), 16);
        for (var i = 0; i < 9; i++)
        {
            var x = 27 + i * 12;
            var length = brush.Between(46, 92);
            // The end is worked out once because the stroke and the drop under it must meet, and
            // another Sway could give another place. With lengths from 46 to 92 it lies between y
            // = 72 and 118.
            var end = new Spot(x + brush.Sway(4), 26 + length);
            brush.Line([(x, 26 + brush.Sway(8)), (x + brush.Sway(5), 26 + length * .6f), end], 8, Palette.Of("#5C4A72").Thin(.85f), Pressure.Tail, .3f);
            brush.Dot(end + (0, 3), 4.6f, 7, Palette.Of("#5C4A72"));
        }
    }

    private static void GroundStruck(Brush brush)
    {
        brush.Wash(Shape.Oval((75, 122), 130, 34), Palette.Of("#8A6E48").Thin(.7f), 7, .5f, 0);
        // Short outer spikes come first and the tallest, near the middle, last, so the tall ones
        // stand in front.
        foreach (var (x, high) in new[] { (22f, 44f), (128f, 48f), (42f, 70f), (110f, 74f), (60f, 92f), (92f, 86f), (76f, 112f) })
        {
            // Spikes lean away from x = 75, more towards the tip: at x = 22 the tip moves 53 * .3
            // = 15.9 to the left, at x = 76 hardly at all. The array is kept so that the three
            // strokes share one Sway.
            Spot[] spike = [(x, 126), (x + (x - 75) * .12f, 126 - high * .5f), (x + (x - 75) * .3f + brush.Sway(3), 126 - high)];
            brush.Line(spike, 27, Palette.Ink, Pressure.Nail, .35f);
            // The lighter strokes are narrower and moved down, which leaves ink around the tip.
            brush.Line([.. spike.Select(spot => spot + (-1, 4))], 20, Palette.Of("#B0966C"), Pressure.Nail, .35f);
            brush.Line([.. spike.Select(spot => spot + (4, 6))], 7, Palette.Of("#7A6242"), Pressure.Nail, .35f);
        }
    }

    private static void SkillStruck(Brush brush)
    {
        brush.Glow(Shape.Oval(Middle, 80, 80), Palette.Of("#FFE2A8").Thin(.9f), 16);
        for (var i = 0; i < 14; i++)
        {
            var angle = i * MathF.Tau / 14;
            // Long and short rays alternate; 70 stays inside the 75 from Middle to the edge. The
            // .05 added to the angle halfway out gives each ray a slight bend.
            var reach = i % 2 == 0 ? 70 : 46;
            brush.Line(
                [Spot.OnCircle(Middle, angle, 12), Spot.OnCircle(Middle, angle + .05f, reach * .55f), Spot.OnCircle(Middle, angle, reach)],
                13, Palette.Red, Pressure.Nail, .4f);
        }

        brush.Dot(Middle, 13, Palette.Cream);
    }

    private static void Scatters(Brush brush)
    {
        for (var i = 0; i < 5; i++)
            brush.Dry(
                Strikes.Arc((75, 118 - i * 21), 26 + i * 10, -.4f + i * .5f, 4.8f + i * .5f, .34f),
                10, (i % 2 == 0 ? Palette.Water : Palette.Cream).Thin(.95f), .05f, .85f, Pressure.Taper, 1.2f);
    }

    private static void Landed(Brush brush)
    {
        for (var i = 0; i < 9; i++)
        {
            // Angles run from pi to two pi, where the sine is negative or zero, so the puffs
            // follow the upper half of an oval: from (35, 112) over (75, 92) to (115, 112).
            var angle = MathF.PI * (1 + i / 8f);
            var at = new Spot(75, 112) + (MathF.Cos(angle) * 40, MathF.Sin(angle) * 20);
            brush.Wash(Shape.Oval(at, brush.Between(26, 42), brush.Between(20, 32)), Palette.Of("#D6C4A0").Thin(.9f), 4, .5f, .2f);
        }

        brush.Dry(Strikes.Arc((75, 118), 62, .1f, 6.1f, .28f), 8, Palette.Ink.Thin(.75f), .1f, .8f, Pressure.Taper, 1.2f);
    }

    private static void Promoted(Brush brush)
    {
        for (var i = 0; i < 16; i++)
        {
            var angle = i * MathF.Tau / 16;
            // Rays begin 38 from Middle to leave room for the seal, and end at 73 or 62 in turn.
            brush.Line(
                [Spot.OnCircle(Middle, angle, 38), Spot.OnCircle(Middle, angle, 54), Spot.OnCircle(Middle, angle, i % 2 == 0 ? 73 : 62)],
                8, Palette.Of("#E9C46A"), Pressure.Nail, .3f);
        }

        brush.Seal("laurels", Middle, 62, Palette.Red);
    }
}
