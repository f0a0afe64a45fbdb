using System.Collections;
using System.Globalization;
using System.Resources;

namespace Mistvale.Core;

/// <summary>The texts that belong to the rows of one table, found by the row's id and the field: "unit.borrack-ladder.title".</summary>
public sealed class TableTexts(string table)
{
    private readonly ResourceManager texts = new($"Mistvale.Tables.{table}", typeof(TableTexts).Assembly);

    /// <summary>The text, or a failure that names what is missing.</summary>
    public string Get(string id, string field) =>
        Find(id, field) ?? throw new TableException($"{table}.resx", id, $"the text '{field}' is missing");

    public string? Find(string id, string field) => texts.GetString($"{id}.{field}");

    /// <summary>Refuses texts that belong to no row: the row was renamed, or the text mistyped.</summary>
    public void RefuseStrays(IReadOnlySet<string> ids)
    {
        foreach (DictionaryEntry entry in texts.GetResourceSet(CultureInfo.InvariantCulture, createIfNotExists: true, tryParents: true)!)
        {
            var key = (string)entry.Key;
            if (!ids.Contains(key[..key.LastIndexOf('.')]))
                throw new TableException($"{table}.resx", key, "no row uses this text");
        }
    }
}
