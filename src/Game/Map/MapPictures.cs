using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What is laid on the painted valley.</summary>
public static class MapPictures
{
    /// <summary>White: takes the colours of whoever lives in the seat.</summary>
    public const string Roofs = "map/seat-roofs";

    /// <summary>Ends the name of the picture that shows what shines at a place in the dark.</summary>
    public const string Lamps = "-lamps";

    public const string Banner = "map/banner";

    /// <summary>A seat looks the same everywhere but for its colours; every other place has a picture of its own.</summary>
    public static string HousesOf(WorldMapPlace place) => place.Kind == PlaceKind.Seat ? "map/seat" : "map/" + place.Row.Id;

    /// <summary>All that is laid there for these places.</summary>
    public static IEnumerable<string> Of(IEnumerable<WorldMapPlace> places) =>
        places.Select(HousesOf).Distinct().SelectMany(houses => new[] { houses, houses + Lamps }).Append(Roofs).Append(Banner);
}
