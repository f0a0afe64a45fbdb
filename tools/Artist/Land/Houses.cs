/*
 * Paints one house, or a town of five, from flat shapes and ink lines. A house hangs on the middle
 * of its ground line, and its parts are fractions of width and height, with y shrinking upwards.
 * House lays wall, door, windows and beams, then calls HouseRoof, which comes last because it
 * covers the tops of wall and posts.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Houses as the map shows them: a pale wall under a dark roof with raised corners.</summary>
internal static class Houses
{
    private static readonly SKColor Slate = Palette.Of("#4A4E52");
    private static readonly SKColor BrownTiles = Palette.Of("#5C5148");
    private static readonly SKColor Plaster = Palette.Of("#F3E9D2");

    public static void House(this Brush brush, Spot foot, float width, float height, SKColor? roof = null, SKColor? wall = null, SKColor? door = null)
    {
        // The wall takes only .8 of the width, which leaves the roof room to overhang.
        var half = width * .4f;
        brush.Fill(Shape.Sharp(foot + (-half, 0), foot + (-half, -height * .5f), foot + (half, -height * .5f), foot + (half, 0)), wall ?? Plaster);
        brush.Fill(
            Shape.Sharp(foot + (-width * .09f, 0), foot + (-width * .09f, -height * .36f), foot + (width * .09f, -height * .36f), foot + (width * .09f, 0)),
            door ?? Palette.Of("#6B3B28"));
        foreach (var side in new[] { -1, 1 })
        {
            // Side mirrors the window about the door: at width 50 it runs from 7.5 to 17, clear of
            // the door's edge at 4.5 and the wall's at 20.
            var window = Shape.Sharp(
                foot + (side * width * .15f, -height * .1f), foot + (side * width * .15f, -height * .38f), foot + (side * width * .34f, -height * .38f),
                foot + (side * width * .34f, -height * .1f));
            brush.Shine(window, Palette.Of("#FFB24E").Thin(.6f), width * .09f);
            brush.Shine(window, Palette.Of("#E6A84A"));
        }

        Beam(foot + (-half, 0), foot + (-half, -height * .5f), width * .03f + 1.1f);
        Beam(foot + (half, 0), foot + (half, -height * .5f), width * .03f + 1.1f);
        Beam(foot + (-width * .42f, 0), foot + (width * .42f, 0), width * .02f + .9f);
        brush.HouseRoof(foot, width, height, roof ?? Slate);

        void Beam(Spot from, Spot to, float thick) => brush.Line([from, from.Towards(to, .5f), to], thick, Palette.Ink, Pressure.Even, .2f);
    }

    /// <summary>A town: five houses on trodden ground.</summary>
    public static void Town(this Brush brush, Spot middle, float size)
    {
        brush.Wash(
            Shape.Soft(middle + (-size * 1.3f, 0), middle + (0, -size * .7f), middle + (size * 1.3f, 0), middle + (0, size * .45f)),
            Palette.Of("#E8D3A6").Thin(.85f), 8, .3f, 0);
        brush.House(middle + (-size * .55f, -size * .22f), size * .62f, size * .55f);
        brush.House(middle + (size * .5f, -size * .26f), size * .66f, size * .6f);
        // The largest house goes on after the two behind it and before the two in front, since
        // later paint covers earlier.
        brush.House(middle + (-size * .05f, -size * .05f), size * .8f, size * .78f, BrownTiles);
        brush.House(middle + (size * .72f, size * .1f), size * .5f, size * .44f);
        brush.House(middle + (-size * .78f, size * .12f), size * .5f, size * .44f, BrownTiles);
    }

    public static void HouseRoof(this Brush brush, Spot foot, float width, float height, SKColor colour)
    {
        // The eaves dip to .46 of the height, below the wall's top at .5, so no gap shows between
        // them.
        var roof = Shape.Soft(
            At(-.64f, .52f), At(-.42f, .6f), At(-.3f, .94f), At(0, .96f), At(.3f, .94f), At(.42f, .6f), At(.64f, .52f), At(.3f, .47f), At(0, .46f), At(-.3f, .47f));
        brush.Fill(roof, colour);
        using (brush.Inside(roof))
        {
            // A roof 54 wide gives 7 and so eight strokes, as the loop counts both ends; under 42
            // wide it stays at 5.
            var tiles = Math.Max(5, (int)(width / 7));
            for (var i = 0; i <= tiles; i++)
            {
                // Place runs from -.5 to .5, and its growing factors fan the strokes from .31 of
                // the width at the ridge to .6 at the eaves.
                var place = i / (float)tiles - .5f;
                brush.Line(
                    [At(place * .62f, .95f), At(place * .9f, .7f), At(place * 1.2f, .46f)], width * .014f + .7f,
                    (i % 2 == 0 ? Palette.Ink : Palette.Of("#C9C6B8")).Thin(.55f), Pressure.Even, .2f);
            }
        }

        // Drawn after the clip has ended, so the ridge may stick out past the roof.
        brush.Line([At(-.34f, .99f), At(0, .96f), At(.34f, .99f)], width * .045f + 1.4f, Palette.Ink, Pressure.Even, .2f);
        brush.Line([At(-.66f, .55f), At(-.3f, .47f), At(.3f, .47f), At(.66f, .55f)], width * .035f + 1.3f, Palette.Ink, Pressure.Swell, .2f);

        Spot At(float across, float up) => foot + (across * width, -up * height);
    }
}
