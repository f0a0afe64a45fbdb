namespace Mistvale.Artist;

/// <summary>The map, and the mist that drifts over it.</summary>
internal static class MapWorks
{
    public static IEnumerable<Work> Works =>
    [
        new Picture("map/world.jpg", WorldPicture.Width, WorldPicture.Height, WorldPicture.Draw) { Scale = 1.5f },
        new Picture("map/journey.jpg", JourneyPicture.Width, JourneyPicture.Height, JourneyPicture.Draw) { Scale = 1.25f },
        Drift.Of("map/mist-far", 720, 9, .7f),
        Drift.Of("map/mist-near", 720, 7, .8f),
    ];
}
