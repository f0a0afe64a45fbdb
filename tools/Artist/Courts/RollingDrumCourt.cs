/*
 * Draw paints the whole picture in one pass from far to near, so the order of its calls is the
 * depth order and moving a call changes what covers what. Sky, boulders and halls come first, then
 * the yard with its steps and lights, and at last the drums, tables, flags and trees. NewWindows
 * and Table add details in the same coordinates, where y grows downwards and x = 640 is the
 * middle.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A feasting hall with new windows. They are always new.</summary>
internal static class RollingDrumCourt
{
    private static readonly SKColor Roof = Palette.Of("#5E3F6A");

    public static void Draw(Brush brush)
    {
        Court.Sky(brush, "#9DB2C0", "#DCD3C8", "#F7DFB8");
        // The first entry carries the f suffixes, which make the tuples float; the whole numbers
        // after it convert.
        foreach (var (x, width, height) in new[] { (150f, 260f, 96f), (1130, 280, 104), (-90, 240, 120), (1380, 240, 116) })
            brush.Boulder((x, 262), width, height, Palette.Of("#B0A08C"), .25f, Court.Air);

        brush.Hall((640, 176), new HallPlan(360, 40, 58) { Roof = Roof, Bays = 9, Steps = 0 });
        brush.Hall((640, 278), new HallPlan(640, 84, 86) { Roof = Roof, Wall = Palette.Of("#E6CDAF"), Wood = Palette.Of("#6B4A35"), Bays = 11, Steps = 4 });
        // The frames lie on the wall of the hall just above, so this must follow it.
        NewWindows(brush);
        // Both cords share the point (640, 196) and end 310 to either side of it, so they hang as
        // one mirrored line.
        brush.LanternCord((330, 174), (640, 196), 6, 18, Palette.Of("#8A4F96"), .95f);
        brush.LanternCord((640, 196), (950, 174), 6, 18, Palette.Of("#8A4F96"), .95f);

        Court.Yard(brush, "#E5D2B4", "#A08C84");
        Court.Steps(brush, 190);
        Court.Lights(brush);
        foreach (var (x, y, size) in new[] { (236f, 330f, 66f), (172, 322, 50), (1044, 330, 66), (1108, 322, 50), (44, 486, 118), (1236, 486, 118), (-110, 700, 200), (1400, 700, 200) })
            brush.Drum((x, y), size, Palette.Of(brush.Pick("#7A4583", "#8E3F52", "#6B3A75")));

        Table(brush, (-20, 384), 170);
        Table(brush, (1300, 384), 170);
        brush.Flag((110, 372), 210, Palette.Of("#6B3A75"), "drum");
        brush.Flag((1140, 372), 210, Palette.Of("#6B3A75"), "drum");
        brush.LeafyTree((-170, 480), 360, Palette.Of("#A9583A"), .06f);
        brush.LeafyTree((1460, 480), 360, Palette.Of("#A9583A"), -.06f);
    }

    /// <summary>Pale wood, and the old frame still leans below.</summary>
    private static void NewWindows(Brush brush)
    {
        // This repeats the great hall's width of 640 and its 11 bays; change them together. The
        // left edge is 640 - 320 = 320 and a bay is about 58.2 wide, so bay 1 has its middle at
        // 320 + 58.2 * 1.5, about 407.
        var bay = 640 / 11f;
        foreach (var i in new[] { 1, 3, 8, 9 })
        {
            Spot foot = (320 + bay * (i + .5f), 235);
            var frame = Shape.Sharp(foot + (-23, 5), foot + (-23, -40), foot + (23, -40), foot + (23, 5));
            // The wide pale stroke goes first; the thin ink line then runs along its middle.
            brush.Edge(frame, 5, Palette.Of("#F3DFB2"));
            brush.Edge(frame, 1.2f, Palette.Ink.Thin(.8f));
            brush.Line([foot + (-23, 5), foot + (-26, 14), foot + (-30, 24)], 3, Palette.Of("#6B4A35"), Pressure.Even);
        }
    }

    private static void Table(Brush brush, Spot foot, float width)
    {
        // The legs end at .22 of the width, a little above the front edge of the top at .2, so the
        // top painted after them hides the joint.
        foreach (var leg in new[] { -.44f, .44f })
            brush.Band([foot + (width * leg, 0), foot + (width * leg, -width * .12f), foot + (width * leg, -width * .22f)], width * .04f, Palette.Of("#7A5233"), 1.6f);
        var top = Shape.Sharp(foot + (-width * .5f, -width * .2f), foot + (-width * .42f, -width * .3f), foot + (width * .42f, -width * .3f), foot + (width * .5f, -width * .2f));
        brush.Fill(top, Palette.Of("#C79A62"));
        brush.Edge(top, 2, Palette.Ink);
        // Jars stand at .25, halfway between the front edge at .2 and the back edge at .3.
        foreach (var (x, size, glaze) in new[] { (-.32f, .16f, "#A9654A"), (-.18f, .12f, "#5E7F8A"), (.08f, .18f, "#A9654A"), (.26f, .12f, "#D9BE86") })
            brush.Jar(foot + (x * width, -width * .25f), width * size, Palette.Of(glaze));
    }
}
