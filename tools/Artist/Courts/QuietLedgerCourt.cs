/*
 * Paints its scene from back to front, with towers on both sides of a long hall. Draw sets sky,
 * pines, side halls and wall, then the towers behind the main hall, the hall itself and the two
 * towers before it. Yard, steps and light follow, and then the cords of written sheets, lamps,
 * flags, trees and book piles. Court.Sheets hangs the sheets and calls Writing back for each of
 * them.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A library with arrow slits. What was copied today hangs out to dry.</summary>
internal static class QuietLedgerCourt
{
    private static readonly SKColor Roof = Palette.Of("#2F4468");

    public static void Draw(Brush brush)
    {
        Court.Sky(brush);
        brush.GreatPine((520, 236), 170, .1f, .45f, Court.Air);
        brush.GreatPine((770, 236), 160, -.12f, .45f, Court.Air);
        brush.Hall((10, 262), new HallPlan(260, 60, 54) { Roof = Roof, Steps = 1 });
        brush.Hall((1270, 262), new HallPlan(260, 60, 54) { Roof = Roof, Steps = 1 });
        Court.Wall(brush, 130, 1150, Roof);
        Tower(brush, (640, 190), 190, 92);
        Tower(brush, (222, 268), 108, 128);
        Tower(brush, (1058, 268), 108, 128);
        brush.Hall((640, 278), new HallPlan(460, 70, 72) { Roof = Roof, Wall = Palette.Of("#E9E0CC"), Wood = Palette.Of("#4A3A34"), Bays = 9, Steps = 4 });
        // These two overlap the main hall and so come after it: the left one reaches to 376 + 48 =
        // 424, the hall starts at 410.
        Tower(brush, (376, 272), 96, 104);
        Tower(brush, (904, 272), 96, 104);

        Court.Yard(brush, "#DEDACB", "#8B98A6");
        Court.Steps(brush, 150);
        Court.Lights(brush);
        // The cord ends at 330, by the outer wall of the tower at 376, and the other one mirrors
        // it. Moving a tower means moving its cord.
        Court.Sheets(brush, (40, 214), (330, 196), 9, 19, 27, Writing);
        Court.Sheets(brush, (950, 196), (1240, 214), 9, 19, 27, Writing);
        foreach (var side in new[] { -1, 1 })
        {
            brush.StoneLamp((640 + side * 470, 318), 62, .8f);
            brush.Flag((640 + side * 520 - (side < 0 ? 20 : 0), 372), 210, Palette.Of("#24406E"), "quill-ink");
        }

        brush.GreatPine((-70, 520), 430, .08f);
        brush.BookPile((-130, 700), 104, 6);
        brush.BookPile((-24, 710), 92, 3);
        brush.GreatPine((1370, 500), 420, -.1f);
        brush.BookPile((1412, 704), 104, 5);

        void Writing(Spot middle)
        {
            // Five columns 3.2 apart take 12.8 of the sheet's 19. They start level and end
            // unevenly, at most 10 below the middle, which still lies on a sheet 27 high.
            for (var column = -2; column <= 2; column++)
                brush.Line([middle + (column * 3.2f, -9), middle + (column * 3.2f, 0), middle + (column * 3.2f, brush.Between(4, 10))], 1.1f, Palette.Ink.Thin(.7f), Pressure.Even, .8f);
        }
    }

    /// <summary>Nothing in it is worth stealing, and it can be held for a year.</summary>
    private static void Tower(Brush brush, Spot foot, float width, float height)
    {
        var wall = Shape.Sharp(foot + (-width / 2, 0), foot + (-width * .45f, -height), foot + (width * .45f, -height), foot + (width / 2, 0));
        brush.Fill(wall, Palette.Of("#E2DAC6"));
        brush.Wash(wall, Palette.Of("#77786E").Thin(.5f), 1, .6f, 0, .02f);
        for (var y = height * .12f; y < height; y += height * .14f)
            brush.Line([foot + (-width * .48f, -y), foot + (0, -y + brush.Sway(1.5f)), foot + (width * .48f, -y)], 1.1f, Palette.Ink.Thin(.3f), Pressure.Even, .8f);
        // The fraction is dropped: widths of 96 and 108 give 3 slits in a row, 190 gives 6, and
        // anything under 30 gives none.
        var columns = (int)(width / 30);
        for (var row = 0; row < 2; row++)
        {
            for (var i = 0; i < columns; i++)
            {
                // Slits are centred in equal parts of .86 of the width, which keeps them inside
                // the narrowing wall: at 96 they stand at -27.5, 0 and 27.5.
                var at = foot + ((i + .5f) / columns * width * .86f - width * .43f, -height * (.26f + row * .38f));
                var slit = Shape.Sharp(at + (-2.4f, 0), at + (-2.4f, -height * .17f), at + (2.4f, -height * .17f), at + (2.4f, 0));
                brush.Fill(slit, Palette.Of("#3A3430"));
                brush.Shine(slit, Palette.Of("#FFC766").Thin(.8f), 5);
                brush.Shine(slit, Palette.Of("#FFD68A"));
            }
        }

        brush.Edge(wall, 2, Palette.Ink.Thin(.9f));
        // Drawn last, so that the roof lies over the wall's upper edge.
        brush.Roof(foot + (0, -height), width * .86f, width * .3f, Roof);
    }
}
