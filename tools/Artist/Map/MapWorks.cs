namespace Mistvale.Artist;

/// <summary>The map, and the mist that drifts over it.</summary>
internal static class MapWorks
{
    public static IEnumerable<Work> Works =>
    [
        new Picture("map/world.jpg", WorldPicture.Width, WorldPicture.Height, WorldPicture.Draw) { Scale = 1.5f, Lamps = Lamps.Out, RunsOn = true, Copy = ("map/world-afar.jpg", 1280) },
        new Picture("map/journey.jpg", JourneyPicture.Width, JourneyPicture.Height, JourneyPicture.Draw) { Scale = 1.25f, Lamps = Lamps.Out, RunsOn = true },
        Drift.Of("map/mist-far", 720, 9, .7f),
        Drift.Of("map/mist-near", 720, 7, .8f),
        new Picture("light/glow.png", 64, 64, brush => brush.Lamplight((32, 32), 32, Palette.White)),
        new Picture("light/mist.png", 190, 74, Bank) { Scale = 1 },
        new Picture("light/clearing.png", 880, 410, Clearing) { Scale = 1 },
    ];

    /// <summary>A bank of mist as it lies on a road.</summary>
    private static void Bank(Brush brush)
    {
        using var layer = brush.Layer();
        brush.Glow(Shape.Oval((95, 40), 120, 30), Palette.Mist.Thin(.9f), 11);
        brush.Glow(Shape.Oval((70, 32), 70, 18), Palette.Mist.Thin(.7f), 8);
        brush.Glow(Shape.Oval((126, 46), 66, 16), Palette.Mist.Thin(.7f), 8);
        using var clouds = Noise.Clouds(.02f, brush.NextSeed(), .45f, 1, 3, .04f);
        brush.MaskLayer(clouds);
    }

    /// <summary>Mist around a land that one sees in the middle of a map. The land ends where it is thickest.</summary>
    private static void Clearing(Brush brush)
    {
        var haze = Palette.Of("#F3E8CF");
        var edge = Shape.Torn(new(90, 82, 790, 328), 9, brush.NextSeed(), 40);
        brush.Edge(edge, 44, haze, 13);
        brush.Edge(edge, 34, haze, 5);
        foreach (var spot in edge.Outline.Where((_, i) => i % 5 == 0))
            brush.Glow(Shape.Oval(spot, brush.Between(30, 110), brush.Between(16, 44)), haze.Thin(.8f), 9);
    }
}
