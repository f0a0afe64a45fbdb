/*
 * Makes one small picture for each kind of terrain except open ground. Works pairs a path with a
 * drawing callback, and the callback moves the origin near the picture's middle before Draw picks
 * the shapes for that terrain. All the shapes are therefore written in coordinates around zero,
 * with negative y going up. The more involved ones have their own methods, and the rest are
 * painted directly in the switch.
 */
using Mistvale.World;

namespace Mistvale.Artist;

/// <summary>
/// A little of what an area is made of: stones, grass, a puddle. The game lays it on any land. It must not fight with whoever
/// stands there.
/// </summary>
internal static class TerrainSigns
{
    /// <summary>
    /// With the origin moved, a drawing has 130 to either side, 62 above and 54 below. Keep new
    /// shapes within that.
    /// </summary>
    private const float Width = 260;
    private const float Height = 116;

    /// <summary>
    /// The path comes from the enum name, so Terrain.Rooftop becomes terrain/rooftop.png, and
    /// renaming a value renames its picture. The sequence is lazy and builds new Picture objects
    /// each time it is enumerated.
    /// </summary>
    public static IEnumerable<Work> Works => Enum.GetValues<Terrain>().Where(terrain => terrain != Terrain.OpenGround).Select(terrain =>
        new Picture($"terrain/{terrain.ToString().ToLowerInvariant()}.png", Width, Height, brush =>
        {
            using (brush.Moved(Width / 2, Height / 2 + 4))
                Draw(brush, terrain);
        }));

    private static void Draw(Brush brush, Terrain terrain)
    {
        // There is no default case: a terrain without a branch here still gets a picture, but
        // nothing is drawn in it.
        switch (terrain)
        {
            case Terrain.Rocks:
                // The stones keep to both sides and leave roughly -63 to 53 free in the middle.
                foreach (var (x, y, size) in new[] { (-92f, -6f, 25f), (-72, -22, 18), (82, -18, 27), (98, 0, 17), (60, 30, 14) })
                    Stone(brush, (x, y), size);
                break;
            case Terrain.Wall:
                LowWall(brush);
                break;
            case Terrain.Ledge:
                Ledge(brush);
                break;
            case Terrain.Thicket:
                for (var i = 0; i < 44; i++)
                {
                    // Even and odd turns alternate sides, 22 blades each, and none is rooted
                    // nearer the middle than 58. Colour goes by thirds instead, so both sides get
                    // light and dark blades.
                    var side = i % 2 == 0 ? -1 : 1;
                    Spot at = (side * brush.Between(58, 112), brush.Sway(20));
                    brush.Line(
                        [at, at + (brush.Sway(3), -9), at + (brush.Sway(10), -brush.Between(13, 27))],
                        2.4f, Palette.Of(i % 3 == 0 ? "#8FA86C" : "#56704A").Thin(.75f), Pressure.Nail);
                }

                break;
            case Terrain.Spring or Terrain.Water:
                // Both terrains share one drawing; only this width differs. The pool's depth and
                // the scatter of the ripples are fractions of it.
                var wide = terrain == Terrain.Water ? 168 : 112;
                brush.Wash(Shape.Oval((0, 2), wide, wide * .32f), Palette.Water.Thin(.42f), 4, .4f, .4f);
                for (var i = 0; i < 5; i++)
                {
                    Spot at = (brush.Sway(wide * .3f), brush.Sway(wide * .08f));
                    brush.Line([at + (-12, 0), at + (0, -1.5f), at + (12, 0)], 1.7f, Palette.Azurite.Thin(.35f));
                }

                break;
            case Terrain.Fog:
                brush.Mist((0, 2), 140, 38, .55f);
                break;
            case Terrain.Rooftop:
                // Planks laid out for those who like to stand a little higher.
                var deck = Shape.Sharp((-84, -22), (84, -22), (98, 24), (-98, 24));
                brush.Wash(deck, Palette.Of("#B99B6E").Thin(.5f), 1.2f, .3f, .3f);
                // The joints spread from 19 apart at the back to 22 at the front, as the deck
                // itself widens. The middle point, 20.5 at y 1, is halfway, which keeps them
                // straight.
                for (var i = -4; i <= 4; i++)
                    brush.Line([(i * 19, -22), (i * 20.5f, 1), (i * 22, 24)], 1.5f, Palette.Ink.Thin(.3f), Pressure.Even, .5f);
                brush.Line([(-98, 25), (0, 26), (98, 25)], 3.4f, Palette.Of("#6B4A2C").Thin(.6f), Pressure.Even, .3f);
                break;
        }
    }

    /// <summary>A flat stone, a hand higher than the rest.</summary>
    private static void Ledge(Brush brush)
    {
        var top = Shape.Soft((-98, -2), (-62, -27), (8, -33), (70, -26), (100, 0), (66, 25), (-4, 31), (-70, 24));
        // The same outline is painted first in a dark colour 11 lower. The light top then covers
        // all but a strip along the front, which reads as the stone's thickness.
        using (brush.Moved(0, 11))
        {
            brush.Wash(top, Palette.Of("#6E6657").Thin(.6f), 2, .4f, 0);
            brush.Edge(top, 1.4f, Palette.Ink.Thin(.4f));
        }

        brush.Wash(top, Palette.Of("#DDD3BB").Thin(.95f), .8f, .12f, .15f);
        brush.Edge(top, 1.6f, Palette.Ink.Thin(.5f));
        brush.Line([(-52, -12), (-30, -4), (-36, 9), (-14, 17)], 1.5f, Palette.Ink.Thin(.3f), Pressure.Nail, .6f);
    }

    private static void LowWall(Brush brush)
    {
        var wall = Shape.Sharp((-80, -20), (-80, -36), (80, -36), (80, -20));
        brush.Wash(Shape.Oval((0, -18), 176, 12), Palette.Ink.Thin(.25f), 4, .3f, 0);
        brush.Fill(wall, Palette.Of("#CDC3AB"));
        brush.Wash(wall, Palette.Of("#7D7766").Thin(.4f), 1, .6f, 0, .04f);
        // The joints are 11 apart and alternate between the upper and the lower course, so within
        // one course they are 22 apart and the stones are staggered. The courses meet at -28.
        for (var i = 0; i < 15; i++)
        {
            var x = -76 + i * 11f;
            var isUpper = i % 2 == 0;
            brush.Line([(x, isUpper ? -36 : -28), (x, isUpper ? -32 : -24), (x, isUpper ? -28 : -20)], 1.3f, Palette.Ink.Thin(.5f), Pressure.Even);
        }

        brush.Line([(-80, -28), (0, -28), (80, -28)], 1.2f, Palette.Ink.Thin(.4f), Pressure.Even, .4f);
        // The capping stone overhangs the wall by 3 on each side and is painted late, to cover the
        // upper ends of the joints.
        brush.Line([(-83, -37), (0, -37.5f), (83, -37)], 4.4f, Palette.Of("#8A8474"), Pressure.Even, .2f);
        brush.Line([(-80, -20), (0, -19.5f), (80, -20)], 1.6f, Palette.Ink.Thin(.6f), Pressure.Even, .4f);
    }

    /// <summary>
    /// Foot is the middle of the base, and size is the full width, with the top a little over half
    /// of that above the foot.
    /// </summary>
    private static void Stone(Brush brush, Spot foot, float size)
    {
        var stone = Shape.Soft(
            foot + (-size * .5f, 0), foot + (-size * .36f, -size * .42f), foot + (size * .06f, -size * .56f), foot + (size * .42f, -size * .34f),
            foot + (size * .5f, 0), foot + (0, size * .08f));
        brush.Fill(stone, Palette.Of("#C9C0AB"));
        // The shade reaches .6 of the size to the right, past the outline at .5, so it has to be
        // confined to the stone. Only its left edge shows, as the border between light and shadow.
        using (brush.Inside(stone))
            brush.Wash(
                Shape.Soft(foot + (0, -size * .6f), foot + (size * .6f, -size * .5f), foot + (size * .6f, size * .2f), foot + (-size * .1f, size * .2f)),
                Palette.Of("#6E6A5C").Thin(.55f), 2, .3f, 0);
        brush.Edge(stone, 1.5f, Palette.Ink.Thin(.6f));
    }
}
