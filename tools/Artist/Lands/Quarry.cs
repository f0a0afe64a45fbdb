/*
 * Paints a working stone quarry onto the given brush. Draw lays sky and ridges, then Terraces,
 * Crane and Steam, puts the floor over their feet, and goes on with Cuts and Sides in the
 * foreground before a last wash of sunlight. Block is the shared piece: Crane hangs one from its
 * rope and Sides sets three on the ground. Nothing is kept between calls, so depth comes from the
 * order of drawing alone.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A ledge among the ridges where stone has been cut for longer than anybody remembers. The ground is warm.</summary>
internal static class Quarry
{
    private static readonly SKColor Air = Palette.Of("#EEDCC4");
    /// <summary>
    /// The terraces mix this with a redder tone by step. Blocks and loose boulders have colours of
    /// their own and do not follow a change here.
    /// </summary>
    private static readonly SKColor Stone = Palette.Of("#C3AE92");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#F1E3CB"), Palette.Of("#8FB0B5").Thin(.85f), Palette.Of("#E0D2B8").Thin(.7f), Palette.Of("#F3D3A8").Thin(.7f));
        brush.Range((640, 222), 1900, 190, 8, .5f, Air, Palette.Of("#A5674A"));
        brush.Mist((640, 226), 1900, 56, .8f, Air);
        Terraces(brush);
        Crane(brush, (872, 262), 170);
        Steam(brush);

        brush.Floor(Palette.Of("#E3D0B0"), Palette.Of("#B98A66"), Palette.Of("#8A8B7C"), 268);
        Cuts(brush);
        Sides(brush);
        brush.Sunlight((100, 40), 900, Palette.Of("#FFE3B0").Thin(.35f));
    }

    /// <summary>Steps as high as a man, worn by wedges and weather.</summary>
    private static void Terraces(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // From the highest and farthest step down to the lowest. Tops lie at 96, 138, 180 and
            // 222, and inner edges come in from 430 to 172 off the axis, so each step covers the
            // lower part of the one before.
            for (var step = 0; step < 4; step++)
            {
                var top = 96 + step * 42f;
                var inner = 640 + side * (430 - step * 86f);
                var outer = 640 + side * 900f;
                Spot[] face = [(inner, 274), (inner + side * 5, top + 6), (inner + side * 26, top), ((inner + outer) / 2, top - 5), (outer, top + 2), (outer, 274), (inner, 276)];
                // Lower steps are redder (.1 to .25) and less hazy (.34 to .04).
                brush.Rock(face, Stone.Mix(Palette.Of("#A9654A"), .1f + step * .05f), .34f - step * .1f, Air);
                for (var i = 0; i < 9; i++)
                {
                    var x = inner + side * (40 + i * 52);
                    // The wedge marks end 38 below the top, within the 42 between steps, so the
                    // next step does not cut them off.
                    brush.Line([(x, top + 4), (x + brush.Sway(3), top + 20), (x + brush.Sway(4), top + 38)], 2, Palette.Ink.Thin(.35f), Pressure.Nail, .5f);
                }
            }
        }

        // Each ladder is placed to lead to a terrace: foot 224 less 42 gives 182, by the top at
        // 180, and foot 266 less 52 gives 214, just past the top at 222.
        foreach (var (x, foot, tall) in new[] { (330f, 266f, 52f), (958, 266, 52), (214, 224, 42), (1086, 224, 42) })
        {
            foreach (var rail in new[] { -7, 7 })
                brush.Band([(x + rail, foot), (x + rail, foot - tall * .5f), (x + rail, foot - tall)], 2.6f, Palette.Of("#9A6B40"), 1.2f);
            // Five rungs at sixths of the height, leaving out both ends. At 52 tall they are about
            // 8.7 apart. The heights are floats, so the division keeps its fraction.
            for (var rung = 1; rung < 6; rung++)
                brush.Line(
                    [(x - 7, foot - tall * rung / 6), (x, foot - tall * rung / 6), (x + 7, foot - tall * rung / 6)],
                    2.6f, Palette.Of("#7A5233"), Pressure.Even);
        }
    }

    private static void Crane(Brush brush, Spot foot, float height)
    {
        var wood = Palette.Of("#9A6B40");
        // Both points are shares of the height from the foot. For foot (872, 262) and height 170
        // the top is near (852, 123) and the arm's tip near (705, 92).
        var top = foot + (-height * .12f, -height * .82f);
        var arm = foot + (-height * .98f, -height);
        brush.Band([foot + (-height * .2f, 0), foot.Towards(top, .5f) + (-height * .1f, 0), top], 7, wood, 1.8f);
        brush.Band([foot + (height * .16f, 0), foot.Towards(top, .5f) + (height * .06f, 0), top], 7, wood, 1.8f);
        brush.Band([top + (height * .2f, height * .06f), top, arm], 8, wood, 2);
        brush.Line([arm, arm + (0, height * .2f), arm + (0, height * .44f)], 2, Palette.Ink, Pressure.Even);
        // The rope scales with height but the block is always 54 by 32. At 170 the rope ends 75
        // below the arm and the block's front begins at 77, so they nearly touch. At 200 the gap
        // would be 8, so a new height needs new shares.
        Block(brush, arm + (0, height * .64f), 54, 32);
        // The sling comes after the block so that its ends, 24 either side, lie over the front
        // face, which is 27 to either side.
        brush.Line([arm + (-24, height * .47f), arm + (0, height * .36f), arm + (24, height * .47f)], 2, Palette.Ink, Pressure.Even);
    }

    private static void Block(Brush brush, Spot foot, float width, float height)
    {
        // The top and the right side are set back by this much to the right and .6 of it upward. A
        // block 120 wide goes back about 31 and up about 19.
        var depth = width * .26f;
        var front = Shape.Sharp(foot + (-width / 2, 0), foot + (-width / 2, -height), foot + (width / 2, -height), foot + (width / 2, 0));
        var lid = Shape.Sharp(
            foot + (-width / 2, -height), foot + (-width / 2 + depth, -height - depth * .6f), foot + (width / 2 + depth, -height - depth * .6f),
            foot + (width / 2, -height));
        var side = Shape.Sharp(
            foot + (width / 2, 0), foot + (width / 2, -height), foot + (width / 2 + depth, -height - depth * .6f),
            foot + (width / 2 + depth, -depth * .6f));
        brush.Fill(front, Palette.Of("#D3C1A4"));
        brush.Fill(lid, Palette.Of("#EBDDC0"));
        brush.Fill(side, Palette.Of("#8E7C68"));
        brush.Wash(front, Palette.Of("#8C7458").Thin(.45f), 1, .7f, 0, .03f);
        for (var i = 0; i < 5; i++)
        {
            var x = -width * .4f + width * .2f * i;
            // Five tool marks from the top edge, spread over the middle .8 of the front. The least
            // thickness of 1.5 takes over below a width of 50.
            brush.Line(
                [foot + (x, -height), foot + (x + 1, -height * .86f), foot + (x, -height * .74f)],
                MathF.Max(1.5f, width * .03f), Palette.Ink.Thin(.6f), Pressure.Nail);
        }

        foreach (var face in new[] { front, lid, side })
        {
            for (var i = 0; i < 4; i++)
            {
                // The remainder brings the fourth edge back to the first corner, so a face must
                // have exactly four corners. The three faces meet along shared edges, which get
                // two strokes, each with its own sway, for a hand-drawn line.
                Spot from = face.Outline[i], to = face.Outline[(i + 1) % 4];
                brush.Line(
                    [from, from.Towards(to, .5f) + (brush.Sway(width * .014f), brush.Sway(width * .014f)), to],
                    MathF.Max(1.8f, width * .026f), Palette.Ink.Thin(.9f), Pressure.Even, .5f);
            }
        }
    }

    private static void Steam(Brush brush)
    {
        foreach (var (x, y) in new[] { (560f, 264f), (716, 262), (468, 268) })
        {
            brush.Wash(Shape.Oval((x, y), 84, 15), Palette.Of("#7FB0B4").Thin(.9f), 2, .3f, .5f);
            // Puffs climb 22 at a time while they widen and drift right. Opacity falls from .5 to
            // .14 at the seventh, and from the tenth it would drop below zero, so a longer plume
            // needs a gentler fall.
            for (var i = 0; i < 7; i++)
                brush.Glow(Shape.Oval((x + brush.Sway(16) + i * 5, y - 14 - i * 22), 26 + i * 13, 20 + i * 8), Palette.Mist.Thin(.5f - i * .06f), 9);
        }
    }

    private static void Cuts(Brush brush)
    {
        for (var i = 0; i < 44; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(290, 700));
            // Cracks lengthen towards the viewer: size is about 23 at y 290 and 89 at y 700, and
            // the line runs 2.4 times that.
            var size = 20 + (at.Y - 270) * .16f;
            brush.Line(
                [at, at + (size, brush.Sway(4)), at + (size * 1.6f, size * .22f), at + (size * 2.4f, size * .16f + brush.Sway(6))],
                1.9f, Palette.Ink.Thin(.2f), roughness: .7f);
        }

        for (var i = 0; i < 90; i++)
            brush.Dot(
                (brush.Between(Stage.Left, Stage.Right), brush.Between(290, 710)), brush.Between(1, 3.4f), brush.Between(.7f, 2),
                Palette.Of("#8E7C68").Thin(.5f));
    }

    private static void Sides(Brush brush)
    {
        // The cliffs come first because the boulders and pines below are set against them and must
        // lie on top.
        brush.Rock(
            [(-250, 600), (-240, 330), (-190, 300), (-120, 318), (-60, 372), (-16, 448), (-30, 560), (20, 640), (24, 770), (0, 800), (-240, 800)],
            Palette.Of("#A88468"));
        brush.Rock(
            [(1250, 780), (1250, 650), (1308, 570), (1290, 470), (1330, 384), (1400, 326), (1470, 304), (1530, 330), (1530, 800), (1300, 800)],
            Palette.Of("#A88468"));
        Block(brush, (78, 392), 92, 52);
        Block(brush, (30, 470), 120, 66);
        brush.Boulder((44, 706), 210, 142, Palette.Of("#BDA588"));
        brush.Boulder((158, 716), 84, 52, Palette.Of("#C9B498"));
        Block(brush, (1206, 396), 88, 50);
        brush.Boulder((1244, 708), 200, 136, Palette.Of("#BDA588"));
        brush.Boulder((1136, 716), 80, 48, Palette.Of("#C9B498"));
        brush.GreatPine((-120, 330), 250, .14f);
        brush.GreatPine((1404, 336), 250, -.14f);
        brush.Mist((1370, 560), 300, 50, .35f, Air);
    }
}
