using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What the game lays on the map: seats whose roofs take any faction's colour, towns, banners, and signs for the traveller.</summary>
internal static class Marks
{
    private static readonly SKColor Plaster = Palette.Of("#F3E9D2");
    private static readonly SKColor Trodden = Palette.Of("#E3CC9C");

    public static IEnumerable<Work> Works =>
    [
        .. Landmarks.ByDayAndNight("map/seat", 140, 104, SeatWalls),
        new Picture("map/seat-roofs.png", 140, 104, SeatRoofs),
        new Picture("map/banner.png", 34, 78, Banner),
        new Picture("map/ring.png", 92, 34, brush => brush.Dry(Strikes.Arc((46, 17), 40, 2.4f, 8.5f, .34f), 5.5f, Palette.White, 0, .6f, bristle: 1.1f)),
        new Picture("map/target.png", 176, 60, Target),
        new Picture("map/treasure.png", 40, 40, Treasure),
    ];

    private static readonly (Spot Foot, float Wide, float High)[] SeatHouses =
    [
        ((34, 74), 42, 37), ((106, 74), 42, 37), ((70, 52), 52, 42), ((70, 84), 76, 52),
    ];

    private static void SeatWalls(Brush brush)
    {
        brush.Wash(Shape.Soft((10, 84), (70, 60), (130, 84), (70, 94)), Trodden.Thin(.92f), 4, .3f, 0);
        foreach (var (foot, wide, high) in SeatHouses)
            brush.House(foot, wide, high, Palette.Of("#8F877A"), foot.Y > 80 ? Palette.Of("#D9A07E") : Plaster);
        for (var i = 0; i < 3; i++)
            brush.Line([(70 - 14 - i * 3, 88 + i * 4), (70, 88 + i * 4), (70 + 14 + i * 3, 88 + i * 4)], 2, Palette.Ink.Thin(.6f), Pressure.Even, .2f);
    }

    /// <summary>Roofs alone, pale, with the tiles and edges in their shade: tinted, they cover those of the walls' picture.</summary>
    private static void SeatRoofs(Brush brush)
    {
        foreach (var (foot, wide, high) in SeatHouses)
        {
            // A nearer house hides the walls behind it.
            brush.Wipe(Shape.Sharp(foot + (-wide * .4f, 0), foot + (-wide * .4f, -high * .5f), foot + (wide * .4f, -high * .5f), foot + (wide * .4f, 0)));
            brush.HouseRoof(foot, wide, high, Palette.White);
        }
    }

    /// <summary>White cloth on a pole; an emblem has room at (8, 8), 20 wide.</summary>
    private static void Banner(Brush brush)
    {
        brush.Line([(4, 77), (4, 40), (4, 2)], 3.6f, Palette.Of("#6B5A4A"), Pressure.Even, .15f);
        var cloth = Shape.Sharp((5, 5), (18, 3.5f), (32, 6), (32.5f, 30), (31, 50), (25, 44), (18, 51), (11.5f, 44), (5, 49));
        brush.Fill(cloth, Palette.White);
        using (brush.Inside(cloth))
            brush.Dry([(28, 2), (30, 26), (29, 52)], 11, Palette.Ink.Thin(.4f), .2f, .6f, bristle: 1.2f);
        brush.Edge(cloth, 1.7f, Palette.Of("#4A4038"));
    }

    /// <summary>Lies on the ground around a landmark, and points at it from four sides.</summary>
    private static void Target(Brush brush)
    {
        const float Flat = .31f;
        Spot middle = (88, 30);
        brush.Dry(Strikes.Arc(middle, 76, 2.3f, 8.35f, Flat), 7.5f, Palette.Red, 0, .5f, bristle: 1.1f);
        foreach (var angle in new[] { .7f, 2.44f, 3.84f, 5.58f })
            brush.Line([At(angle, 64), At(angle, 74), At(angle, 84)], 8, Palette.Red, Pressure.Swell, .3f);

        Spot At(float angle, float reach) => middle + (MathF.Cos(angle) * reach, MathF.Sin(angle) * reach * Flat);
    }

    private static void Treasure(Brush brush)
    {
        brush.Wash(Shape.Oval((20, 33), 34, 9), Palette.Ink.Thin(.4f), 2.4f, .3f, 0);
        brush.Lamplight((20, 18), 20, Palette.Of("#FFD98A").Thin(.7f));
        using (brush.Moved(3, 3, 34 / 64f))
        {
            var still = new Goods.Still(brush);
            still.Thing(Shape.Sharp((8, 30), (56, 30), (53, 58), (11, 58)), "#A9683A");
            still.Thing(Shape.Soft((6, 31), (10, 14), (32, 8), (54, 14), (58, 31), (32, 33)), "#C07F48");
            still.Mark(5, "#E0B65A", (8, 32), (32, 33.5f), (56, 32));
            still.Thing(Shape.Sharp((26, 26), (38, 26), (38, 42), (26, 42)), "#E0B65A");
        }
    }
}
