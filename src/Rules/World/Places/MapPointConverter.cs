/*
 * Keeps a map point in JSON as a bare array of two whole numbers, x first: (12, 40) becomes
 * [12,40].
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>Writes a point as [x, y].</summary>
public sealed class MapPointConverter : JsonConverter<MapPoint>
{
    public override MapPoint Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // Steps from the opening bracket to x.
        reader.Read();
        var x = reader.GetInt32();
        reader.Read();
        var y = reader.GetInt32();
        reader.Read();
        // The reader must finish on the closing bracket; [1,2,3] stops at 3 and throws.
        return reader.TokenType == JsonTokenType.EndArray ? new MapPoint(x, y) : throw new JsonException("A point has two numbers.");
    }

    public override void Write(Utf8JsonWriter writer, MapPoint value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(value.X);
        writer.WriteNumberValue(value.Y);
        writer.WriteEndArray();
    }
}
