/*
 * Paints four snowy mountain scenes, each on a Brush handed in by the caller. The scenes share
 * Heights, which paints sky, peaks and mist, runs the scene's own callback, and then lays floor,
 * drifts, lamps, pines and falling snow over the result. What a scene paints inside the callback
 * therefore lies behind the ground and the weather, and what it paints after Heights returns lies
 * in front of both. No state passes between scenes except through the brush, so the order of calls
 * is the order of depth.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Above the mist, where the snow stays until somebody asks it to leave.</summary>
internal static class Snowsill
{
    /// <summary>
    /// Given to each Peak and Rock call in this class, so that mountains and cliffs take the same
    /// colour and change together.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#DCE3EA");
    private static readonly SKColor Snow = Palette.Of("#FBFAF6");

    /// <summary>The mill grinds snow. Wolves wait for the flour.</summary>
    public static void WindmillPass(Brush brush)
    {
        // The mills go in the callback because their feet, at 262 and 272, must be down before the
        // floor is painted from 272 onward. The sacks below wait until Heights is done and so
        // stand in front.
        Heights(brush, () =>
        {
            Mill(brush, (640, 272), 200);
            Mill(brush, (300, 262), 110);
            Mill(brush, (1000, 262), 118);
        });
        // The f on the first tuple makes the whole array float; the plain integers after it are
        // converted. The list runs from the higher, smaller sacks to the lower, larger one.
        foreach (var (x, y, size) in new[] { (60f, 372f, 66f), (1214, 376, 66), (1290, 470, 96) })
        {
            // The sack is placed half its size below the listed y, so 372 with size 66 gives 405.
            // The snow follows at .46 of the size, a little higher, and so laps over its foot.
            brush.Sack((x, y + size * .5f), size, Palette.Of("#E6DCC4"), brush.Sway(.1f));
            brush.Wash(Shape.Oval((x, y + size * .46f), size, size * .2f), Snow, 3, .2f, .1f);
        }
    }

    /// <summary>A stair of ice, swept daily by nobody known.</summary>
    public static void RimeSteps(Brush brush)
    {
        Heights(brush, () =>
        {
            // Share runs from 0 to 1 because 15 steps are divided by 14; change both numbers
            // together. Half the width grows from 34 to 194, y from 44 to 266 and the thickness
            // from 9 to 19. The tops lie about 15.9 apart, so the upper steps leave gaps, while
            // from step 10 on each one reaches below the top of the next, which is painted over
            // it.
            for (var step = 0; step < 15; step++)
            {
                var share = step / 14f;
                var half = 34 + share * 160;
                var y = 44 + share * 222;
                var tall = 9 + share * 10;
                var ice = Shape.Sharp((640 - half, y), (640 + half, y), (640 + half + 8, y + tall), (640 - half - 8, y + tall));
                brush.Fill(ice, Palette.Of(step % 2 == 0 ? "#CDE6EE" : "#A9CEDC"));
                brush.Edge(ice, 1.6f, Palette.Of("#3F5F74").Thin(.8f));
                brush.Line([(640 - half, y + 2), (640, y + 1.5f), (640 + half, y + 2)], 2.6f, Snow, Pressure.Even, .4f);
                brush.Shine(ice, Palette.Of("#5FA0BC").Thin(.42f));
            }

            // Side mirrors the rock about x 640: an offset of 340 gives 300 on one side and 980 on
            // the other. The same device serves for the other pairs in this class.
            foreach (var side in new[] { -1, 1 })
                brush.Rock(
                    [(640 + side * 60, 276), (640 + side * 62, 96), (640 + side * 120, 56), (640 + side * 210, 96), (640 + side * 290, 190), (640 + side * 340, 276)],
                    Palette.Of("#A3B6C2"), .16f, Air);
        });
        brush.Broom((1142, 332), 92, -.22f);
    }

    /// <summary>Green ice, and its owner. He is patient, and he is home.</summary>
    public static void JadeIcefall(Brush brush)
    {
        Heights(brush, () =>
        {
            foreach (var side in new[] { -1, 1 })
                brush.Rock(
                    [(640 + side * 150, 278), (640 + side * 158, 30), (640 + side * 250, 4), (640 + side * 420, 40), (640 + side * 520, 150), (640 + side * 560, 278)],
                    Palette.Of("#8DA2AE"), .1f, Air);
            var fall = Shape.Sharp((474, 280), (486, 14), (794, 14), (806, 280));
            brush.Fill(fall, Palette.Of("#9FD6C4"));
            // The streaks may start as low as 150 and run another 180, to 330, while the fall ends
            // at 280. They belong inside this scope, which ends with the using block.
            using (brush.Inside(fall))
            {
                brush.Wash(fall, Palette.Of("#3F8F7C").Thin(.6f), 4, .8f, 0, .012f);
                for (var i = 0; i < 64; i++)
                {
                    var x = brush.Between(474, 806);
                    var top = brush.Between(0, 150);
                    brush.Line([(x, top), (x + brush.Sway(5), top + 70), (x + brush.Sway(7), top + brush.Between(100, 180))], brush.Between(3, 12), Palette.Of(i % 3 == 0 ? "#3F8A78" : "#D9F3E8").Thin(.6f), Pressure.Nail, .4f);
                }

                // The dark body comes after the streaks, so that none of them crosses it, and
                // before the eyes, which sit 22 to either side of 640.
                brush.Wash(Shape.Soft((560, 270), (566, 150), (610, 96), (670, 96), (716, 150), (722, 270)), Palette.Of("#1F5A50").Thin(.55f), 16, .6f, 0);
                foreach (var eye in new[] { 618f, 662 })
                {
                    brush.Dot((eye, 152), 6, 4, Palette.Of("#E9F7C8"));
                    brush.Shine(Shape.Oval((eye, 152), 18, 12), Palette.Of("#D9FFB0"), 3);
                }
            }

            // Glow and outline wait until the Inside scope has closed, so that they aren't held to
            // the shape whose edge they follow.
            brush.Shine(fall, Palette.Of("#2F8A74").Thin(.4f), 12);
            brush.Edge(fall, 2, Palette.Ink.Thin(.7f));
        });
        foreach (var (x, y, size) in new[] { (70f, 372f, 66f), (10, 480, 110), (1222, 378, 66), (1284, 490, 110) })
            brush.Shards((x, y), size, Palette.Of("#9FDCC8"));
    }

    /// <summary>Warm, crowded, and it smells of hay and gossip. Neither is fresh.</summary>
    public static void Hayloft(Brush brush)
    {
        Heights(brush, () =>
        {
            // Wall and roof measures are fractions of the width, so a hall keeps its proportions
            // when it is resized. The middle one, 310 wide, gets 86.8 and 105.4 and is the only
            // one over 250, hence its 7 bays.
            foreach (var (x, width, roof) in new[] { (-120f, 210f, "#6F7A80"), (90, 190, "#7A6A5C"), (1190, 196, "#7A6A5C"), (1400, 210, "#6F7A80"), (310, 220, "#8A7466"), (970, 220, "#8A7466"), (640, 310, "#5F6E78") })
                brush.Hall((x, 272), new HallPlan(width, width * .28f, width * .34f) { Bays = width > 250 ? 7 : 5, Steps = 1, Snowy = true, Roof = Palette.Of(roof), Wall = Palette.Of("#EEE3CC"), Wood = Palette.Of("#6B4A35") });

            brush.LanternCord((380, 176), (900, 176), 8, 18, Palette.Of("#C2452F"), .95f);
        });
        Court.Lights(brush);
        // Size grows with y, from 62 at 386 to 170 at 704, which makes the lower bales look
        // nearer.
        foreach (var (x, y, size) in new[] { (40f, 386f, 62f), (-34, 486, 104), (1232, 390, 62), (1312, 492, 108), (-110, 700, 170), (1392, 704, 170) })
            brush.Standing("round-straw-bale", (x, y), size, Palette.Of("#DDBE72"), 3.4f);
    }

    /// <summary>
    /// Behind is called exactly once, after the far mist and before the floor. Anything it paints
    /// below 272 is painted over by the ground, so scenery should have its foot near that height.
    /// </summary>
    private static void Heights(Brush brush, Action behind)
    {
        brush.Heavens(Palette.Of("#E9ECEC"), Palette.Of("#6E93AE").Thin(.95f), Palette.Of("#B9C6D3").Thin(.9f), Palette.Of("#F6EAD6").Thin(.95f));
        foreach (var (x, y, width, height, far) in new[]
        {
            (60f, 236f, 300f, 190f, .5f), (330, 240, 240, 130, .56f), (940, 240, 260, 150, .54f), (1190, 236, 320, 210, .46f), (-140, 238, 300, 150, .5f), (1430, 238, 300, 170, .5f), (790, 242, 150, 70, .6f), (480, 242, 150, 64, .6f),
        })
            brush.Peak((x, y), width, height, far, Air, Palette.Of("#5F7F98"), Snow);

        // The mist follows the peaks because it has to lie across their feet, which stand between
        // 236 and 242.
        SeaOfMist(brush);
        behind();
        brush.Mist((120, 276), 420, 30, .7f);
        brush.Mist((1170, 276), 420, 30, .7f);
        // The horizon is given as 272 in place of the default 270; the scenes choose their foot
        // heights to suit it.
        brush.Floor(Palette.Of("#E6E6E0"), Palette.Of("#A9BBC8"), Palette.Of("#E9D9C4"), 272);
        Drifts(brush);
        foreach (var side in new[] { -1, 1 })
        {
            brush.StoneLamp((640 + side * 466, 324), 58, .8f);
            // This cap of snow lies 56 above the lamp's foot, so it must move with the lamp and be
            // painted after it.
            brush.Wash(Shape.Oval((640 + side * 466, 268), 42, 10), Snow, 2, .2f, .1f);
        }

        // The left pines lean by a positive amount and the right ones by a negative one, so both
        // pairs bend towards the middle.
        foreach (var (x, y, height, lean) in new[] { (-100f, 480f, 400f, .1f), (-210, 700, 520, .12f), (1390, 480, 400, -.1f), (1496, 700, 520, -.12f) })
            Pine(brush, (x, y), height, lean);
        // Flakes fall over the full height and in front of the pines, but behind the last two
        // mists and whatever the scene adds afterwards.
        for (var i = 0; i < 170; i++)
            brush.Dot((brush.Between(Stage.Left, Stage.Right), brush.Between(0, 720)), brush.Between(.8f, 2.6f), Snow.Thin(brush.Between(.4f, .9f)));
        brush.Mist((0, 640), 380, 60, .5f);
        brush.Mist((1290, 650), 380, 60, .5f);
    }

    /// <summary>
    /// Foot is the middle of the base, and each offset is a fraction of height, with negative y
    /// going up. At height 200 the tower is 96 wide below, 60 wide above and 132 tall.
    /// </summary>
    private static void Mill(Brush brush, Spot foot, float height)
    {
        var tower = Shape.Sharp(foot + (-height * .24f, 0), foot + (-height * .15f, -height * .66f), foot + (height * .15f, -height * .66f), foot + (height * .24f, 0));
        brush.Fill(tower, Palette.Of("#D9CDB4"));
        brush.Wash(tower, Palette.Of("#7C7466").Thin(.5f), 1, .6f, 0, .02f);
        brush.Edge(tower, 2, Palette.Ink);
        brush.Fill(Shape.Sharp(foot + (-height * .05f, 0), foot + (-height * .05f, -height * .18f), foot + (height * .05f, -height * .18f), foot + (height * .05f, 0)), Palette.Of("#5B3E2B"));
        var window = Shape.Sharp(foot + (-height * .04f, -height * .36f), foot + (-height * .04f, -height * .46f), foot + (height * .04f, -height * .46f), foot + (height * .04f, -height * .36f));
        brush.Fill(window, Palette.Of("#5B4A3C"));
        brush.Shine(window, Palette.Of("#FFC766"), 2);
        brush.Lamplight(foot + (0, -height * .4f), height * .5f, Palette.Of("#FFB85A").Thin(.5f));
        brush.Roof(foot + (0, -height * .66f), height * .32f, height * .24f, Palette.Of("#6B5A4C"));
        // The hub sits .72 of the height up and a sail is .5 long, so even a tip pointing straight
        // down would clear the foot by .22.
        var hub = foot + (0, -height * .72f);
        for (var sail = 0; sail < 4; sail++)
        {
            // The sails stand a quarter turn apart; the extra .5 radians keeps them from forming
            // an upright cross.
            var angle = .5f + sail * MathF.PI / 2;
            var tip = Spot.OnCircle(hub, angle, height * .5f);
            // Gives the cloth its width, a tenth of the mill's height, to one side of the arm
            // only.
            var aside = (tip - hub).Unit.Turned * (height * .1f);
            var cloth = Shape.Sharp(hub.Towards(tip, .16f), hub.Towards(tip, .18f) + aside, tip + aside, tip);
            brush.Fill(cloth, Palette.Of("#F4EEDD"));
            for (var rib = 1; rib < 7; rib++)
            {
                // The six ribs fall at .28 to .88 of the arm, within the cloth, which runs from
                // about .16 to the tip.
                var at = hub.Towards(tip, .16f + rib * .12f);
                brush.Line([at, at + aside * .5f, at + aside], 1.1f, Palette.Ink.Thin(.6f), Pressure.Even);
            }

            brush.Edge(cloth, 1.3f, Palette.Ink);
            // The arm covers the cloth's inner edge. A mill of 200 gets 3.6, while one of 110
            // would get 1.98 and is raised to 2.
            brush.Band([hub, hub.Towards(tip, .5f), tip], MathF.Max(2, height * .018f), Palette.Of("#7A5233"), 1);
        }

        brush.Dot(hub, height * .03f, Palette.Ink);
        brush.Wash(Shape.Oval(foot, height * .7f, height * .08f), Snow, 3, .2f, .1f);
    }

    /// <summary>A pine that has had enough snow.</summary>
    public static void Pine(Brush brush, Spot foot, float height, float lean)
    {
        // The tree has a layer of its own, so that the snow laid under OnInk meets only this pine
        // and not the scene behind it. OnInk is declared inside the block and is therefore
        // released before the layer closes.
        using (brush.Layer())
        {
            brush.GreatPine(foot, height, lean);
            using var onNeedles = brush.OnInk();
            // The snow is centred lean times height away from the foot, 40 to the right for height
            // 400 and lean .1, and lies between .35 and .96 of the way up, leaving the lower trunk
            // bare.
            for (var i = 0; i < 26; i++)
                brush.Wash(Shape.Oval(foot + (lean * height + brush.Sway(height * .28f), -height * brush.Between(.35f, .96f)), height * brush.Between(.1f, .2f), height * .03f), Snow.Thin(.9f), 2, .25f, .1f);
        }

        // Snow on the ground is painted after the layer has closed, since it must reach beyond the
        // tree itself.
        brush.Wash(Shape.Oval(foot, height * .34f, height * .05f), Snow, 4, .2f, .1f);
    }

    private static void SeaOfMist(Brush brush)
    {
        for (var row = 0; row < 4; row++)
        {
            for (var i = 0; i < 13; i++)
            {
                // Odd rows shift by 70, half the spacing of 140, so that the banks overlap like
                // bricks. The four rows lie at 228 to 267, just above the floor's edge.
                Spot at = (Stage.Left + i * 140 + row % 2 * 70 + brush.Sway(30), 228 + row * 13);
                brush.Wash(Shape.Oval(at, brush.Between(150, 260), brush.Between(22, 36)), Snow.Thin(.75f), 7, .4f, .06f, .012f);
            }
        }
    }

    public static void Drifts(Brush brush)
    {
        for (var i = 0; i < 60; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(284, 700));
            // Drifts widen towards the viewer: reach is about 29 at y 284 and 129 at y 700.
            var reach = 26 + (at.Y - 270) * .24f;
            brush.Line([at + (-reach, 0), at + (-reach * .2f, -reach * .12f), at + (reach, reach * .04f)], 2.2f, Palette.Of("#6F879A").Thin(.26f), roughness: .6f);
            brush.Wash(Shape.Oval(at + (0, reach * .12f), reach * 1.7f, reach * .22f), Snow.Thin(.6f), 4, .3f, 0);
        }
    }
}
