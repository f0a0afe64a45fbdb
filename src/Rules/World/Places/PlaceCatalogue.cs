using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The valley as it lies: places, roads and water.</summary>
public sealed class PlaceCatalogue
{
    private const string File = "places.json";

    private Dictionary<string, Place> byId = [];

    /// <summary>Ids of the seven regions.</summary>
    public required IReadOnlyList<string> Regions { get; init; }

    public required IReadOnlyList<Place> Places { get; init; }

    public required IReadOnlyList<Road> Roads { get; init; }

    /// <summary>The Slow Sister from her spring to the lake.</summary>
    public required IReadOnlyList<MapPoint> River { get; init; }

    /// <summary>The shore of the lake.</summary>
    public required IReadOnlyList<MapPoint> Lake { get; init; }

    /// <summary>Reads and checks assets/data/places.json.</summary>
    public static PlaceCatalogue Load()
    {
        var catalogue = Table.Read(File, WorldTables.Default.PlaceCatalogue);
        catalogue.byId = Table.Index(File, catalogue.Places, place => place.Id);
        catalogue.Check();
        return catalogue;
    }

    /// <summary>The row of this id; none for an unknown one.</summary>
    public Place? Find(string id) => byId.GetValueOrDefault(id);

    private void Check()
    {
        foreach (var place in Places)
        {
            if (place.Kind == PlaceKind.Hidden)
                continue;

            if (place.Point is null)
                throw new TableException(File, place.Id, "it has no point on the map");
            if (place.Region is null || !Regions.Contains(place.Region))
                throw new TableException(File, place.Id, $"the region '{place.Region}' is unknown");
        }

        foreach (var road in Roads)
        {
            foreach (var end in (ReadOnlySpan<string>)[road.From, road.To])
            {
                if (Find(end)?.Point is null)
                    throw new TableException(File, $"{road.From} - {road.To}", $"the road leads to '{end}', which is not on the map");
            }
        }
    }
}
