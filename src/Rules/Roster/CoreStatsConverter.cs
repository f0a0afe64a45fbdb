/*
 * Turns CoreStats into a bare JSON array and back, with NumberList checking form and length; since
 * no names are stored, Read and Write must keep one order: hit points, attack, defence, agility,
 * spirit.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mistvale.Roster;

/// <summary>Five numbers in a row: [1000, 160, 160, 160, 160].</summary>
internal sealed class CoreStatsConverter : JsonConverter<CoreStats>
{
    public override CoreStats Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        Span<int> numbers = stackalloc int[5];
        NumberList.Read(ref reader, numbers);
        return new CoreStats(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4]);
    }

    public override void Write(Utf8JsonWriter writer, CoreStats value, JsonSerializerOptions options) =>
        NumberList.Write(writer, [value.MaxHp, value.Attack, value.Defence, value.Agility, value.Spirit]);
}
