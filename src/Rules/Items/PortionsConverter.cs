/*
 * Turns a JSON object into portions and back, one property for each; Item.Recipe is read through
 * it.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>Reads { "item.ramshorn-tin": 8, "iron": 300 }.</summary>
public sealed class PortionsConverter : JsonConverter<IReadOnlyList<Portion>>
{
    public override IReadOnlyList<Portion> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var portions = new List<Portion>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = reader.GetString()!;
            reader.Read();
            var count = reader.GetInt32();
            // A name that is no Stock is taken for an item id, so a misspelt stock passes here and
            // is refused by ItemCatalogue when it finds no such item.
            portions.Add(Enum.TryParse<Stock>(name, ignoreCase: true, out var stock) ? new Portion(stock, count) : new Portion(name, count));
        }

        return portions;
    }

    public override void Write(Utf8JsonWriter writer, IReadOnlyList<Portion> value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        // A null ItemId marks a stock, whose name is written in camel case; Read ignores case and
        // finds it again.
        foreach (var portion in value)
            writer.WriteNumber(portion.ItemId ?? JsonNamingPolicy.CamelCase.ConvertName($"{portion.Stock}"), portion.Count);

        writer.WriteEndObject();
    }
}
