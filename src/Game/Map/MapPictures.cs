using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What is laid on the painted valley.</summary>
public static class MapPictures
{
    /// <summary>White: takes the colours of whoever lives in the seat.</summary>
    public const string Roofs = "map/seat-roofs";

    public const string Banner = "map/banner";

    public static string HousesOf(WorldMapPlace place) => place.Kind switch
    {
        PlaceKind.Seat => "map/seat",
        PlaceKind.Town => "map/town",
        _ => $"map/site-{Math.Clamp(place.SizeClass, 1, 4)}",
    };
}
