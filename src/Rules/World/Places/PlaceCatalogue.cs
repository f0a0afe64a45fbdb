using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>The valley as it lies: places, roads and water.</summary>
public sealed class PlaceCatalogue
{
    private const string File = "places.json";

    private Dictionary<string, Place> byId = [];

    /// <summary>What people leave behind when a siege is broken.</summary>
    [JsonConverter(typeof(PortionsConverter))]
    public required IReadOnlyList<Portion> SiegePrizes { get; init; }

    /// <summary>Ids of the seven regions.</summary>
    public required IReadOnlyList<string> Regions { get; init; }

    public required IReadOnlyList<Place> Places { get; init; }

    public required IReadOnlyList<Road> Roads { get; init; }

    /// <summary>The Slow Sister from her spring to the lake.</summary>
    public required IReadOnlyList<MapPoint> River { get; init; }

    /// <summary>The shore of the lake.</summary>
    public required IReadOnlyList<MapPoint> Lake { get; init; }

    /// <summary>What may lie on the roads: nine plain treasures, then thirteen good ones, then the fine ones.</summary>
    public required IReadOnlyList<Treasure> Treasures { get; init; }

    /// <summary>Ids of the towns that belong to nobody.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> Towns { get; private set; } = [];

    /// <summary>Reads assets/data/places.json and checks it against the people and things that it names.</summary>
    public static PlaceCatalogue Load(UnitTemplates units, ItemCatalogue items, ArenaCatalogue arenas)
    {
        var catalogue = Table.Read(File, WorldTables.Default.PlaceCatalogue);
        catalogue.byId = Table.Index(File, catalogue.Places, place => place.Id);
        catalogue.Towns = [.. catalogue.Places.Where(place => place.Kind == PlaceKind.Town).Select(place => place.Id)];
        foreach (var place in catalogue.Places)
        {
            catalogue.CheckPlace(place);
            CheckReferences(place, units, items, arenas);
        }

        foreach (var road in catalogue.Roads)
            catalogue.CheckRoad(road);

        if (catalogue.Treasures.SelectMany(treasure => treasure.Gives).Concat(catalogue.SiegePrizes).FirstOrDefault(gift => gift.ItemId is { } id && items.Find(id) is null) is { ItemId: { } unknown })
            throw new TableException(File, "treasures", $"the item '{unknown}' does not exist");

        return catalogue;
    }

    /// <summary>The row of this id; none for an unknown one.</summary>
    public Place? Find(string id) => byId.GetValueOrDefault(id);

    /// <summary>The land at a place, or the court of a faction's hall. Whatever has neither lies at the roadside.</summary>
    public string LandOf(string id) =>
        Find(id)?.Land ?? (id == FactionIds.Founded || FactionRegistry.IsMainFaction(id) ? id : Find(PlaceIds.Roadside)!.Land);

    /// <summary>Places where an item is found or left behind.</summary>
    public IEnumerable<Place> SourcesOf(string itemId) =>
        Places.Where(place => place.Finds.Contains(itemId) || place.Leavings.Contains(itemId));

    private static void CheckReferences(Place place, UnitTemplates units, ItemCatalogue items, ArenaCatalogue arenas)
    {
        var people = place.Crowd.Concat(place.Bystanders).Concat(place.Keepers.Values);
        if (place.Leader is not null)
            people = people.Append(place.Leader);

        if (people.FirstOrDefault(unit => units.Find(unit) is null) is { } stranger)
            throw new TableException(File, place.Id, $"nobody knows '{stranger}'");

        if (Enum.GetValues<ShopCounter>().Any(counter => place.Counters[counter].Count > 0 && !place.Keepers.ContainsKey(counter)))
            throw new TableException(File, place.Id, "nobody stands behind one of its counters");

        var things = place.Finds.Concat(place.Leavings).Concat(place.Counters.All.Select(portion => portion.ItemId!));
        if (things.FirstOrDefault(item => items.Find(item) is null) is { } nothing)
            throw new TableException(File, place.Id, $"the item '{nothing}' does not exist");

        if (!arenas.Has(place.Arena))
            throw new TableException(File, place.Id, $"the ground '{place.Arena}' does not exist");
    }

    private void CheckPlace(Place place)
    {
        _ = (place.Name, place.Note);
        if (place.Kind == PlaceKind.Hidden)
            return;

        if (place.Point is null)
            throw new TableException(File, place.Id, "it has no point on the map");
        if (place.Region is null || !Regions.Contains(place.Region))
            throw new TableException(File, place.Id, $"the region '{place.Region}' is unknown");
        if (!Roads.Any(road => road.From == place.Id || road.To == place.Id))
            throw new TableException(File, place.Id, "no road leads there");
    }

    private void CheckRoad(Road road)
    {
        foreach (var end in (ReadOnlySpan<string>)[road.From, road.To])
        {
            if (Find(end)?.Point is null)
                throw new TableException(File, $"{road.From} - {road.To}", $"the road leads to '{end}', which is not on the map");
        }
    }
}
