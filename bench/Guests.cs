/*
 * Simulates one life for each row of Wanted and writes the heroes to a file as a JSON array, one
 * to a line. Write shares the work between two threads; LiveAs plays a life up to its level, gives
 * the hero his face and turns his duel profile into a row. The row's number is also the seed of
 * the life.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>Lets one hero live in each hall, and keeps them for players who know nobody yet. Their names and words stand among the texts.</summary>
internal static class Guests
{
    private const int MostYears = 40;

    /// <summary>From the first to the last: whose hero, whose face, and the level at which he is left.</summary>
    private static readonly (string Id, string Face, int Level)[] Wanted =
    [
        ("guest.biscuit", "unit.tossum", 6),
        ("guest.third-bowl", "unit.pulmo", 14),
        ("guest.aunt-barley", "unit.yadlow", 24),
        ("guest.left-at-the-inn", "unit.clevin", 38),
        ("guest.mind-the-step", "unit.ossel", 52),
        ("guest.owl-at-work", "unit.marrel", 70),
        ("guest.grandmother", "unit.perith", 90),
    ];

    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static int Write(string file)
    {
        var tables = Catalogues.Load();
        var rows = new string[Wanted.Length];
        // Each life writes only to the slot of its own seed, so the rows keep the order of Wanted,
        // whichever is done first.
        Parallel.For(0, rows.Length, new ParallelOptions { MaxDegreeOfParallelism = 2 }, seed => rows[seed] = LiveAs(tables, seed));
        File.WriteAllText(file, $"[\n{string.Join(",\n", rows)}\n]\n", new UTF8Encoding(false));
        return 0;
    }

    private static string LiveAs(Catalogues tables, int seed)
    {
        var (id, face, level) = Wanted[seed];
        var line = new SimulatedLine(tables, seed);
        // Ends at the wanted level or after MostYears, so a slow hero may be left below it.
        line.LiveUntil(life => life.Hero.Level >= level, MostYears * Core.GameConstants.TicksPerYear);
        // The gender is taken from the unit whose face he gets, so that the two agree.
        var life = line.Life;
        (life.Hero.Portrait, life.Hero.Gender) = (face, tables.Units.Find(face)!.Gender);
        life.Hero.HealFraction(1);
        Console.WriteLine($"{id,-24} {FactionCatalogue.NameOf(life.Hero.Faction!),-14} level {life.Hero.Level}, {life.Hero.Power:N0}, all together {DuelProfile.PowerOf(life):N0}");

        var text = JsonNode.Parse(DuelProfile.Write(life, "", stake: 0))!;
        // The profile holds hero and roster as strings of JSON. They are parsed once more, so that
        // the row contains objects and not quoted text.
        var hero = JsonNode.Parse((string)text["hero"]!)!.AsObject();
        hero.Remove("givenName");
        // The power is cloned because a JsonNode can have only one parent, and this one still
        // belongs to the profile.
        var row = new JsonObject
        {
            ["id"] = id,
            ["power"] = text["power"]!.DeepClone(),
            ["friends"] = JsonNode.Parse((string)text["roster"]!),
            ["hero"] = hero,
        };
        return "  " + row.ToJsonString(Plain);
    }
}
