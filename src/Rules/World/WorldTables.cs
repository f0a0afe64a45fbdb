using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>Reads the tables of the world.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UseStringEnumConverter = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
[JsonSerializable(typeof(ArenaCatalogue))]
[JsonSerializable(typeof(DailyGood[]))]
[JsonSerializable(typeof(DuelGuest[]))]
[JsonSerializable(typeof(FactionCatalogue))]
[JsonSerializable(typeof(PartyGoods))]
[JsonSerializable(typeof(PlaceCatalogue))]
[JsonSerializable(typeof(RouteTable))]
[JsonSerializable(typeof(TreasureTable))]
[JsonSerializable(typeof(TaskTable))]
internal sealed partial class WorldTables : JsonSerializerContext;
