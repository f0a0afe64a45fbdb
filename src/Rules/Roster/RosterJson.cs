using System.Text.Json.Serialization;

namespace Mistvale.Roster;

[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    UseStringEnumConverter = true,
    RespectNullableAnnotations = true,
    RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(UnitTemplates))]
[JsonSerializable(typeof(OpponentTables))]
[JsonSerializable(typeof(SavedUnit))]
internal sealed partial class RosterJson : JsonSerializerContext;
