/*
 * Loads the unit table, checks it against skills, items and gift tastes, and finds rows by id for
 * whoever makes or loads units. Load is the way in: it reads the file, builds the two indexes,
 * runs Check and only then hands the object out. Find and FindTaste read those indexes, so they
 * find nothing on an instance that did not come through Load. CopyNumber splits the number off an
 * id, and Find and UnitTemplate.PortraitOf both rely on it.
 */
using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>Everybody who can live in the valley, one row each.</summary>
public sealed class UnitTemplates
{
    private const string File = "units.json";

    private static readonly TableTexts Texts = new("Units");

    /// <summary>
    /// Filled by Load after the rows are read, since the index is derived from them. Until then
    /// each look-up misses.
    /// </summary>
    private Dictionary<string, UnitTemplate> byId = [];
    private Dictionary<string, GiftTaste> tastes = [];

    public required IReadOnlyList<GiftTaste> Tastes { get; init; }

    [JsonPropertyName("units")]
    public required IReadOnlyList<UnitTemplate> Rows { get; init; }

    /// <summary>Reads and checks assets/data/units.json.</summary>
    public static UnitTemplates Load(SkillCatalogue skills, ItemCatalogue items)
    {
        var templates = Table.Read(File, RosterJson.Default.UnitTemplates);
        templates.byId = Table.Index(File, templates.Rows, row => row.Id);
        templates.tastes = Table.Index(File, templates.Tastes, taste => taste.Id);
        // Has to come after both indexes are built, because Check looks tastes up in one and takes
        // the known ids from both.
        templates.Check(skills, items);
        return templates;
    }

    /// <summary>The row of a template or of a numbered copy: "unit.mudlow-2" is one of "unit.mudlow".</summary>
    public UnitTemplate? Find(string id)
    {
        // An exact id wins, so a row whose own id ends in a number is found before that number is
        // taken for a copy.
        if (byId.TryGetValue(id, out var row))
            return row;

        var end = id.LastIndexOf('-');
        // "unit.mudlow-2" has its last hyphen at 11 and copy number 2, so "unit.mudlow" is looked
        // up. No hyphen gives -1, and "-0" or a suffix that isn't a number gives copy number 0;
        // these yield null. Only one suffix is taken off.
        return end > 0 && CopyNumber(id) > 0 ? byId.GetValueOrDefault(id[..end]) : null;
    }

    /// <summary>
    /// Null for a row without a taste as well as for an unknown id. Check has already refused rows
    /// that name an unknown taste.
    /// </summary>
    public GiftTaste? FindTaste(string? id) => id is null ? null : tastes.GetValueOrDefault(id);

    /// <summary>Which copy an id names; 0 when it has no number.</summary>
    internal static int CopyNumber(string id) =>
        int.TryParse(id.AsSpan(id.LastIndexOf('-') + 1), out var number) ? number : 0;

    /// <summary>
    /// Stops at the first mistake with a TableException that names the row, so a bad table fails
    /// while loading and not later, when a unit is made from it.
    /// </summary>
    private void Check(SkillCatalogue skills, ItemCatalogue items)
    {
        foreach (var row in Rows)
        {
            foreach (var skill in row.Skills)
            {
                if (!skills.TryFind(skill, out _))
                    throw new TableException(File, row.Id, $"there is no skill '{skill}'");
            }

            foreach (var item in row.Drops.Concat(row.Bag.Select(portion => portion.ItemId!)))
            {
                if (items.Find(item) is null)
                    throw new TableException(File, row.Id, $"there is no item '{item}'");
            }

            if (row.Taste is not null && !tastes.ContainsKey(row.Taste))
                throw new TableException(File, row.Id, $"there is no taste '{row.Taste}'");
            if (row.Grade is < 0 or > 9)
                throw new TableException(File, row.Id, $"no one is of grade {row.Grade}");
            // UnitCatalogue reads both lists by position, Ally 0 to 1 and Ratings 0 to 4. A
            // shorter list would fail there and a longer one would lose its tail unnoticed. Rows
            // that leave the lists out get defaults of the right length.
            if (row.Ally.Count != 2 || row.Ratings.Count != 5)
                throw new TableException(File, row.Id, "'ally' takes two numbers and 'ratings' five");
        }

        // The value is thrown away; only the reading of each text counts, and it happens before
        // the strays are refused.
        foreach (var taste in Tastes)
            _ = taste.Text;

        // Row ids, taste ids and the id of the given names are passed as the known ones. Another
        // owner of texts in the "Units" table has to be added to this set.
        Texts.RefuseStrays(new HashSet<string>([.. byId.Keys, .. tastes.Keys, GivenNamePool.TextId]));
    }
}
