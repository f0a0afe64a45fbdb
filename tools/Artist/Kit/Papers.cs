/*
 * Paints the papers that words stand on: panels, strips, plates, tips and rows. Each method tears
 * a shape that is smaller than its canvas in Kit.Works, then lays shadow or glow, paper and ink
 * over one another in that order. Panel calls Frame when it is to be ruled, and both kinds of row
 * share RowEdge.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Sheets, strips and slips of paper that carry words.</summary>
internal static class Papers
{
    /// <summary>
    /// Passed to Shape.Torn for each sheet here, so one change alters the edges of them all.
    /// </summary>
    private const int Tear = 7;

    /// <summary>A sheet with a shadow in its margin; when ruled, with a frame whose corners turn like a window's lattice.</summary>
    public static void Panel(Brush brush, bool ruled)
    {
        var sheet = Shape.Torn(new SKRect(20, 20, 180, 180), 2.2f, Tear);
        // The shadow has to come before the paper, which covers all of it but the part that falls
        // into the margin of 20.
        brush.Shadow(sheet, 4, 5.5f, .42f);
        brush.Fill(sheet, Palette.Sheet);
        // The clip keeps the broad, blurred browning on the paper; without it half would spill
        // into the margin.
        using (brush.Inside(sheet))
            brush.Edge(sheet, 14, Palette.Of("#A5793F").Thin(.45f), blur: 7);
        brush.Edge(sheet, 1.1f, Palette.Of("#8A6A3E").Thin(.7f));
        if (ruled)
            Frame(brush, new SKRect(31, 31, 169, 169));
    }

    public static void Strip(Brush brush)
    {
        var slip = Shape.Torn(new SKRect(12, 10, 128, 58), 1.6f, Tear, 8);
        brush.Shadow(slip, 3, 4, .35f);
        brush.Fill(slip, Palette.Sheet);
        brush.Line([(18, 57), (70, 57.5f), (122, 57)], 2.6f, Palette.Ink, Pressure.Even, .5f);
        brush.Line([(18, 11), (70, 11), (122, 11)], 1.3f, Palette.Ink.Thin(.7f), Pressure.Even, .5f);
    }

    public static void Plate(Brush brush)
    {
        var slip = Shape.Torn(new SKRect(4, 4, 76, 28), 1.1f, Tear, 4);
        brush.Fill(slip, Palette.Sheet);
        brush.Edge(slip, 1.2f, Palette.Ink.Thin(.75f));
    }

    public static void Tip(Brush brush)
    {
        var slip = Shape.Torn(new SKRect(16, 14, 104, 74), 1.4f, Tear, 4);
        // Only the glow is moved, 3 down, so it shows more below the slip than above. The move
        // ends before the slip is filled.
        using (brush.Moved(0, 3))
            brush.Glow(slip, Palette.Ink.Thin(.4f), 4.4f);
        brush.Fill(slip, Palette.Of("#2F2925"));
    }

    public static void Row(Brush brush, SKColor colour) => brush.Fill(RowEdge(), colour);

    public static void ChosenRow(Brush brush)
    {
        // Starts from the plain row, so a row that becomes chosen keeps its outline and gains only
        // colour and the red stroke at its left.
        Row(brush, Palette.Of("#F2D9A0"));
        brush.Dry([(9, 10), (9.5f, 40), (9, 70)], 8, Palette.Red, 0, .3f, bristle: 1.1f);
    }

    private static Shape RowEdge() => Shape.Torn(new SKRect(6, 6, 114, 74), 1.2f, Tear, 4);

    private static void Frame(Brush brush, SKRect rule)
    {
        const float Corner = 20;
        const float Step = 10;
        var ink = Palette.Ink.Thin(.82f);
        // The sides stop 20 short of each corner, just where the first and last points of the
        // turns below take over. For the panel's frame the top runs from 51 to 149.
        Rule((rule.Left + Corner, rule.Top), (rule.Right - Corner, rule.Top));
        Rule((rule.Right, rule.Top + Corner), (rule.Right, rule.Bottom - Corner));
        Rule((rule.Right - Corner, rule.Bottom), (rule.Left + Corner, rule.Bottom));
        Rule((rule.Left, rule.Bottom - Corner), (rule.Left, rule.Top + Corner));

        // The signs mirror one set of turns into all four corners: right is -1 at the right-hand
        // corners, down is -1 at the lower ones.
        foreach (var (x, y, right, down) in new[]
        {
            (rule.Left, rule.Top, 1, 1), (rule.Right, rule.Top, -1, 1), (rule.Right, rule.Bottom, -1, -1), (rule.Left, rule.Bottom, 1, -1),
        })
        {
            // At the upper left corner (31, 31) this gives (51, 31), (51, 41), (41, 41), (41, 51),
            // (31, 51). The ends must stay at Corner on either axis to meet the sides.
            Spot[] turns = [(Corner, 0), (Corner, Step), (Step, Step), (Step, Corner), (0, Corner)];
            for (var i = 0; i < turns.Length - 1; i++)
                Rule((x + right * turns[i].X, y + down * turns[i].Y), (x + right * turns[i + 1].X, y + down * turns[i + 1].Y));
            // The bead's middle is 4.5 in from the corner, (35.5, 35.5) at the upper left, in the
            // space that the turns leave free.
            var bead = new Spot(x + right * 4.5f, y + down * 4.5f);
            brush.Fill(Shape.Sharp(bead + (-2, -2), bead + (2, -2), bead + (2, 2), bead + (-2, 2)), Palette.Red);
        }

        void Rule(Spot from, Spot to) => brush.Line([from, from.Towards(to, .5f), to], 2.2f, ink, Pressure.Even);
    }
}
