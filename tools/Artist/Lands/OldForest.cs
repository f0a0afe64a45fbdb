/*
 * Paints a deep forest with a giant stone gate in a clearing onto the given brush. Draw sets four
 * rows of trunks from far to near, with mist after each row and the gate between the second and
 * the third, then closes the top with Canopy and the bottom with the floor. Litter, Sunbeams and
 * Sides follow as the nearer layers. The middle round x 640 is kept open in the near rows and the
 * canopy, so that the gate stays in view.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Where the trees are older than the roads. Somebody very large has left a doorstep here.</summary>
internal static class OldForest
{
    private static readonly SKColor Air = Palette.Of("#D6DEC8");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#E0E4CE"), Palette.Of("#8FAE9C").Thin(.9f), Palette.Of("#C3D2B4").Thin(.8f), Palette.Of("#EEE6BE").Thin(.7f));
        for (var depth = 0; depth < 4; depth++)
        {
            // Rows thin out as they come nearer: 15, 12, 9 and 6 places, each in an equal slice of
            // 1760. The slices grow from about 117 to 293, while the half width of a trunk goes
            // from 13 to 40.
            for (var i = 0; i < 15 - depth * 3; i++)
            {
                // From .78 in the farthest row down to .21 in the nearest, so distant trunks fade
                // into Air.
                var haze = .78f - depth * .19f;
                var step = 1760f / (15 - depth * 3);
                var x = Stage.Left + step * (i + .5f) + brush.Sway(step * .3f);
                // Only the two rows in front of the gate leave the middle free. The rows behind it
                // may fill it.
                if (depth > 1 && MathF.Abs(x - 640) < 230)
                    continue;

                Trunk(brush, (x, 236 + depth * 10), 13 + depth * 9, haze);
            }

            brush.Mist((640, 226 + depth * 8), 1900, 56, .75f, Air);
            // Drawn after the second row's mist and before the third row, so near trunks and two
            // more mists pass in front of the gate.
            if (depth == 1)
                Doorstep(brush);
        }

        Canopy(brush);
        brush.Floor(Palette.Of("#D3CFA9"), Palette.Of("#8FA07A"), Palette.Of("#A9824E"), 270);
        Litter(brush);
        brush.Verges(Palette.Of("#7F9A66"), 500, 690);
        Sunbeams(brush);
        Sides(brush);
    }

    private static void Trunk(Brush brush, Spot foot, float halfWidth, float haze)
    {
        var lean = brush.Sway(14);
        // The lean grows unevenly on the way up, by .4, 1 and 1.5 of its value, which bends the
        // trunk a little. It ends at y -60, higher than the canopy clouds, so that no cut top
        // shows below them.
        Spot[] way = [foot, (foot.X + lean * .4f, foot.Y - 90), (foot.X + lean, foot.Y - 180), (foot.X + lean * 1.5f, -60)];
        GreatPines.Trunk(brush, way, halfWidth, haze, Air, Palette.Of("#71695A"));
    }

    /// <summary>A stair of four stones and a gate of three, each as high as a house.</summary>
    private static void Doorstep(Brush brush)
    {
        brush.Sunlight((640, 150), 240, Palette.Of("#F6F0C4").Thin(.7f));
        brush.Boulder((520, 250), 84, 190, Palette.Of("#A3A38E"), .18f, Air);
        brush.Boulder((762, 250), 90, 184, Palette.Of("#A3A38E"), .18f, Air);
        brush.Rock([(462, 96), (486, 58), (560, 44), (650, 40), (742, 46), (806, 60), (822, 92), (760, 104), (520, 106)], Palette.Of("#B1B09A"), .14f, Air);
        // Three steps from the back forward, each 44 wider to either side and 20 lower than the
        // last. A stone reaches 28 below its top, so the next one covers its lowest 8.
        for (var i = 0; i < 3; i++)
        {
            var half = 176 + i * 44f;
            var top = 208 + i * 20f;
            brush.Rock(
                [(640 - half, top + 24), (640 - half + 6, top + 3), (640 - half * .5f, top), (640, top - 2), (640 + half * .5f, top + 1), (640 + half - 5, top + 3), (640 + half, top + 24), (640, top + 28)],
                Palette.Of("#B7B49C"), .1f, Air);
        }

        // Moss hanging from the lintel: roots at y 44 to 62 and tips 12 to 34 lower, with one tuft
        // in three in the lighter green.
        for (var i = 0; i < 120; i++)
        {
            Spot at = (brush.Between(464, 820), brush.Between(44, 62));
            brush.Line(
                [at, at + (brush.Sway(3), 8), at + (brush.Sway(5), brush.Between(12, 34))],
                3, Palette.Of(i % 3 == 0 ? "#A9BE7A" : "#6F8A5A").Thin(.8f), Pressure.Nail);
        }
    }

    private static void Canopy(Brush brush)
    {
        for (var i = 0; i < 17; i++)
        {
            Spot at = (Stage.Left + i * 108 + brush.Sway(30), 4 + brush.Sway(18) + MathF.Abs(i - 8) * 3.4f);
            // Tests the place after the sway, so the gap of 130 either side holds for where the
            // cloud really lands. The clouds hang about 27 lower at the ends than in the middle.
            if (MathF.Abs(at.X - 640) > 130)
                LeafyTrees.Cloud(brush, at, brush.Between(62, 96), Palette.Of(brush.Pick("#6F9058", "#5E8052", "#88A35E")));
        }
    }

    private static void Litter(Brush brush)
    {
        for (var i = 0; i < 260; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(284, 715));
            // Size follows depth: about 5.3 at y 284 and 13 at y 715.
            Particles.Petal(
                brush, at, 5 + (at.Y - 270) * .018f, brush.Between(0, 360),
                Palette.Of(brush.Pick("#B98B4C", "#A9A15C", "#C7B078", "#94683C")).Thin(.4f));
        }
    }

    private static void Sunbeams(Brush brush)
    {
        foreach (var (top, width, lean) in new[] { (330f, 46f, 250f), (470, 26, 270), (620, 70, 300), (800, 30, 320), (980, 50, 330) })
        {
            // A layer for each beam, closed at the end of its turn of the loop. The fade must come
            // after the glow and before that close, so that it thins this beam alone.
            using var layer = brush.Layer();
            // The foot is 2.6 times as wide as the top and moved right by lean. The first beam
            // covers 330 to 376 at the top and 580 to about 700 at y 560, where the fade reaches
            // 0.
            brush.Glow(Shape.Sharp((top, -10), (top + width, -10), (top + width * 2.6f + lean, 560), (top + lean, 560)), Palette.Of("#FFF6CE").Thin(.3f), 14);
            brush.FadeLayer((0, 0), (0, 560), 1, 0);
        }
    }

    private static void Sides(Brush brush)
    {
        foreach (var (x, y, wide) in new[] { (-24f, 400f, 44f), (-150, 590, 74), (1316, 410, 46), (1446, 610, 78) })
        {
            GreatPines.Trunk(brush, [(x, y), (x + wide * .2f, y - 170), (x - wide * .1f, y - 340), (x + wide * .1f, -80)], wide, 0, Air, Palette.Of("#6E6250"));
            for (var i = 0; i < 5; i++)
            {
                Spot at = (x + brush.Sway(wide * .9f), y - brush.Between(40, 260));
                // The outline is written again for the ink edge below, so a change of shape has to
                // be made in both.
                brush.Fill(Shape.Soft(at + (-wide * .3f, 2), at + (0, -wide * .2f), at + (wide * .3f, 2), at + (0, wide * .07f)), Palette.Of("#D9A86A"));
                brush.Edge(Shape.Soft(at + (-wide * .3f, 2), at + (0, -wide * .2f), at + (wide * .3f, 2), at + (0, wide * .07f)), 2, Palette.Ink);
            }
        }

        foreach (var (x, y, size) in new[]
        {
            (70f, 352f, 38f), (30, 470, 62), (-60, 690, 110), (1216, 360, 38), (1262, 480, 60), (1350, 700, 112), (120, 700, 70), (1180, 704, 66),
        })
            Fern(brush, (x, y), size);
        brush.Drawn("raven", (1196, 246), 38, Palette.Of("#3A4148"), 2.4f);
        brush.Drawn("mushroom-gills", (96, 424), 44, Palette.Of("#C9503C"), 3);
        brush.Drawn("mushroom-gills", (128, 440), 28, Palette.Of("#E3C07A"), 2.4f);
        brush.Mist((-40, 560), 420, 70, .4f, Air);
        brush.Mist((1330, 570), 420, 70, .4f, Air);
    }

    private static void Fern(Brush brush, Spot foot, float size)
    {
        for (var i = 0; i < 7; i++)
        {
            // Goes from -1 to 1 in thirds, with 0 for the upright frond.
            var reach = (i - 3) / 3f;
            // Outer fronds are lower because the square of reach is taken off. At size 60 the
            // middle tip is 63 up, and the outermost are 60 to the side and 30 up.
            var tip = foot + (reach * size, -size * (1.05f - reach * reach * .55f));
            Spot[] frond = [foot, foot.Towards(tip, .55f) + (0, -size * .18f), tip];
            var green = Palette.Of(i % 2 == 0 ? "#5E7F48" : "#7F9F5C");
            brush.Line(frond, size * .04f, green.Darker(.3f), Pressure.Nail);
            var line = Curve.Open(frond);
            for (var leaf = 2; leaf < 15; leaf++)
            {
                var at = Curve.Along(line, leaf / 15f);
                // Turns the leaf's share of the way into a point index and holds it at the last
                // but one, so that there is still a point after it to give a direction near the
                // tip.
                var along = Curve.Direction(line, Math.Min(line.Length - 2, (int)(leaf / 15f * line.Length)));
                // Leaves shorten towards the tip, from about .18 of size to .05. The divisor 19 is
                // more than the last leaf, 14, so the length stays above zero.
                var length = size * .2f * (1 - leaf / 19f);
                foreach (var side in new[] { -1, 1 })
                    brush.Line(
                        [at, at + along.Turned * (side * length * .6f) + along * (length * .2f), at + along.Turned * (side * length) + along * (length * .5f)],
                        size * .045f, green, Pressure.Swell, .2f);
            }
        }
    }
}
