/*
 * Gives the brush the calls that grounds are built from, and the measures they share. Heavens
 * comes first and Floor after the scenery, because the sky reaches below the horizon and the floor
 * covers that strip; Paving, Verges and AreaGrounds then go on top of the floor. The long joints
 * of Paving run to one vanishing point. AreaGrounds takes the arena's areas from the tables, moves
 * the brush to each and lets AreaGround choose the marks by terrain.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What all grounds share: a sky, a floor that runs to one vanishing point and stays quiet, and the signs of what each area is made of.</summary>
internal static class Stage
{
    /// <summary>Where the floor ends and the scenery begins.</summary>
    public const float Horizon = 270;

    public const float Left = -ArenaWorks.Beyond;
    public const float Right = ArenaWorks.Width + ArenaWorks.Beyond;

    /// <summary>
    /// SKRect takes edges and not sizes: from -220 to 1500, which is 1720 wide.
    /// </summary>
    public static SKRect All => new(Left, 0, Right, ArenaWorks.Height);

    /// <summary>
    /// Lies far above the picture, so the joints draw together gently: 128 apart at y = 730, about
    /// 77 apart at the horizon.
    /// </summary>
    private static readonly Spot Vanishing = (640, -420);

    public static void Heavens(this Brush brush, SKColor paper, params SKColor[] sky)
    {
        brush.Paper(All, paper, .6f);
        // Goes 30 below the horizon, so no bare paper shows where sky and floor meet.
        brush.Sky(new SKRect(Left, 0, Right, Horizon + 30), sky);
    }

    /// <summary>Bare ground with a few clouds of colour in it.</summary>
    public static void Floor(this Brush brush, SKColor ground, SKColor cloud, SKColor second, float horizon = Horizon)
    {
        // Reaches 20 past the sides and the lower edge, which keeps the rim of the washes out of
        // the picture.
        var floor = Shape.Sharp((Left - 20, horizon), (Right + 20, horizon), (Right + 20, 740), (Left - 20, 740));
        brush.Wash(floor, ground, 3, .14f, 0, .01f);
        brush.Wash(floor, cloud.Thin(.3f), 6, .85f, 0, .006f);
        brush.Wash(floor, second.Thin(.18f), 6, .9f, 0, .004f);
    }

    /// <summary>Joints between slabs; faint, for figures and names stand on them.</summary>
    public static void Paving(this Brush brush, SKColor joint, float opacity = .2f)
    {
        // Fifteen to either side, because the joints close in as they rise: at the horizon they
        // still span about -515 to 1795, wider than the picture.
        for (var i = -15; i <= 15; i++)
        {
            Spot near = (640 + i * 128, 730);
            brush.Line(
                [Vanishing.Towards(near, (Horizon + 2 - Vanishing.Y) / (near.Y - Vanishing.Y)), Vanishing.Towards(near, .8f), near],
                1.6f, joint.Thin(opacity), Pressure.Even, .9f);
        }

        var step = 24f;
        // The step grows before it is added, so the gaps widen towards the viewer: 274, then about
        // 302.1, then 334.9.
        for (var y = Horizon + 4; y < 730; y += step *= 1.17f)
            brush.Line([(Left, y), (640, y + brush.Sway(2)), (Right, y)], 1.7f, joint.Thin(opacity), Pressure.Even, .9f);
        for (var i = 0; i < 46; i++)
        {
            Spot at = (brush.Between(Left, Right), brush.Between(290, 710));
            brush.Line([at, at + (brush.Between(6, 16), 5), at + (brush.Between(10, 36), brush.Between(3, 13))], 1.3f, joint.Thin(opacity * 1.3f), roughness: .6f);
        }
    }

    /// <summary>Grass at both sides, where the floor ends.</summary>
    /// <param name="brush">The hand.</param>
    /// <param name="grass">Its colour.</param>
    /// <param name="far">How far from the middle it begins at the horizon.</param>
    /// <param name="near">How far at the lower edge.</param>
    public static void Verges(this Brush brush, SKColor grass, float far = 480, float near = 700)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var edge = new Spot[13];
            for (var i = 0; i < edge.Length; i++)
            {
                var share = i / (edge.Length - 1f);
                // The share runs from 0 at the horizon to 1 at the lower edge. With far at 500 and
                // near at 720 the middle point lies 610 from the centre, give or take a sway that
                // grows as the edge comes nearer.
                edge[i] = (640 + side * (far + (near - far) * share + brush.Sway(7 + share * 12)), Horizon + 6 + share * 470);
            }

            // Two corners 960 from the middle close the shape, 100 past the side of the picture.
            var verge = new Shape([.. Curve.Open(edge), new SKPoint(640 + side * 960, 745), new SKPoint(640 + side * 960, Horizon + 4)]);
            brush.Wash(verge, grass.Thin(.8f), 3, .45f, .25f, .01f);
            brush.Wash(verge, grass.Darker(.4f).Thin(.35f), 12, .8f, 0, .012f);
            var line = Curve.Open(edge);
            for (var i = 0; i < 150; i++)
            {
                var share = brush.Chance();
                var size = 8 + share * 22;
                // Multiplying two random factors gathers the blades near the edge and leaves a few
                // far off. Only one factor loses its sign, so blades can fall on either side of
                // the edge; the last six units push them outwards.
                var root = Curve.Along(line, share) + (side * MathF.Abs(brush.Sway(1)) * brush.Sway(1) * 160 + side * 6, brush.Sway(6));
                brush.Line(
                    [root, root + (brush.Sway(size * .15f), -size * .55f), root + (brush.Sway(size * .45f), -size)],
                    1 + share * 2, grass.Mix(Palette.Of(i % 4 == 0 ? "#E6DFA8" : "#2F4632"), .5f).Thin(.8f), Pressure.Nail);
            }
        }
    }

    /// <summary>A little of what each area is: stones, grass, a puddle. It must not fight with whoever stands there.</summary>
    public static void AreaGrounds(this Brush brush, string arena)
    {
        var tables = Atelier.Tables.Arenas;
        foreach (var area in tables[arena].Areas)
        {
            var place = tables.AreaOf(area.At);
            // Undone at the end of each pass, so that one area's shift and scale do not carry over
            // to the next.
            using var moved = brush.Moved(place.X, place.Y, place.Scale);
            AreaGround(brush, area.Terrain);
        }
    }

    /// <summary>
    /// Everything here is measured from the area's own point, with up as negative y. A terrain
    /// without a case leaves the floor as it is.
    /// </summary>
    private static void AreaGround(Brush brush, World.Terrain terrain)
    {
        switch (terrain)
        {
            case World.Terrain.Rocks:
                foreach (var (x, y, size) in new[] { (-92f, -6f, 25f), (-72, -22, 18), (82, -18, 27), (98, 0, 17), (60, 30, 14) })
                    Stone(brush, (x, y), size);
                break;
            case World.Terrain.Wall:
                LowWall(brush);
                break;
            case World.Terrain.Ledge:
                Ledge(brush);
                break;
            case World.Terrain.Thicket:
                for (var i = 0; i < 44; i++)
                {
                    var side = i % 2 == 0 ? -1 : 1;
                    // Blades alternate between left and right and begin 58 from the middle, which
                    // leaves room for whoever stands there.
                    Spot at = (side * brush.Between(58, 112), brush.Sway(20));
                    brush.Line(
                        [at, at + (brush.Sway(3), -9), at + (brush.Sway(10), -brush.Between(13, 27))],
                        2.4f, Palette.Of(i % 3 == 0 ? "#8FA86C" : "#56704A").Thin(.75f), Pressure.Nail);
                }

                break;
            case World.Terrain.Spring or World.Terrain.Water:
                // Both are the same puddle in two widths; its height and the spread of the ripples
                // follow from this number.
                var wide = terrain == World.Terrain.Water ? 168 : 112;
                brush.Wash(Shape.Oval((0, 2), wide, wide * .32f), Palette.Water.Thin(.42f), 4, .4f, .4f);
                for (var i = 0; i < 5; i++)
                {
                    Spot at = (brush.Sway(wide * .3f), brush.Sway(wide * .08f));
                    brush.Line([at + (-12, 0), at + (0, -1.5f), at + (12, 0)], 1.7f, Palette.Azurite.Thin(.35f));
                }

                break;
            case World.Terrain.Fog:
                brush.Mist((0, 4), 210, 42, .5f);
                break;
            case World.Terrain.Rooftop:
                // Planks laid out for those who like to stand a little higher.
                var deck = Shape.Sharp((-84, -22), (84, -22), (98, 24), (-98, 24));
                brush.Wash(deck, Palette.Of("#B99B6E").Thin(.5f), 1.2f, .3f, .3f);
                // The lines fan out with the deck: the outermost go from 76 to 88, within its
                // edges at 84 and 98.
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
        // The same outline, 11 lower and darker, makes the side of the stone. It has to come
        // first, and the shift has to end before the top is painted over it.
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
        for (var i = 0; i < 15; i++)
        {
            var x = -76 + i * 11f;
            // Joints lie 11 apart and change rows each time, so within a row they are 22 apart and
            // sit midway between those of the other row.
            var isUpper = i % 2 == 0;
            brush.Line([(x, isUpper ? -36 : -28), (x, isUpper ? -32 : -24), (x, isUpper ? -28 : -20)], 1.3f, Palette.Ink.Thin(.5f), Pressure.Even);
        }

        brush.Line([(-80, -28), (0, -28), (80, -28)], 1.2f, Palette.Ink.Thin(.4f), Pressure.Even, .4f);
        brush.Line([(-83, -37), (0, -37.5f), (83, -37)], 4.4f, Palette.Of("#8A8474"), Pressure.Even, .2f);
        brush.Line([(-80, -20), (0, -19.5f), (80, -20)], 1.6f, Palette.Ink.Thin(.6f), Pressure.Even, .4f);
    }

    private static void Stone(Brush brush, Spot foot, float size)
    {
        // The outline is measured from the foot in parts of the size: at 25 its points span 25
        // across, rise 14 and dip 2 below the foot.
        var stone = Shape.Soft(
            foot + (-size * .5f, 0), foot + (-size * .36f, -size * .42f), foot + (size * .06f, -size * .56f), foot + (size * .42f, -size * .34f),
            foot + (size * .5f, 0), foot + (0, size * .08f));
        brush.Fill(stone, Palette.Of("#C9C0AB"));
        // The shade is cut larger than the stone on the right, so it is held inside the outline.
        // The edge is drawn after that hold ends and keeps its full width.
        using (brush.Inside(stone))
            brush.Wash(
                Shape.Soft(foot + (0, -size * .6f), foot + (size * .6f, -size * .5f), foot + (size * .6f, size * .2f), foot + (-size * .1f, size * .2f)),
                Palette.Of("#6E6A5C").Thin(.55f), 2, .3f, 0);
        brush.Edge(stone, 1.5f, Palette.Ink.Thin(.6f));
    }
}
