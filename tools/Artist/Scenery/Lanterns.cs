/*
 * Draws lamps and flags as extension methods on Brush, each painted from back to front, so the
 * order of the calls decides what covers what. Measures are mostly fractions of one size or height
 * argument, and up is negative Y. LanternCord hangs a row of PaperLantern calls on a curve, while
 * StoneLamp and Flag stand on a foot point. In the lamps, glow drives both the light thrown around
 * and the shine on the lit surface, and at zero or below the thrown light is skipped.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Lamps, flags and other things that people put up so that a place looks like theirs.</summary>
internal static class Lanterns
{
    private static readonly SKColor Light = Palette.Of("#FFC766");

    /// <summary>A round paper lantern. The spot is where its cord ends.</summary>
    public static void PaperLantern(this Brush brush, Spot top, float size, SKColor paper, float glow)
    {
        // The paper is .92 of size high, so its upper edge lies .62 - .46 = .16 of size below the
        // spot.
        var middle = top + (0, size * .62f);
        // The light goes down before the paper, which then covers its centre.
        if (glow > 0)
            brush.Lamplight(middle, size * 3.2f, Light.Thin(glow * .6f));
        var body = Shape.Oval(middle, size, size * .92f);
        brush.Fill(body, paper);
        brush.Shine(body, paper.Mix(Palette.Of("#FFE2A0"), .45f).Thin(glow));
        using (brush.Inside(body))
        {
            // The shade is an oval pushed to the right; the clip cuts it to the paper, leaving the
            // left side bright.
            brush.Wash(Shape.Oval(middle + (size * .3f, size * .1f), size * .6f, size), paper.Darker(.45f).Thin(.5f), size * .08f, .2f, 0);
            // Five ribs, at -2 to 2. The outer ones stand .34 of size from the middle at their
            // ends and .46 halfway down, so they bow outwards and make the paper look round.
            for (var i = -2; i <= 2; i++)
                brush.Line(
                    [middle + (i * size * .17f, -size * .5f), middle + (i * size * .23f, 0), middle + (i * size * .17f, size * .5f)],
                    MathF.Max(.8f, size * .03f), Palette.Ink.Thin(.45f), Pressure.Even);
        }

        // Drawn after the clip has ended, or the outer half of the stroke would be cut away.
        brush.Edge(body, MathF.Max(1, size * .05f), Palette.Ink);
        brush.Line(
            [middle + (-size * .22f, -size * .47f), middle + (0, -size * .48f), middle + (size * .22f, -size * .47f)],
            size * .12f, Palette.Ink, Pressure.Even);
        brush.Line([middle + (-size * .2f, size * .47f), middle + (0, size * .48f), middle + (size * .2f, size * .47f)], size * .1f, Palette.Ink, Pressure.Even);
        brush.Line([middle + (0, size * .5f), middle + (size * .02f, size * .7f), middle + (0, size * .95f)], size * .07f, Palette.Of("#E0B65A"), Pressure.Nail);
    }

    /// <summary>A cord between two spots with lanterns on it.</summary>
    public static void LanternCord(this Brush brush, Spot from, Spot to, int lanterns, float size, SKColor paper, float glow)
    {
        var sag = (to - from).Length * .09f;
        // The quarter points hang at .75 of the sag, as on a parabola. A span of 200 sags 18 in
        // the middle and 13.5 at the quarters.
        Spot[] cord = [from, from.Towards(to, .25f) + (0, sag * .75f), from.Towards(to, .5f) + (0, sag), from.Towards(to, .75f) + (0, sag * .75f), to];
        brush.Line(cord, 1.8f, Palette.Ink.Thin(.8f), Pressure.Even, .2f);
        var line = Curve.Open(cord);
        // Each lantern sits in the middle of its own share: four hang at .125, .375, .625 and
        // .875, clear of both ends. With zero the cord stays bare. The second, fifth and so on are
        // yellow instead of paper.
        for (var i = 0; i < lanterns; i++)
            brush.PaperLantern(Curve.Along(line, (i + .5f) / lanterns), size * brush.Between(.9f, 1.1f), i % 3 == 1 ? Palette.Of("#E3B04B") : paper, glow);
    }

    /// <summary>A lamp of stone beside a path.</summary>
    public static void StoneLamp(this Brush brush, Spot foot, float height, float glow)
    {
        var stone = Palette.Of("#B5AE9C");
        brush.Wash(Shape.Oval(foot, height * .6f, height * .12f), Palette.Ink.Thin(.35f), 4, .3f, 0);
        // Base, shaft and platform come first, then the light, then the lamp house, so the light
        // falls over the lower stones but stays behind the house.
        Block(0, .1f, .34f, .3f);
        Block(.1f, .48f, .13f, .1f);
        Block(.48f, .56f, .3f, .32f);
        if (glow > 0)
            brush.Lamplight(foot + (0, -height * .68f), height * 1.1f, Light.Thin(glow * .8f));
        Block(.56f, .8f, .22f, .22f);
        var pane = Shape.Sharp(At(-.1f, .59f), At(-.1f, .77f), At(.1f, .77f), At(.1f, .59f));
        // Without glow the pane is a dull grey, so an unlit lamp still shows a window.
        brush.Fill(pane, Palette.Of(glow > 0 ? "#E6DABC" : "#57555A"));
        brush.Shine(pane, Palette.Of("#FFE2A0").Thin(glow));
        brush.Edge(pane, 1.4f, Palette.Ink);
        var roof = Shape.Soft(At(-.38f, .79f), At(-.2f, .88f), At(0, 1.02f), At(.2f, .88f), At(.38f, .79f), At(0, .78f));
        brush.Fill(roof, stone.Darker(.25f));
        brush.Edge(roof, 1.9f, Palette.Ink);

        // A block is a trapezium: low and high are its levels above the foot, below and above its
        // half widths there, all as fractions of height. The right part is shaded under a clip,
        // and the edge is drawn after it.
        void Block(float low, float high, float below, float above)
        {
            var block = Shape.Sharp(At(-below, low), At(-above, high), At(above, high), At(below, low));
            brush.Fill(block, stone);
            using (brush.Inside(block))
                brush.Wash(Shape.Sharp(At(.02f, low), At(.02f, high), At(.5f, high), At(.5f, low)), Palette.Of("#5F5A4D").Thin(.6f), 2, .4f, 0);
            brush.Edge(block, 1.7f, Palette.Ink);
        }

        Spot At(float across, float up) => foot + (across * height, -up * height);
    }

    /// <summary>A long flag on a pole, moved by a little wind.</summary>
    public static void Flag(this Brush brush, Spot foot, float height, SKColor cloth, string? emblem = null)
    {
        brush.Band([foot, foot + (0, -height * .5f), foot + (0, -height)], MathF.Max(2, height * .018f), Palette.Of("#6B4A2C"), 1.3f);
        var wide = height * .2f;
        // The cloth starts near the pole's tip, at .97 of height, and falls about .6, so its hem
        // hangs some .37 of height above the ground.
        var top = foot + (height * .015f, -height * .97f);
        var flag = Shape.Soft(
            top, top + (wide * .5f, -height * .012f), top + (wide, height * .01f), top + (wide * 1.08f, height * .2f), top + (wide * .94f, height * .42f), top + (wide * 1.02f, height * .58f),
            top + (wide * .5f, height * .54f), top + (0, height * .6f), top + (wide * .06f, height * .3f));
        brush.Fill(flag, cloth);
        using (brush.Inside(flag))
        {
            brush.Dry(
                [top + (wide * .8f, 0), top + (wide * .9f, height * .3f), top + (wide * .8f, height * .6f)],
                wide * .5f, Palette.Ink.Thin(.35f), .2f, .7f, bristle: 1.3f);
            brush.Dry(
                [top + (wide * .25f, 0), top + (wide * .32f, height * .3f), top + (wide * .2f, height * .6f)],
                wide * .2f, Palette.White.Thin(.3f), .2f, .7f, bristle: 1.3f);
        }

        brush.Edge(flag, MathF.Max(1.2f, height * .009f), Palette.Ink);
        // Null leaves the cloth plain. The emblem comes after the folds and edge, so neither dims
        // it.
        if (emblem is not null)
            brush.Emblem(emblem, top + (wide * .5f, height * .2f), wide * .72f, Palette.Cream);
    }
}
