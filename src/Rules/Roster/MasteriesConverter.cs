/*
 * Turns Masteries into a bare JSON array and back through NumberList, which refuses a list that
 * isn't six whole numbers long; a number's place alone tells its weapon, so Read and Write must
 * keep the same order.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mistvale.Roster;

/// <summary>Six numbers in a row: maul, sabre, lance, chain, fan, bow.</summary>
internal sealed class MasteriesConverter : JsonConverter<Masteries>
{
    public override Masteries Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        Span<int> numbers = stackalloc int[6];
        NumberList.Read(ref reader, numbers);
        return new Masteries(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5]);
    }

    public override void Write(Utf8JsonWriter writer, Masteries value, JsonSerializerOptions options) =>
        NumberList.Write(writer, [value.Splash, value.Leech, value.Pierce, value.Drain, value.Siphon, value.Missile]);
}
