/*
 * Reads a saved JSON object into a type, giving up single entries rather than the whole. Read
 * tries all of it at once; only when that fails does ReadEntryByEntry test each property alone,
 * drop those that fail and read the rest together.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Mistvale.Core;

/// <summary>Reads saved records as far as they can be read.</summary>
public static class Salvage
{
    /// <summary>The record without its damaged entries, which are logged; none when it is no record at all.</summary>
    public static T? Read<T>(JsonElement saved, JsonTypeInfo<T> type, string what, ILog log)
        where T : class
    {
        if (saved.ValueKind != JsonValueKind.Object)
        {
            log.Write($"{what}: left out, for it is no record.");
            return null;
        }

        try
        {
            return saved.Deserialize(type);
        }
        catch (JsonException)
        {
            // Create gives null only for a JSON null, which the check above has already turned
            // away.
            return ReadEntryByEntry(JsonObject.Create(saved)!, type, what, log);
        }
    }

    /// <summary>
    /// Works on top-level properties only: one bad item in a list costs the whole list.
    /// </summary>
    private static T? ReadEntryByEntry<T>(JsonObject saved, JsonTypeInfo<T> type, string what, ILog log)
        where T : class
    {
        // Loops over a copy, because damaged entries are removed from the object on the way.
        foreach (var (name, value) in saved.ToArray())
        {
            try
            {
                // The result is thrown away; only whether it parses counts. The clone is needed
                // because a JSON node can have just one parent.
                new JsonObject { [name] = value?.DeepClone() }.Deserialize(type);
            }
            catch (JsonException)
            {
                saved.Remove(name);
                log.Write($"{what}: the entry '{name}' is damaged and was left out.");
            }
        }

        try
        {
            // This can still fail, for instance when the type requires a property that was
            // removed.
            return saved.Deserialize(type);
        }
        catch (JsonException)
        {
            log.Write($"{what}: left out, for too much of it is damaged.");
            return null;
        }
    }
}
