/*
 * Paints the woodland scenes, from back to front on one brush. Backdrop lays the sky and four rows
 * of trunks, runs the caller's action for what stands in the clearing, and then adds leaves, floor
 * and litter. Forest wraps Backdrop and puts sunbeams, old trunks, ferns and small lights in
 * front, so a scene's own foreground is drawn after Forest returns. Wending calls Backdrop
 * directly for a barer wood, and LeaningPines uses neither, sharing only Litter.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Where the trees are older than the roads, and listen.</summary>
internal static class Hushwood
{
    private static readonly SKColor Air = Palette.Of("#D6DEC8");

    /// <summary>Toads in session. Visitors will be heard later.</summary>
    public static void MushroomCourt(Brush brush)
    {
        Forest(brush, () =>
        {
            for (var i = 0; i < 13; i++)
            {
                // Runs from -1 at the left through 0 in the middle to 1 at the right, and shapes
                // the ring. Before the sway, the middle mushroom has size 136 at y 256, and the
                // end ones have size 66 at y 270.
                var share = i / 12f * 2 - 1;
                Mushroom(brush, (640 + share * 560, 256 + MathF.Abs(share) * 14), 66 + (1 - MathF.Abs(share)) * 70 + brush.Sway(9), i % 3);
            }

            // The frogs' places are fixed numbers and do not follow the ring above. Alter the
            // ring's curve or sizes and they have to be seated again.
            foreach (var (x, y, size) in new[] { (640f, 116f, 46f), (462, 152, 34), (826, 150, 34), (318, 178, 26), (968, 176, 26) })
                brush.Drawn("frog", (x, y), size, Palette.Of("#7F9F4C"), 2.4f);
        });
        // Drawn after Forest, so these stand in front of its ferns and trunks.
        foreach (var (x, y, size, kind) in new[] { (26f, 400f, 120f, 0), (-90, 560, 210, 1), (1256, 404, 120, 1), (1370, 570, 220, 0), (96, 350, 56, 2), (1186, 352, 56, 2) })
            Mushroom(brush, (x, y), size, kind);
        brush.Drawn("frog", (-86, 334), 74, Palette.Of("#7F9F4C"), 3.4f);
        brush.Drawn("frog", (1374, 334), 74, Palette.Of("#8FA84C"), 3.4f);
    }

    /// <summary>They lean to listen. Talk about the weather.</summary>
    public static void LeaningPines(Brush brush)
    {
        brush.Heavens(Palette.Of("#E6E8D6"), Palette.Of("#8FB0AE").Thin(.9f), Palette.Of("#C9D6C0").Thin(.8f), Palette.Of("#F2E8C4").Thin(.75f));
        brush.Range((640, 216), 1900, 150, 8, .6f, Air);
        brush.Mist((640, 222), 1900, 56, .85f, Air);
        // Rows hold 10, 8 and 6 pines, growing from 130 to 218 and losing haze from .46 to .06.
        // The mist after a row veils it before the next, nearer one is painted.
        for (var row = 0; row < 3; row++)
        {
            for (var i = 0; i < 10 - row * 2; i++)
            {
                var step = 1760f / (10 - row * 2);
                brush.GreatPine((Stage.Left + step * (i + .3f) + brush.Sway(18), 244 + row * 13), 130 + row * 44, .3f + brush.Sway(.05f), .46f - row * .2f, Air);
            }

            brush.Mist((640, 240 + row * 12), 1900, 26, .5f, Air);
        }

        brush.Floor(Palette.Of("#DACDA4"), Palette.Of("#9AA27A"), Palette.Of("#A9824E"), 270);
        Litter(brush);
        brush.Verges(Palette.Of("#8DA06A"), 500, 690);
        brush.StoneLamp((214, 322), 58, .8f);
        // On either side the pine with the higher foot comes first, so the larger and nearer one
        // overlaps it. None of the four gets a haze.
        brush.GreatPine((-120, 470), 430, .34f);
        brush.GreatPine((-260, 690), 560, .36f);
        brush.GreatPine((1250, 450), 400, .3f);
        brush.GreatPine((1360, 690), 540, .3f);
        brush.Mist((640, 300), 1200, 24, .35f, Air);
    }

    /// <summary>Exiles of every faction, with a quorum.</summary>
    public static void CrowParliament(Brush brush)
    {
        Forest(brush, () =>
        {
            foreach (var (x, y, size) in new[] { (640f, 130f, 250f), (430, 160, 190), (850, 160, 190), (250, 186, 140), (1030, 186, 140) })
                brush.Drawn("dead-wood", (x, y), size, Palette.Of("#7A6C5E"), 3.4f);
            for (var i = 0; i < 30; i++)
            {
                var side = brush.Sway(1);
                // The flock forms an arch: side sets both the distance from the middle and the
                // height, so y starts near 66 at the centre and sinks to 150 at a full share,
                // before its own sway.
                Crow(brush, (640 + side * 480, 66 + MathF.Abs(side) * 84 + brush.Sway(34)), brush.Between(17, 30));
            }

            // The boulder's top is at 210 (262 less 52), and the large crow at 194 perches there,
            // so the stone has to be painted first.
            brush.Boulder((640, 262), 150, 52, Palette.Of("#A3A08C"), .1f, Air);
            Crow(brush, (640, 194), 46);
        });
        foreach (var (x, y, size) in new[] { (70f, 344f, 46f), (24, 430, 64), (1214, 350, 48), (1262, 442, 66), (-110, 636, 120), (1400, 640, 124) })
            Crow(brush, (x, y), size);
    }

    /// <summary>One carries the mark, the rest chase.</summary>
    public static void MagpieWood(Brush brush)
    {
        Forest(brush, () =>
        {
            Court.Sheets(brush, (130, 130), (640, 168), 17, 15, 26, cloth: "#C9503C");
            Court.Sheets(brush, (640, 168), (1150, 130), 17, 15, 26, cloth: "#35607A");
            // Both runs of sheets end at (640, 168). The post covers that join, and the target
            // then goes on the post.
            brush.Band([(640, 266), (640, 210), (640, 150)], 9, Palette.Of("#8E6B48"), 2);
            brush.Drawn("archery-target", (640, 176), 74, Palette.Of("#E9DCC0"), 3);
            brush.LanternCord((330, 178), (950, 178), 9, 15, Palette.Of("#C2452F"), .9f);
        });
        // Drawn directly and not through Crow, which would make them dark and add an eye.
        foreach (var (x, y, size) in new[] { (92f, 336f, 38f), (1196, 340, 38), (20, 470, 70), (1270, 480, 70) })
            brush.Drawn("raven", (x, y), size, Palette.Of("#F4F0E4"), 3);
    }

    /// <summary>One street, never straight, never in a hurry.</summary>
    public static void Wending(Brush brush)
    {
        Backdrop(brush, () =>
        {
            // Sorted by Foot, and that order is also the paint order: houses further down the list
            // are nearer, wider and overlap the earlier ones. They alternate left and right of
            // 640, which leaves the street open between them. A new house belongs at the place its
            // Foot gives it.
            var street = new (float X, float Foot, float Width, string Roof)[]
            {
                (560, 214, 74, "#5E6B58"), (700, 222, 86, "#6B5A4C"), (520, 230, 104, "#4F5F4C"), (772, 238, 120, "#5E6B58"), (420, 246, 140, "#6B5A4C"), (900, 254, 164, "#4F5F4C"), (250, 262, 190, "#5E6B58"),
                (1090, 268, 210, "#6B5A4C"), (20, 268, 220, "#4F5F4C"), (1330, 270, 230, "#5E6B58"),
            };
            foreach (var (x, foot, width, roof) in street)
                brush.Hall((x, foot), new HallPlan(width, width * .3f, width * .34f) { Bays = width > 150 ? 5 : 3, Steps = 1, Roof = Palette.Of(roof), Wood = Palette.Of("#6B4A35"), Wall = Palette.Of("#E6DCC0") });
            brush.LanternCord((330, 186), (830, 186), 8, 16, Palette.Of("#C2452F"), .9f);
        });
        // The road's outline runs down its right side and back up the left. It widens from 120 at
        // y 268 to 580 at y 745, while its middle swings from 660 to 710, then 550, then 680, and
        // that makes the bends.
        brush.Wash(Shape.Soft((600, 268), (720, 268), (800, 330), (660, 420), (860, 560), (1000, 745), (420, 745), (500, 560), (440, 420), (620, 330)), Palette.Of("#F0E4C2").Thin(.6f), 9, .3f, 0, .01f);
        Court.Lights(brush);
        brush.Stall((-60, 396), 170, Palette.Of("#4E7F6A"));
        brush.Stall((1330, 404), 170, Palette.Of("#C79A4C"));
        Old(brush, -170, 640, 76);
        Old(brush, 1470, 650, 78);
        brush.Beast("unit.night-cat", (1214, 400), 62, looksLeft: true);
    }

    private static void Forest(Brush brush, Action clearing)
    {
        Backdrop(brush, clearing);
        Sunbeams(brush);
        // Trunks come before the ferns, whose fronds then hide where the bark meets the ground.
        foreach (var (x, y, wide) in new[] { (-24f, 400f, 44f), (-150, 590, 74), (1316, 410, 46), (1446, 610, 78) })
            Old(brush, x, y, wide);

        foreach (var (x, y, size) in new[] { (70f, 352f, 38f), (30, 470, 62), (-60, 690, 110), (1216, 360, 38), (1262, 480, 60), (1350, 700, 112), (120, 700, 70), (1180, 704, 66) })
            Fern(brush, (x, y), size);
        foreach (var (x, y) in new[] { (130f, 210f), (1130, 196), (360, 120), (930, 130), (-70, 300), (1360, 310) })
            brush.Shine(Shape.Oval((x, y), 14, 14), Palette.Of("#D9F08A").Thin(.8f), 5);
        brush.Mist((-40, 560), 420, 70, .4f, Air);
        brush.Mist((1330, 570), 420, 70, .4f, Air);
    }

    /// <summary>Tree behind tree, paler with every row; what stands in the clearing comes before the last two.</summary>
    private static void Backdrop(Brush brush, Action clearing)
    {
        brush.Heavens(Palette.Of("#E0E4CE"), Palette.Of("#8FAE9C").Thin(.9f), Palette.Of("#C3D2B4").Thin(.8f), Palette.Of("#EEE6BE").Thin(.7f));
        // Four rows of 15, 12, 9 and 6 trunks, spread over 1760 units from Stage.Left. From back
        // to front the half-width grows 13, 22, 31, 40 and the haze drops .78, .59, .40, .21.
        for (var depth = 0; depth < 4; depth++)
        {
            for (var i = 0; i < 15 - depth * 3; i++)
            {
                var step = 1760f / (15 - depth * 3);
                var x = Stage.Left + step * (i + .5f) + brush.Sway(step * .3f);
                // The two nearer rows stay out of the clearing, which is 420 to either side of
                // 640. The far rows may cross it, so trees still show behind whatever stands
                // there.
                if (depth < 2 || MathF.Abs(x - 640) > 420)
                    Trunk(brush, (x, 236 + depth * 10), 13 + depth * 9, .78f - depth * .19f);
            }

            brush.Mist((640, 226 + depth * 8), 1900, 56, .75f, Air);
            // Light goes in between the second and third rows, so the nearer trunks stand dark
            // against it.
            if (depth == 1)
                brush.Sunlight((640, 150), 300, Palette.Of("#F6F0C4").Thin(.7f));
        }

        // Runs after all four rows of trunks and their mist, and before the leaves and the floor.
        // Leaves may hang over the top of what it draws, and the ground may cover what reaches
        // below 270.
        clearing();
        for (var i = 0; i < 17; i++)
        {
            // The canopy hangs lowest at the edges: y begins at 4 for the middle cloud and at 31.2
            // for the end ones, before the sway. The test that follows opens a gap of 130 on both
            // sides of the middle.
            Spot at = (Stage.Left + i * 108 + brush.Sway(30), 4 + brush.Sway(18) + MathF.Abs(i - 8) * 3.4f);
            if (MathF.Abs(at.X - 640) > 130)
                LeafyTrees.Cloud(brush, at, brush.Between(62, 96), Palette.Of(brush.Pick("#6F9058", "#5E8052", "#88A35E")));
        }

        brush.Floor(Palette.Of("#D3CFA9"), Palette.Of("#8FA07A"), Palette.Of("#A9824E"), 270);
        Litter(brush);
        brush.Verges(Palette.Of("#7F9A66"), 500, 690);
    }

    private static void Old(Brush brush, float x, float y, float wide)
    {
        // The path ends at y -80, above the picture, so no treetop shows. It keeps climbing only
        // while y is over 260, because its third point is y - 340.
        GreatPines.Trunk(brush, [(x, y), (x + wide * .2f, y - 170), (x - wide * .1f, y - 340), (x + wide * .1f, -80)], wide, 0, Air, Palette.Of("#6E6250"));
        for (var i = 0; i < 5; i++)
        {
            // Shelves are scattered around the foot's x and do not follow the trunk's bend, so
            // some sit further off the bark than others.
            Spot at = (x + brush.Sway(wide * .9f), y - brush.Between(40, 260));
            var shelf = Shape.Soft(at + (-wide * .3f, 2), at + (0, -wide * .2f), at + (wide * .3f, 2), at + (0, wide * .07f));
            brush.Fill(shelf, Palette.Of("#D9A86A"));
            brush.Edge(shelf, 2, Palette.Ink);
        }
    }

    private static void Crow(Brush brush, Spot at, float size)
    {
        brush.Drawn("raven", at, size, Palette.Of("#3A4148"), 2.2f);
        // The eye is a fixed offset, 13.8 left and up for size 46, and matches the raven only as
        // drawn here. It must come after the body.
        brush.Shine(Shape.Oval(at + (-size * .3f, -size * .3f), size * .08f, size * .08f), Palette.Of("#FFE58A"));
    }

    /// <summary>A cap with spots, as wide as a cart. It glimmers at night, which nobody has explained.</summary>
    private static void Mushroom(Brush brush, Spot foot, float size, int kind)
    {
        // Kinds 0 and 1 have their own colours and any other number gets the third, so an unknown
        // kind still draws.
        var cap = Palette.Of(kind switch { 0 => "#C9503C", 1 => "#D98C5A", _ => "#E0BE72" });
        brush.Wash(Shape.Oval(foot, size * .7f, size * .12f), Palette.Ink.Thin(.35f), 4, .3f, 0);
        var stem = Shape.Soft(At(-.12f, 0), At(-.08f, .34f), At(-.1f, .6f), At(.1f, .6f), At(.09f, .34f), At(.14f, 0));
        brush.Fill(stem, Palette.Of("#EFE3C8"));
        // Keeps the shading inside the stem. The block must close before Edge, or the outline
        // would be clipped as well.
        using (brush.Inside(stem))
            brush.Wash(Shape.Oval(At(.1f, .3f), size * .14f, size * .8f), Palette.Of("#8E7C5E").Thin(.7f), size * .03f, .3f, 0);
        // The floor of 1.4 keeps small mushrooms outlined: size 56 would give 1.12, while size 120
        // gives 2.4.
        brush.Edge(stem, MathF.Max(1.4f, size * .02f), Palette.Ink);
        // The pale underside is laid before the hat, which covers its upper part and leaves a rim
        // showing below.
        brush.Fill(Shape.Oval(At(0, .56f), size * .8f, size * .14f), Palette.Of("#D9C7A2"));
        var hat = Shape.Soft(At(-.5f, .54f), At(-.4f, .8f), At(-.16f, .98f), At(.16f, .98f), At(.4f, .8f), At(.5f, .54f), At(0, .62f));
        brush.Fill(hat, cap);
        using (brush.Inside(hat))
        {
            brush.Wash(Shape.Oval(At(.4f, .7f), size * .5f, size * .6f), cap.Darker(.5f).Thin(.6f), size * .06f, .3f, 0);
            foreach (var (x, y, dot) in new[] { (-.26f, .74f, .06f), (-.06f, .86f, .07f), (.16f, .72f, .06f), (.3f, .82f, .04f), (-.38f, .6f, .04f) })
                brush.Dot(At(x, y), size * dot, size * dot * .7f, Palette.Cream);
        }

        // Outside the clip on purpose of its order: the glow may spread past the hat's rim, and
        // the dark outline then goes over it.
        brush.Shine(hat, cap.Mix(Palette.Of("#C9F08A"), .7f).Thin(.42f), size * .05f);
        brush.Edge(hat, MathF.Max(1.6f, size * .024f), Palette.Ink);

        // Turns shares of the size into a point measured from the foot, with up positive. At(.5f,
        // .54f) for size 120 at (26, 400) is (86, 335.2), so the whole mushroom scales with size.
        Spot At(float across, float up) => foot + (across * size, -up * size);
    }

    private static void Trunk(Brush brush, Spot foot, float halfWidth, float haze)
    {
        var lean = brush.Sway(14);
        // One random lean bends the whole trunk, taking .4, 1 and 1.5 of it on the way up. The
        // last point, y -60, lies above the picture.
        Spot[] way = [foot, (foot.X + lean * .4f, foot.Y - 90), (foot.X + lean, foot.Y - 180), (foot.X + lean * 1.5f, -60)];
        GreatPines.Trunk(brush, way, halfWidth, haze, Air, Palette.Of("#71695A"));
    }

    private static void Litter(Brush brush)
    {
        for (var i = 0; i < 260; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(284, 715));
            // Leaves grow with nearness, from about 5.3 at y 284 to 13 at y 715.
            Particles.Petal(
                brush, at, 5 + (at.Y - 270) * .018f, brush.Between(0, 360),
                Palette.Of(brush.Pick("#B98B4C", "#A9A15C", "#C7B078", "#94683C")).Thin(.4f));
        }
    }

    private static void Sunbeams(Brush brush)
    {
        foreach (var (top, width, lean) in new[] { (330f, 46f, 250f), (470, 26, 270), (620, 70, 300), (800, 30, 320), (980, 50, 330) })
        {
            // A beam gets its own layer, so the fade from top to bottom touches that beam and not
            // the picture beneath. The fade has to follow the glow and come before the layer
            // closes at the end of the turn.
            using var layer = brush.Layer();
            // Beams widen to 2.6 times as they fall and shift by lean: the first covers 330 to 376
            // at the top and 580 to 699.6 at y 560.
            brush.Glow(Shape.Sharp((top, -10), (top + width, -10), (top + width * 2.6f + lean, 560), (top + lean, 560)), Palette.Of("#FFF6CE").Thin(.3f), 14);
            brush.FadeLayer((0, 0), (0, 560), 1, 0);
        }
    }

    private static void Fern(Brush brush, Spot foot, float size)
    {
        for (var i = 0; i < 7; i++)
        {
            var reach = (i - 3) / 3f;
            // Seven fronds fan out with reach from -1 to 1. The middle tip rises 1.05 of the size
            // and the outer ones .5, which rounds the fern's crown.
            var tip = foot + (reach * size, -size * (1.05f - reach * reach * .55f));
            Spot[] frond = [foot, foot.Towards(tip, .55f) + (0, -size * .18f), tip];
            var green = Palette.Of(i % 2 == 0 ? "#5E7F48" : "#7F9F5C");
            brush.Line(frond, size * .04f, green.Darker(.3f), Pressure.Nail);
            var line = Curve.Open(frond);
            // Leaflets start a little way up the stalk and stop short of the tip. They shrink as
            // they go, and dividing by 19 leaves the last one about a quarter of the full length
            // instead of nothing.
            for (var leaf = 2; leaf < 15; leaf++)
            {
                var at = Curve.Along(line, leaf / 15f);
                // Turns the share along the frond into an index, held to Length - 2 so that a
                // point always follows it. With 10 points, leaf 14 gives 9 and is held to 8.
                var along = Curve.Direction(line, Math.Min(line.Length - 2, (int)(leaf / 15f * line.Length)));
                var length = size * .2f * (1 - leaf / 19f);
                foreach (var side in new[] { -1, 1 })
                    brush.Line(
                        [at, at + along.Turned * (side * length * .6f) + along * (length * .2f), at + along.Turned * (side * length) + along * (length * .5f)],
                        size * .045f, green, Pressure.Swell, .2f);
            }
        }
    }
}
