/*
 * Paints its scene from back to front, so the order of calls in Draw decides what covers what.
 * Sky, hills and willows come first, then the lake, the houses from the sides to the middle, and
 * the walkways between them. Planks lays the deck in front of these, Court.Lights puts light on
 * it, and Shores adds the water at both sides and what stands nearest. Positions are fixed numbers
 * around a middle at x = 640.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A village on stilts, wherever it stands. The herons were here first and say so.</summary>
internal static class AshenReedCourt
{
    private static readonly SKColor Thatch = Palette.Of("#8A8560");
    private static readonly SKColor Air = Palette.Of("#D9DDCC");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#ECEADA"), Palette.Of("#8FB0B4").Thin(.9f), Palette.Of("#CBD6C8").Thin(.8f), Palette.Of("#F1E8CC").Thin(.8f));
        brush.Range((640, 206), 1900, 90, 9, .72f, Air);
        brush.Mist((640, 212), 1900, 56, .9f, Air);
        for (var i = 0; i < 12; i++)
            brush.Willow((-190 + i * 150 + brush.Sway(30), 244 + brush.Sway(6)), brush.Between(70, 120), Palette.Of("#7D9276"), brush.Sway(.08f), .42f, Air);

        Fogfen.Lake(brush);
        foreach (var (x, width) in new[] { (-120f, 150f), (90, 170), (1190, 170), (1400, 150) })
            House(brush, (x, 230), width, 42);
        House(brush, (330, 236), 200, 50);
        House(brush, (950, 236), 200, 50);
        House(brush, (640, 240), 330, 68);
        // The spans run from wall to wall: the house at 330 is 200 wide and ends at 430, the one
        // at 640 is 330 wide and starts at 475, so this walkway goes from 430 to 476. Whoever
        // moves a house has to move these too.
        foreach (var (from, to) in new[] { (176f, 232f), (430, 476), (804, 850), (1050, 1104) })
            brush.Band([(from, 236), ((from + to) / 2, 241), (to, 236)], 5, Palette.Of("#9A7B54"), 1.4f);

        Planks(brush);
        Court.Lights(brush);
        Shores(brush);
    }

    private static void House(Brush brush, Spot floor, float width, float wall)
    {
        // The legs stand wider at the foot than at the top: for a width of 200 the outer ones go
        // from 96 to 91.8 off the middle. Their tops end 2 above the floor line, where the
        // platform drawn next covers them.
        for (var leg = -3; leg <= 3; leg++)
            brush.Band([floor + (leg * width * .16f, 36), floor + (leg * width * .157f, 16), floor + (leg * width * .153f, -2)], 5, Palette.Of("#6B5240"), 1.5f);
        brush.Band([floor + (-width * .56f, 0), floor, floor + (width * .56f, 0)], 6, Palette.Of("#9A7B54"), 1.6f);
        brush.Hall(floor, new HallPlan(width, wall, wall * 1.25f) { Bays = width > 250 ? 7 : 5, Steps = 0, Roof = Thatch, Wall = Palette.Of("#E3DCC2"), Wood = Palette.Of("#6B5240") });
    }

    /// <summary>The yard is a deck: boards that lie across, worn pale.</summary>
    private static void Planks(Brush brush)
    {
        brush.Floor(Palette.Of("#D9C9A2"), Palette.Of("#8C8C70"), Palette.Of("#A9824E"), 274);
        var step = 11f;
        // The step grows before it is added, so the boards widen towards the viewer: 278, 289.8,
        // 302.5 and so on.
        for (var y = 278f; y < 730; y += step *= 1.075f)
        {
            brush.Line([(Stage.Left, y), (640, y + brush.Sway(1.5f)), (Stage.Right, y)], 1.8f, Palette.Of("#5B4630").Thin(.42f), Pressure.Even, .7f);
            for (var i = 0; i < 6; i++)
            {
                var x = brush.Between(Stage.Left, Stage.Right);
                // Joints lean away from the middle, as perspective asks: at x = 1140 with a step
                // of 11 the lower end lies 13.2 further out, at x = 640 straight below.
                brush.Line([(x, y), (x + (x - 640) * step * .0012f, y + step * .5f), (x + (x - 640) * step * .0024f, y + step)], 1.5f, Palette.Of("#5B4630").Thin(.4f), Pressure.Even);
            }
        }
    }

    private static void Shores(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var water = Shape.Sharp((640 + side * 540, 276), (640 + side * 900, 276), (640 + side * 1010, 745), (640 + side * 752, 745));
            brush.Fill(water, Palette.Of("#9DBAB6"));
            using (brush.Inside(water))
            {
                brush.Wash(water, Palette.Of("#5C7F82").Thin(.5f), 3, .7f, 0, .012f);
                for (var i = 0; i < 40; i++)
                {
                    var y = brush.Between(284, 730);
                    Spot at = (640 + side * (600 + (y - 282) * .55f + brush.Sway(110)), y);
                    brush.Line([at + (-16, 0), at + (0, 1.5f), at + (16, 0)], 2, Palette.Of("#F1EBD2").Thin(.6f));
                }
            }

            // The bank follows the inner edge of the water and lies across it, so it is drawn once
            // the using block has ended.
            brush.Band([(640 + side * 540, 276), (640 + side * 642, 500), (640 + side * 752, 745)], 9, Palette.Of("#8A6B48"), 2.2f, Pressure.Tail);
            for (var post = 0; post < 6; post++)
            {
                // Dividing by 5 lets six posts cover the whole way from 0 to 1: the foot goes from
                // y = 300 to 720, the height from 32 to 76.
                var share = post / 5f;
                Spot foot = (640 + side * (544 + share * 200), 300 + share * 420);
                brush.Band([foot, foot + (0, -16 - share * 22), foot + (0, -32 - share * 44)], 6 + share * 8, Palette.Of("#8A6B48"), 1.8f);
            }
        }

        foreach (var (x, y, size) in new[] { (20f, 372f, 58f), (1262, 392, 62), (-60, 590, 120), (1392, 560, 112) })
            brush.Drawn("heron", (x, y - size / 2), size, Palette.Of("#DDE2DC"), 2.8f);
        foreach (var (x, y, size, stalks) in new[] { (-40f, 400f, 84f, 16), (-150, 690, 190, 30), (1330, 420, 90, 18), (1460, 700, 190, 30), (1270, 716, 140, 18), (30, 716, 140, 18) })
            brush.Reeds((x, y), size, stalks);
        brush.Flag((118, 356), 190, Palette.Of("#7F9A86"), "heron");
        brush.Flag((1132, 356), 190, Palette.Of("#7F9A86"), "heron");
        brush.Boat((-120, 470), 44);
    }
}
