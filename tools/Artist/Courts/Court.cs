/*
 * Supplies the parts that several courts share, as separate steps which a court calls in its own
 * painting order. Sky comes first and Wall goes among the buildings; Yard follows them, and Steps
 * and Lights must come after the floor they lie on. Nothing is kept between calls except the
 * colour Air. The positions are fixed around x = 640, so the buildings of a court have to fit
 * them.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What the courts of all halls have in common: hills behind them, a paved yard, steps, a wall around it.</summary>
internal static class Court
{
    public static readonly SKColor Air = Palette.Of("#EBDCC2");

    public static void Sky(Brush brush, string high = "#93B4BC", string middle = "#D9DCC6", string low = "#F5E6C2")
    {
        brush.Heavens(Palette.Of("#F2E8D0"), Palette.Of(high).Thin(.85f), Palette.Of(middle).Thin(.6f), Palette.Of(low).Thin(.7f));
        brush.Range((250, 236), 980, 190, 6, .6f, Air);
        brush.Range((1090, 236), 960, 210, 6, .55f, Air);
        brush.Mist((640, 238), 1800, 62, .85f, Air);
    }

    /// <summary>
    /// Colours are passed as strings because a default value must be a compile-time constant, which
    /// an SKColor cannot be.
    /// </summary>
    public static void Yard(Brush brush, string stone = "#E2D4B6", string cloud = "#8E9A8C", string grass = "#9DA573", float horizon = 277)
    {
        brush.Floor(Palette.Of(stone), Palette.Of(cloud), Palette.Ochre, horizon);
        brush.Paving(Palette.Ink);
        brush.Verges(Palette.Of(grass), 500, 720);
    }

    /// <summary>Light from the windows that lies on the yard.</summary>
    public static void Lights(Brush brush)
    {
        // The pools lie at fixed places, before a middle building at 640 and side buildings near
        // 330 and 950.
        foreach (var (x, reach) in new[] { (640f, 340f), (330, 210), (950, 210) })
            brush.Lamplight((x, 296), reach, Palette.Of("#FFB45A").Thin(.42f));
    }

    /// <summary>The floor was drawn over the last step of the hall, so the stairs are finished on it.</summary>
    public static void Steps(Brush brush, float halfWidth = 128)
    {
        for (var i = 0; i < 3; i++)
        {
            // Each step is wider than the foot of the one above: the first ends at 128 + 5 = 133
            // off the middle, the second starts at 137. They go down from y = 278, the foot of the
            // main hall, to 299.
            var half = halfWidth + i * 9f;
            var y = 278 + i * 7f;
            brush.Fill(
                Shape.Sharp((640 - half, y), (640 + half, y), (640 + half + 5, y + 7), (640 - half - 5, y + 7)),
                Palette.Of(i % 2 == 0 ? "#D6CBB0" : "#C8BC9F"));
            brush.Line([(640 - half - 5, y + 7), (640, y + 7.5f), (640 + half + 5, y + 7)], 1.7f, Palette.Ink.Thin(.6f), Pressure.Even, .4f);
        }
    }

    public static void Wall(Brush brush, float from, float to, SKColor roof, string plaster = "#E6D8BA")
    {
        var wall = Shape.Sharp((from, 262), (from, 224), (to, 224), (to, 262));
        brush.Fill(wall, Palette.Of(plaster));
        brush.Wash(wall, Palette.Of("#9A8564").Thin(.4f), 2, .7f, 0, .02f);
        brush.Band([(from, 222), ((from + to) / 2, 222), (to, 222)], 9, roof, 2);
        // The strokes mark the tiles and stop short of the end: from 150 to 1130 there are 90, the
        // last at 1129. This needs from to be less than to.
        for (var x = from; x < to; x += 11)
            brush.Line([(x, 218), (x, 222), (x, 227)], 2, Palette.Ink.Thin(.6f), Pressure.Even);
    }

    /// <summary>Sheets of paper or cloth on a cord, moved by a little wind.</summary>
    public static void Sheets(Brush brush, Spot from, Spot to, int sheets, float width, float height, Action<Spot>? mark = null, string cloth = "#F8F1DE")
    {
        var sag = (to - from).Length * .05f;
        Spot[] cord = [from, from.Towards(to, .5f) + (0, sag), to];
        brush.Line(cord, 1.8f, Palette.Ink.Thin(.8f), Pressure.Even, .2f);
        var line = Curve.Open(cord);
        for (var i = 0; i < sheets; i++)
        {
            // The half centres each sheet in its share of the cord: with 9 sheets the first hangs
            // at 1/18 of the way.
            var top = Curve.Along(line, (i + .5f) / sheets) + (-width / 2, 0);
            var wind = brush.Sway(width * .12f);
            // Both lower corners move by the same wind, so the sheet slants without getting wider;
            // only the left one also varies in height.
            var sheet = Shape.Sharp(top, top + (width, 0), top + (width + wind, height), top + (wind, height * brush.Between(.94f, 1.04f)));
            brush.Fill(sheet, Palette.Of(cloth));
            using (brush.Inside(sheet))
                brush.Dry([top + (width * .9f, 0), top + (width * .86f, height * .5f), top + (width, height)], width * .4f, Palette.Ink.Thin(.25f), .3f, .7f, bristle: 1.1f);
            brush.Edge(sheet, 1.3f, Palette.Ink.Thin(.85f));
            // Called once the sheet is finished, with its middle as if no wind blew. Without a
            // mark the sheet stays blank.
            mark?.Invoke(top + (width / 2, height / 2));
        }
    }
}
