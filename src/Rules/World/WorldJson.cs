using System.Text.Json;
using System.Text.Json.Serialization;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>How the parts of a saved world are written down.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    UseStringEnumConverter = true,
    RespectNullableAnnotations = true,
    IgnoreReadOnlyProperties = true)]
[JsonSerializable(typeof(BonusOffer))]
[JsonSerializable(typeof(Calendar))]
[JsonSerializable(typeof(Contests))]
[JsonSerializable(typeof(DailyShop))]
[JsonSerializable(typeof(FactionStanding))]
[JsonSerializable(typeof(GameEvent))]
[JsonSerializable(typeof(GearPiece))]
[JsonSerializable(typeof(JsonElement))]
[JsonSerializable(typeof(Lineage))]
[JsonSerializable(typeof(LostFight))]
[JsonSerializable(typeof(MapState))]
[JsonSerializable(typeof(Means))]
[JsonSerializable(typeof(Milestones))]
[JsonSerializable(typeof(Naming))]
[JsonSerializable(typeof(News))]
[JsonSerializable(typeof(Whisper))]
[JsonSerializable(typeof(NoticeSlot))]
[JsonSerializable(typeof(PartyProgress))]
[JsonSerializable(typeof(PlaceState))]
[JsonSerializable(typeof(Retinue))]
[JsonSerializable(typeof(Goal))]
[JsonSerializable(typeof(TaskLog))]
internal sealed partial class WorldJson : JsonSerializerContext;
