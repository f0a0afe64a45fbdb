/*
 * Paints five scenes of one hot, red country on a shared ground. A scene hands Slopes a callback;
 * Slopes paints sky, far hills and a strip of ground, runs the callback for the middle distance,
 * then lays floor, cut marks, rocks, boulders, pines and sunlight over it. What a scene paints
 * after Slopes returns stands in front of all that. Later paint covers earlier, so the order of
 * calls is the depth of the picture. Nothing is kept here but two fixed colours; the brush carries
 * the rest.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Red hills with a fire under them. The ground is warm, and so are the tempers.</summary>
internal static class Kilnback
{
    /// <summary>
    /// The haze. Distant things are mixed toward it or handed it with a share, and a larger share
    /// looks farther off: the terraces go from .34 at the back to .04 in front.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#EEDCC4");
    /// <summary>
    /// Base colour of the terrace rock alone; loose blocks take their tones from Block.
    /// </summary>
    private static readonly SKColor Stone = Palette.Of("#C3AE92");

    /// <summary>The stone sighs when it is cut. So do the masons.</summary>
    public static void QuarryOfSighs(Brush brush)
    {
        Slopes(brush, () =>
        {
            // Back to front: the crane's load hangs before the terraces, and the steam drifts over
            // both.
            Terraces(brush);
            Crane(brush, (872, 262), 170);
            Steam(brush);
            brush.PaperLantern((700, 176), 16, Palette.Of("#E3B04B"), .9f);
        });
        // These come after Slopes, so they rest on the floor in front. The block on the crane is
        // painted inside the callback and stays behind the floor.
        Block(brush, (78, 392), 92, 52);
        Block(brush, (30, 470), 120, 66);
        Block(brush, (1206, 396), 88, 50);
    }

    /// <summary>Warm slopes, and room for lizards with short tempers.</summary>
    public static void AshLadder(Brush brush)
    {
        Slopes(brush, () =>
        {
            brush.Peak((640, 282), 1120, 270, .02f, Palette.Of("#DDB392"), Palette.Of("#9A5A40"));
            brush.Wash(Shape.Soft((300, 280), (560, 70), (640, 30), (720, 70), (980, 280)), Palette.Of("#8C7F78").Thin(.5f), 18, .7f, 0, .01f);
            // The first three ladders make one climb up the middle, each foot set a little below
            // the last top: 276 - 92 = 184, and the next starts at 194; 194 - 74 = 120, and the
            // next starts at 126. Change one height and its neighbour's foot must follow. The
            // other two lean in from the sides.
            foreach (var (x, foot, tall, lean) in new[] { (640f, 276f, 92f, 0f), (622, 194, 74, .05f), (652, 126, 60, -.05f), (420, 276, 80, .2f), (868, 276, 80, -.2f) })
            {
                // Lean is sideways drift for each unit climbed, and the rails close from 10 to 8
                // either side of the middle. The ladder at 420 is 80 tall with lean .2, so its top
                // is centred on 436 and its rails end at 428 and 444.
                foreach (var rail in new[] { -10, 10 })
                    brush.Band([(x + rail, foot), (x + rail * .9f + lean * tall * .5f, foot - tall * .5f), (x + rail * .8f + lean * tall, foot - tall)], 3.4f, Palette.Of("#B98F5F"), 1.2f);
                // Seven rungs at eighths of the height, with none at the foot or the very top.
                // They follow the same lean as the rails, or they would slide off them.
                for (var rung = 1; rung < 8; rung++)
                    brush.Line([(x - 10 + lean * tall * rung / 8, foot - tall * rung / 8), (x + lean * tall * rung / 8, foot - tall * rung / 8 + 1), (x + 10 + lean * tall * rung / 8, foot - tall * rung / 8)], 3, Palette.Of("#8A6238"), Pressure.Even);
            }

            Steam(brush);
            foreach (var (x, y) in new[] { (480f, 250f), (800, 244), (700, 90) })
                brush.Shine(Shape.Oval((x, y), 60, 16), Palette.Of("#FF7A3C").Thin(.7f), 9);
        });
    }

    /// <summary>The mountain breathes in, then out. Cross while it breathes in.</summary>
    public static void FurnaceMouth(Brush brush)
    {
        Slopes(brush, () =>
        {
            // Smoke goes first, so the cone hides its root. It climbs, drifts right and widens as
            // it thins; the last puff still has .42 - .24 = .18 of its strength, and many more
            // puffs would run that below zero.
            for (var i = 0; i < 13; i++)
                brush.Wash(Shape.Oval((640 + brush.Sway(30) + i * 20, 62 - i * 4), 130 + i * 34, 60 + i * 9), Palette.Of("#6E625C").Thin(.42f - i * .02f), 10, .6f, .1f, .01f);
            var cone = Shape.Soft((150, 284), (380, 180), (520, 84), (560, 70), (640, 84), (720, 70), (760, 84), (900, 180), (1130, 284));
            brush.Fill(cone, Palette.Of("#9A6A56"));
            // Shade and streaks overshoot the slopes, so they are clipped to the cone; its ink
            // edge waits until the clip is gone.
            using (brush.Inside(cone))
            {
                brush.Wash(Shape.Soft((640, 60), (1140, 290), (800, 290)), Palette.Of("#3E2A26").Thin(.6f), 24, .6f, 0);
                for (var i = 0; i < 44; i++)
                {
                    // One draw serves all three points, so a streak fans outward without crossing
                    // the middle: a reach of .5 runs through 680, 740 and 870.
                    var reach = brush.Sway(1);
                    brush.Dry([(640 + reach * 80, 84), (640 + reach * 200, 160), (640 + reach * 460, 284)], brush.Between(5, 16), Palette.Of(i % 3 == 0 ? "#D9A584" : "#4A302A").Thin(.45f), .3f, .8f);
                }
            }

            brush.Edge(cone, 2.4f, Palette.Ink);
            var crater = Shape.Soft((548, 74), (590, 92), (640, 97), (690, 92), (732, 74), (690, 64), (640, 70), (590, 64));
            brush.Fill(crater, Palette.Of("#F08A3C"));
            brush.Lamplight((640, 76), 480, Palette.Of("#FF7A34").Thin(.85f));
            brush.Shine(crater, Palette.Of("#FFC06A"), 4);
            foreach (var (x, sway, width) in new[] { (612f, -70f, 15f), (668, 90, 18), (640, 10, 11) })
            {
                // Sway bends the stream more the lower it gets. The one from 612 with sway -70
                // passes 542 at height 190 and ends at 472.
                Spot[] stream = [(x, 90), (x + sway * .3f, 140), (x + sway, 190), (x + sway * 1.2f, 240), (x + sway * 2, 286)];
                // The same path twice: first dark and 4 wider, then bright, which leaves a dark
                // rim. Swapped, the dark would bury the fire.
                brush.Line(stream, width + 4, Palette.Of("#5B2A1E"), Pressure.Tail, .4f);
                brush.Line(stream, width, Palette.Of("#F0742C"), Pressure.Tail, .4f);
                for (var i = 0; i < stream.Length - 1; i++)
                    brush.Shine(Shape.Oval(stream[i].Towards(stream[i + 1], .5f), width * 1.6f, 54), Palette.Of("#FF8A3C").Thin(.85f), 6);
            }
        });
        // Pools on the floor itself, hence after Slopes. Each is built from the outside in: for a
        // width of 120, a dark crust of 120 by 24, fire of 96 by 16.8, then a glowing heart of 84
        // by 12.
        foreach (var (x, y, width) in new[] { (34f, 346f, 120f), (1246, 350, 120), (300, 292, 90), (980, 292, 90) })
        {
            var pool = Shape.Oval((x, y), width, width * .2f);
            brush.Wash(pool, Palette.Of("#4A2A20").Thin(.9f), 4, .3f, .3f);
            brush.Wash(Shape.Oval((x, y), width * .8f, width * .14f), Palette.Of("#F0782E"), 3, .5f, .3f, .03f);
            brush.Lamplight((x, y), width * 1.1f, Palette.Of("#FF7A34").Thin(.7f));
            brush.Shine(Shape.Oval((x, y), width * .7f, width * .1f), Palette.Of("#FFB05A"), 4);
        }
    }

    /// <summary>A city that blows the valley's lamp glass and has never once gone to bed.</summary>
    public static void Evenlamp(Brush brush)
    {
        Slopes(brush, () =>
        {
            for (var row = 0; row < 4; row++)
            {
                for (var i = 0; i < 16; i++)
                {
                    // Odd rows shift by 56, half the spacing of 112, so their houses fill the gaps
                    // of the row behind. The last term drops the ends of a row: 37.5 at either end
                    // against 2.5 in the middle, which makes the city crest at the centre.
                    Spot foot = (-214 + i * 112 + row % 2 * 56 + brush.Sway(16), 160 + row * 27 + MathF.Abs(i - 7.5f) * 5);
                    // Nearer rows are larger and clearer: widths go from 60 to 87, while the
                    // roofs' share of haze falls from .48 to .09.
                    var width = 60 + row * 9f;
                    brush.House(foot, width, width * .86f, Palette.Of(brush.Pick("#8A5A46", "#7A4A3A", "#9A6A4C")).Mix(Air, .48f - row * .13f), Palette.Of("#EEDCC0").Mix(Air, .4f - row * .1f));
                }
            }

            brush.Mist((640, 250), 1900, 26, .4f, Air);
            // The widest hall comes last, so it stands before its neighbours, and it alone passes
            // 250 and gets seven bays.
            foreach (var (x, width) in new[] { (-110f, 150f), (120, 170), (1160, 170), (1390, 150), (340, 190), (940, 190), (640, 330) })
            {
                // The oven goes before its hall, which then covers the chimney's foot.
                Oven(brush, (x + width * .36f, 268 - width * .4f), width * .16f);
                brush.Hall((x, 270), new HallPlan(width, width * .26f, width * .28f) { Bays = width > 250 ? 7 : 5, Steps = 1, Roof = Palette.Of(brush.Pick("#7A4A3A", "#8A5A46")), Wall = Palette.Of("#EBD3AE") });
            }

            // Four spans that share their ends, making one string from 60 to 1220 with its high
            // point at 640.
            foreach (var (from, to) in new (Spot, Spot)[] { ((340, 176), (640, 150)), ((640, 150), (940, 176)), ((60, 190), (340, 176)), ((940, 176), (1220, 190)) })
                Glasses(brush, from, to);
        });
        Court.Lights(brush);
        brush.Stall((-50, 410), 170, Palette.Of("#C9762F"));
        foreach (var (x, y, size) in new[] { (80f, 366f, 46f), (1210, 372, 48), (1300, 440, 90), (-60, 620, 150), (1390, 640, 170) })
            brush.GlassBall((x, y), size, Palette.Of("#F3DDAE"));
    }

    /// <summary>All against all. The smiths choose the weapon, and sell it.</summary>
    public static void AnvilFair(Brush brush)
    {
        Slopes(brush, () =>
        {
            // Listed from the inner tents outward, with the outermost largest; where two overlap,
            // the outer one stands in front.
            foreach (var (x, foot, size, cloth) in new[]
            {
                (250f, 250f, 130f, "#C9503C"), (1030, 250, 130, "#35607A"), (420, 244, 100, "#E3B04B"), (860, 244, 100, "#4E7F6A"), (70, 256, 150, "#4E7F6A"), (1210, 256, 150, "#C9503C"), (-110, 260, 160, "#E3B04B"), (1390, 260, 160, "#35607A"),
            })
                brush.Pavilion((x, foot), size, Palette.Of(cloth));
            // Both crowds stop short of the middle, at 560 and 720, and so do the rails below.
            // That leaves 160 units clear for the anvil at 640. The rails come after the crowd and
            // so stand before it.
            brush.Crowd((130, 238), (560, 236), 19, 25, .1f, Air);
            brush.Crowd((720, 236), (1150, 238), 19, 25, .1f, Air);
            brush.Band([(90, 268), (330, 266), (560, 268)], 7, Palette.Of("#A97C4E"), 1.8f);
            brush.Band([(720, 268), (950, 266), (1190, 268)], 7, Palette.Of("#A97C4E"), 1.8f);
            brush.Standing("anvil", (640, 264), 120, Palette.Of("#7F898E"), 3.4f);
            brush.LanternCord((250, 150), (1030, 150), 11, 18, Palette.Of("#C2452F"), .95f);
        });
        Court.Lights(brush);
        brush.Standing("anvil", (30, 462), 100, Palette.Of("#7F898E"), 4);
        brush.Standing("anvil", (1256, 472), 104, Palette.Of("#7F898E"), 4);
        brush.Flag((-70, 560), 330, Palette.Of("#B4532A"), "crossed-swords");
        brush.Flag((1330, 560), 330, Palette.Of("#B4532A"), "crossed-swords");
    }

    /// <summary>
    /// The callback runs exactly once, in the middle. Anything it paints lower down is overlapped
    /// by the floor, so feet and stream ends can run past the floor's edge without a neat finish.
    /// </summary>
    private static void Slopes(Brush brush, Action behind)
    {
        brush.Heavens(Palette.Of("#F1E3CB"), Palette.Of("#8FB0B5").Thin(.85f), Palette.Of("#E0D2B8").Thin(.7f), Palette.Of("#F3D3A8").Thin(.7f));
        brush.Range((640, 222), 1900, 190, 8, .5f, Air, Palette.Of("#A5674A"));
        brush.Mist((640, 226), 1900, 56, .8f, Air);
        // Solid ground for the callback to stand things on. It reaches down to 280, past the 268
        // handed to Floor, so the two overlap and no sky shows between.
        brush.Fill(Shape.Sharp((Stage.Left, 240), (Stage.Right, 240), (Stage.Right, 280), (Stage.Left, 280)), Palette.Of("#D9BC98"));
        behind();

        brush.Floor(Palette.Of("#E3D0B0"), Palette.Of("#B98A66"), Palette.Of("#8A8B7C"), 268);
        Cuts(brush);
        brush.Rock(
            [(-250, 600), (-240, 330), (-190, 300), (-120, 318), (-60, 372), (-36, 448), (-50, 560), (0, 640), (4, 770), (0, 800), (-240, 800)],
            Palette.Of("#A88468"));
        brush.Rock(
            [(1270, 780), (1270, 650), (1328, 570), (1310, 470), (1340, 384), (1400, 326), (1470, 304), (1530, 330), (1530, 800), (1300, 800)],
            Palette.Of("#A88468"));
        brush.Boulder((44, 706), 210, 142, Palette.Of("#BDA588"));
        brush.Boulder((1244, 708), 200, 136, Palette.Of("#BDA588"));
        brush.GreatPine((-120, 330), 250, .14f);
        brush.GreatPine((1404, 336), 250, -.14f);
        brush.Sunlight((100, 40), 900, Palette.Of("#FFE3B0").Thin(.35f));
    }

    /// <summary>
    /// Despite its name, top is a point low on the chimney: the mouth opens 2.4 widths above it and
    /// the foot reaches 30 below. For a width of 20 the mouth is 48 up and 18 across, and the foot
    /// 24 across.
    /// </summary>
    private static void Oven(Brush brush, Spot top, float width)
    {
        var chimney = Shape.Sharp(top + (-width * .6f, 30), top + (-width * .45f, -width * 2.4f), top + (width * .45f, -width * 2.4f), top + (width * .6f, 30));
        brush.Fill(chimney, Palette.Of("#B0704C"));
        brush.Edge(chimney, 1.6f, Palette.Ink);
        brush.Shine(Shape.Oval(top + (0, -width * 2.5f), width * 1.2f, width), Palette.Of("#FF8A3C"), width * .3f);
        // Five puffs, each higher, wider and 7 farther right than the last, thinning from .5 to
        // .18.
        for (var i = 0; i < 5; i++)
            brush.Glow(Shape.Oval(top + (i * 7, -width * 2.7f - i * 15), 18 + i * 9, 14 + i * 5), Palette.Mist.Thin(.5f - i * .08f), 6);
    }

    /// <summary>What was blown today, hung up to see whether it holds.</summary>
    private static void Glasses(Brush brush, Spot from, Spot to)
    {
        // The middle point hangs 22 below the straight line between the ends, which gives the cord
        // its sag.
        Spot[] cord = [from, from.Towards(to, .5f) + (0, 22), to];
        brush.Line(cord, 1.7f, Palette.Ink.Thin(.8f), Pressure.Even, .2f);
        var line = Curve.Open(cord);
        for (var i = 0; i < 11; i++)
        {
            // The half step keeps balls off the ends: shares run from .5/11 to 10.5/11, with the
            // sixth at the very middle. Cords that meet at a post therefore don't pile two balls
            // on it. The 9 hangs each ball below the cord.
            var ball = Curve.Along(line, (i + .5f) / 11) + (0, 9);
            brush.GlassBall(ball, brush.Between(11, 17), Palette.Of(brush.Pick("#F6E3B4", "#CFE3DC", "#F0C9A4")));
        }
    }

    /// <summary>Steps as high as a man, worn by wedges and weather.</summary>
    private static void Terraces(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
        {
            for (var step = 0; step < 4; step++)
            {
                // Later steps are lower, reach farther toward the middle and cover the foot of
                // those before. On the left the first has its top at 96 and its inner end at 210;
                // the last has 222 and 468.
                var top = 96 + step * 42f;
                var inner = 640 + side * (430 - step * 86f);
                // At -260 and 1540 the outer ends lie beyond the painted width, so their upright
                // edges stay out of sight.
                var outer = 640 + side * 900f;
                Spot[] face = [(inner, 274), (inner + side * 5, top + 6), (inner + side * 26, top), ((inner + outer) / 2, top - 5), (outer, top + 2), (outer, 274), (inner, 276)];
                brush.Rock(face, Stone.Mix(Palette.Of("#A9654A"), .1f + step * .05f), .34f - step * .1f, Air);
                for (var i = 0; i < 9; i++)
                {
                    var x = inner + side * (40 + i * 52);
                    brush.Line([(x, top + 4), (x + brush.Sway(3), top + 20), (x + brush.Sway(4), top + 38)], 2, Palette.Ink.Thin(.35f), Pressure.Nail, .5f);
                }
            }
        }

        // Ladders join the steps: those at foot 266 rise to 214, just over the lowest top at 222,
        // and those at foot 224 rise to 182, by the next top at 180. Move a terrace and these
        // numbers must move too. The f marks in the first tuple make the fields floats; as whole
        // numbers, tall * rung / 6 would drop its fraction, giving 8 for 52 / 6.
        foreach (var (x, foot, tall) in new[] { (330f, 266f, 52f), (958, 266, 52), (214, 224, 42), (1086, 224, 42) })
        {
            foreach (var rail in new[] { -7, 7 })
                brush.Band([(x + rail, foot), (x + rail, foot - tall * .5f), (x + rail, foot - tall)], 2.6f, Palette.Of("#9A6B40"), 1.2f);
            for (var rung = 1; rung < 6; rung++)
                brush.Line(
                    [(x - 7, foot - tall * rung / 6), (x, foot - tall * rung / 6), (x + 7, foot - tall * rung / 6)],
                    2.6f, Palette.Of("#7A5233"), Pressure.Even);
        }
    }

    /// <summary>
    /// Nearly all is a share of height, measured from the foot, with the arm reaching left. At
    /// height 170 from (872, 262), the mast top is near (852, 123) and the arm's tip near (705,
    /// 92).
    /// </summary>
    private static void Crane(Brush brush, Spot foot, float height)
    {
        var wood = Palette.Of("#9A6B40");
        var top = foot + (-height * .12f, -height * .82f);
        var arm = foot + (-height * .98f, -height);
        brush.Band([foot + (-height * .2f, 0), foot.Towards(top, .5f) + (-height * .1f, 0), top], 7, wood, 1.8f);
        brush.Band([foot + (height * .16f, 0), foot.Towards(top, .5f) + (height * .06f, 0), top], 7, wood, 1.8f);
        brush.Band([top + (height * .2f, height * .06f), top, arm], 8, wood, 2);
        brush.Line([arm, arm + (0, height * .2f), arm + (0, height * .44f)], 2, Palette.Ink, Pressure.Even);
        // The load keeps its size while the rope scales. At height 170 the rope ends 74.8 below
        // the arm and the block's front begins at 76.8; a much taller crane opens a gap here, a
        // shorter one runs the rope into the stone.
        Block(brush, arm + (0, height * .64f), 54, 32);
        // The sling comes after the block, because it must lie across it.
        brush.Line([arm + (-24, height * .47f), arm + (0, height * .36f), arm + (24, height * .47f)], 2, Palette.Ink, Pressure.Even);
    }

    /// <summary>
    /// Foot is the middle of the front's lower edge. The stone recedes to the right and upward, so
    /// it takes more room than its width: at 92 wide the depth adds 23.9 to the right and 14.4
    /// above.
    /// </summary>
    private static void Block(Brush brush, Spot foot, float width, float height)
    {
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
            // Five chisel marks from -.4 to .4 of the width, a fifth apart, starting at the
            // front's upper edge.
            var x = -width * .4f + width * .2f * i;
            brush.Line(
                [foot + (x, -height), foot + (x + 1, -height * .86f), foot + (x, -height * .74f)],
                MathF.Max(1.5f, width * .03f), Palette.Ink.Thin(.6f), Pressure.Nail);
        }

        // Ink waits until the three faces are filled, or a later fill would eat half a line. Edges
        // shared by two faces are inked twice with their own wobble, like a line gone over by
        // hand.
        foreach (var face in new[] { front, lid, side })
        {
            for (var i = 0; i < 4; i++)
            {
                // The remainder brings the fourth corner back to the first. Both the 4 here and
                // the loop's bound rely on faces of four corners.
                Spot from = face.Outline[i], to = face.Outline[(i + 1) % 4];
                // Only the middle of the line wobbles; the corners stay put, so the edges still
                // meet.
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
            // From each warm pool seven puffs climb to 146 above it, growing from 26 to 104 wide
            // as they thin from .5 to .14.
            for (var i = 0; i < 7; i++)
                brush.Glow(Shape.Oval((x + brush.Sway(16) + i * 5, y - 14 - i * 22), 26 + i * 13, 20 + i * 8), Palette.Mist.Thin(.5f - i * .06f), 9);
        }
    }

    private static void Cuts(Brush brush)
    {
        for (var i = 0; i < 44; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(290, 700));
            // Marks grow toward the viewer, which lays the floor flat: size is 23.2 at height 290
            // and 88.8 at 700, and a stroke is 2.4 times that long.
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
}
