/*
 * Draws the close, plus, tick and arrow signs as white brush lines, and hands them to Icons.Works
 * through Icons.Drawn.
 */
namespace Mistvale.Artist;

/// <summary>Signs of one or two strokes.</summary>
internal static class Strokes
{
    /// <summary>
    /// Points lie on the icon canvas of 40. Strokes that meet overlap a little, as the tick's do at
    /// (15, 32) and (14, 32), so no gap opens at the joint.
    /// </summary>
    public static IEnumerable<Work> Works =>
    [
        Stroke("close", [(9, 10), (20, 20.5f), (31, 31)], [(31, 9), (20, 19.5f), (9, 30)]),
        Stroke("plus", [(6, 20), (20, 19.5f), (34, 20)], [(20, 6), (20.5f, 20), (20, 34)]),
        Stroke("tick", [(7, 21), (12, 27), (15, 32)], [(14, 32), (22, 18), (34, 6)]),
        Stroke("left", [(26, 6), (14, 20), (13, 20.5f)], [(13, 19.5f), (14, 20), (26, 34)]),
        Stroke("right", [(14, 6), (26, 20), (27, 20.5f)], [(27, 19.5f), (26, 20), (14, 34)]),
        Stroke("up", [(6, 26), (20, 14), (20.5f, 13)], [(19.5f, 13), (20, 14), (34, 26)]),
    ];

    /// <summary>
    /// Shares the "sign." prefix with Icons.Signs, so an id must not stand in both.
    /// </summary>
    private static Picture Stroke(string id, params Spot[][] strokes) => Icons.Drawn($"sign.{id}", brush =>
    {
        foreach (var stroke in strokes)
            brush.Line(stroke, 6.5f, Palette.White, Pressure.Even, .3f);
    });
}
