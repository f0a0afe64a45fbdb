using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Mistvale.Core;

/// <summary>Reads the game's own tables and says where a fault lies.</summary>
public static class Table
{
    /// <summary>The content of one file of assets/data.</summary>
    public static T Read<T>(string file, JsonTypeInfo<T> type)
    {
        try
        {
            using var stream = File.OpenRead(AssetFolder.At("data", file));
            return JsonSerializer.Deserialize(stream, type) ?? throw new TableException(file, "-", "the file is empty");
        }
        catch (JsonException fault)
        {
            throw new TableException(file, fault.Path ?? "-", fault.Message);
        }
    }

    /// <summary>The rows by their ids; an id that occurs twice is a fault.</summary>
    public static Dictionary<string, T> Index<T>(string file, IEnumerable<T> rows, Func<T, string> id)
    {
        var index = new Dictionary<string, T>();
        foreach (var row in rows)
        {
            if (!index.TryAdd(id(row), row))
                throw new TableException(file, id(row), "the id occurs twice");
        }

        return index;
    }
}
