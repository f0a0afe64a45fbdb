/*
 * Draw layers the scene from the far range and mist, through halls and a wall, to the floor,
 * steps, lamps and dead wood. Its own Hall gives the halls one set of colours and no glow, and
 * Raked marks the floor before anything is set on it. The two sides mirror each other about x =
 * 640.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The hall of those who put out lamps. Very tidy, very quiet; nothing in it has ever been lit.</summary>
internal static class SnuffedCourt
{
    private static readonly SKColor Roof = Palette.Of("#2E2F38");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#DAD8D2"), Palette.Of("#76858F").Thin(.9f), Palette.Of("#A9AEB0").Thin(.85f), Palette.Of("#D6CFC2").Thin(.8f));
        brush.Range((640, 230), 1900, 190, 9, .5f, Palette.Of("#C9C9C4"), Palette.Of("#5B6670"));
        brush.Mist((640, 236), 1900, 60, .9f, Palette.Of("#D6D6D0"));
        // These outer halls are painted before the wall, which therefore stands in front of them.
        foreach (var x in new[] { -140f, 70, 1210, 1420 })
            Hall(brush, (x, 262), 190, 50, 5);
        Court.Wall(brush, Stage.Left, 1500, Roof, "#BDB8AC");
        Hall(brush, (640, 168), 260, 42, 5);
        Hall(brush, (330, 268), 230, 62, 5);
        Hall(brush, (950, 268), 230, 62, 5);
        Hall(brush, (640, 278), 400, 80, 7);

        brush.Floor(Palette.Of("#CFCCC2"), Palette.Of("#7D838A"), Palette.Of("#A09A90"), 277);
        Raked(brush);
        Court.Steps(brush);
        foreach (var side in new[] { -1, 1 })
        {
            for (var lamp = 0; lamp < 5; lamp++)
            {
                // The share runs from 0 to 1 and brings a lamp nearer: the first stands 470 from
                // the middle at y = 312 with size 52, the last 720 away at y = 642 with size 148.
                var share = lamp / 4f;
                brush.StoneLamp((640 + side * (470 + share * 250), 312 + share * 330), 52 + share * 96, 0);
            }

            brush.Drawn("dead-wood", (640 + side * 780, 440), 330, Palette.Of("#5E5650"), 4);
        }
    }

    private static void Hall(Brush brush, Spot foot, float width, float wall, int bays) => brush.Hall(
        foot,
        new HallPlan(width, wall, wall * 1.02f) { Bays = bays, Steps = 3, Glow = 0, Roof = Roof, Wall = Palette.Of("#C9C3B6"), Wood = Palette.Of("#3E3836") });

    /// <summary>Somebody goes over the gravel each evening, by feel.</summary>
    private static void Raked(Brush brush)
    {
        // Sixteen full rings, with radii from 62 to 992, are flattened to .34 of their height by
        // Strikes.Arc so that they lie on the ground.
        for (var ring = 1; ring < 17; ring++)
            brush.Line(Strikes.Arc((640, 440), ring * 62, 0, MathF.Tau, .34f), 1.6f, Palette.Ink.Thin(.16f), Pressure.Even, .4f);
    }
}
