/*
 * Reads and writes fixed-length integer arrays for the converters; the length of the caller's span
 * sets how many numbers Read demands, and anything else throws a JsonException.
 */
using System.Text.Json;

namespace Mistvale.Roster;

/// <summary>A few numbers that always stand together, as a list of exactly that length.</summary>
internal static class NumberList
{
    public static void Read(ref Utf8JsonReader reader, scoped Span<int> numbers)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException($"{numbers.Length} numbers are expected");

        foreach (ref var number in numbers)
        {
            // TryGetInt32 also refuses fractions such as 1.5 and numbers too big for an int.
            reader.Read();
            if (reader.TokenType != JsonTokenType.Number || !reader.TryGetInt32(out number))
                throw new JsonException($"{numbers.Length} numbers are expected");
        }

        // Leaves the reader on the closing bracket, where a JsonConverter has to stop.
        reader.Read();
        if (reader.TokenType != JsonTokenType.EndArray)
            throw new JsonException($"{numbers.Length} numbers are expected");
    }

    public static void Write(Utf8JsonWriter writer, ReadOnlySpan<int> numbers)
    {
        writer.WriteStartArray();
        foreach (var number in numbers)
            writer.WriteNumberValue(number);

        writer.WriteEndArray();
    }
}
