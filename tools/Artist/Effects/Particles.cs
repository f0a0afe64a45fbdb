/*
 * Works pairs a name and a size with a drawing action for each small picture, and Scrap turns them
 * into a Picture under effects/. Short drawings are written in the list, longer ones have their
 * own method. Coordinates are those of the single picture, so a change of size there means
 * changing the points too. Petal also serves Strikes.Fan.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Things in the air, and small scraps to strew: white ones are for the game to tint.</summary>
internal static class Particles
{
    public static IEnumerable<Work> Works =>
    [
        Scrap("arrow", 64, 20, Arrow),
        Scrap("flight", 64, 20, brush => brush.Dry([(2, 11), (22, 9), (62, 10)], 11, Palette.Cream.Thin(.85f), .3f, .6f, Pressure.Tail, 1.1f)),
        Scrap("pointer", 44, 56, Pointer),
        Scrap("petal", 24, 24, brush => Petal(brush, (12, 12), 18, 30, Palette.White)),
        Scrap("drop", 16, 24, brush => brush.Fill(Shape.Soft((8, 1), (13, 12), (11, 21), (5, 21), (3, 12)), Palette.White)),
        Scrap("spark", 32, 32, Spark),
        Scrap("puff", 64, 48, brush => brush.Wash(Shape.Oval((32, 24), 46, 30), Palette.White.Thin(.9f), 5, .6f, 0)),
        Scrap("blot", 96, 64, Blot),
        Scrap("skill-stroke", 260, 56, brush => brush.Dry([(6, 30), (130, 26), (254, 31)], 42, Palette.Ink.Thin(.94f), 0, .5f, bristle: 1.2f)),
    ];

    public static void Petal(Brush brush, Spot middle, float size, float degrees, SKColor colour)
    {
        // The petal's points lie around (0, 0) and span 19 units, so size / 20 scales it to
        // roughly the size asked for: 18 gives a scale of .9. The using ends the move with the
        // method, so later strokes are not shifted.
        using var turned = brush.Moved(middle.X, middle.Y, size / 20, degrees);
        brush.Fill(Shape.Soft((-9, 0), (-3, -6), (6, -5), (10, -1), (7, 4), (-2, 6)), colour);
        brush.Line([(-8, 0), (0, -.5f), (6, -1)], 1.4f, colour.Darker(.25f));
    }

    /// <summary>
    /// The name becomes the file name, so it must differ from the names in Signs, which go to the
    /// same folder without a prefix.
    /// </summary>
    private static Picture Scrap(string name, float width, float height, Action<Brush> draw) => new($"effects/{name}.png", width, height, draw);

    private static void Arrow(Brush brush)
    {
        brush.Line([(2, 10), (30, 10), (56, 10)], 3.4f, Palette.Of("#4B3022"), Pressure.Even, .1f);
        // The head starts at 52, before the shaft ends at 56, so no gap shows between them.
        brush.Fill(Shape.Sharp((52, 4.5f), (63, 10), (52, 15.5f)), Palette.Ink);
        foreach (var x in new[] { 3, 7, 11 })
        {
            // Each pair of feathers leaves the shaft at x + 4 and runs back to x - 1, mirrored
            // about the shaft at y = 10.
            brush.Line([(x + 4, 10), (x + 1, 6.5f), (x - 1, 3)], 2.2f, Palette.Cream, Pressure.Even, .1f);
            brush.Line([(x + 4, 10), (x + 1, 13.5f), (x - 1, 17)], 2.2f, Palette.Cream, Pressure.Even, .1f);
        }
    }

    /// <summary>"Here."</summary>
    private static void Pointer(Brush brush)
    {
        // Both passes share the shaft. All the cream must come before the red, or the cream head
        // would cover the red shaft; what shows of it is the pale rim.
        Spot[] shaft = [(21, 3), (22.5f, 20), (22, 44)];
        brush.Line(shaft, 17, Palette.Cream, Pressure.Tail, .2f);
        brush.Fill(Shape.Soft((3, 30), (22, 34), (41, 29), (23, 55)), Palette.Cream);
        brush.Line(shaft, 11, Palette.Red, Pressure.Tail, .3f);
        brush.Fill(Shape.Soft((7.5f, 33), (22, 36.5f), (37, 32), (22.5f, 51)), Palette.Red);
    }

    private static void Spark(Brush brush)
    {
        for (var i = 0; i < 8; i++)
        {
            var angle = i * MathF.Tau / 8;
            // Even rays reach 15 and odd ones 9, so the longest stops 1 short of the edge of the
            // 32 square.
            brush.Line([(16, 16), Spot.OnCircle((16, 16), angle, 6), Spot.OnCircle((16, 16), angle, i % 2 == 0 ? 15 : 9)], 4, Palette.White, Pressure.Nail);
        }
    }

    /// <summary>What is left of a beaten fighter for a moment.</summary>
    private static void Blot(Brush brush)
    {
        brush.Wash(Shape.Soft((14, 32), (28, 18), (52, 14), (76, 22), (84, 36), (66, 50), (38, 52), (20, 46)), Palette.White.Thin(.95f), 2, .5f, .3f);
        for (var i = 0; i < 16; i++)
        {
            // Drops land around the blot at 24 to 42 across but only .6 of that in height, at most
            // 25.2, which keeps them within 96 by 64.
            var (angle, reach) = (brush.Chance() * MathF.Tau, brush.Between(24, 42));
            brush.Dot((48 + (MathF.Cos(angle) * reach), 33 + (MathF.Sin(angle) * reach * .6f)), brush.Between(.8f, 3), Palette.White.Thin(.9f));
        }
    }
}
