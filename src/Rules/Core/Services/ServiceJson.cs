using System.Text.Json.Serialization;

namespace Mistvale.Core;

[JsonSerializable(typeof(IReadOnlyDictionary<string, string>))]
internal sealed partial class ServiceJson : JsonSerializerContext;
