using System.Text.Json.Serialization;

namespace Mistvale.Core;

[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    WriteIndented = true,
    UseStringEnumConverter = true)]
[JsonSerializable(typeof(Configuration))]
[JsonSerializable(typeof(Settings))]
[JsonSerializable(typeof(Profile))]
internal sealed partial class CoreJson : JsonSerializerContext;
