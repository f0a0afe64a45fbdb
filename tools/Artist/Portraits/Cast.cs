/*
 * Turns the unit table and the embedded cast.json into two pictures for each person, a portrait
 * and a head for the figures. Works gathers and checks the people and groups them by faction; Draw
 * then settles the facts of each. The pictures receive callbacks, and the face is made when these
 * run.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Mistvale.Roster;

namespace Mistvale.Artist;

/// <summary>Everybody with a face: the people of the unit table, their numbered copies, and the heirs to come.</summary>
internal static class Cast
{
    public static IEnumerable<Work> Works
    {
        get
        {
            var chosen = ReadFacts();
            // Rows may share a portrait; the first one decides faction and gender.
            var people = People().DistinctBy(person => person.Portrait).ToList();
            people.AddRange(chosen.Keys.Where(id => id.StartsWith("heir.", StringComparison.Ordinal)).Select(id => new Person(id, null, id.EndsWith("girl", StringComparison.Ordinal))));
            // This check runs as soon as Works is read, while the pictures below are made lazily.
            if (chosen.Keys.Except(people.Select(person => person.Portrait)).ToList() is [var stranger, ..])
                throw new InvalidDataException($"cast.json describes '{stranger}', whom no table knows.");

            return people.GroupBy(person => person.Faction).SelectMany(family => Draw([.. family], chosen));
        }
    }

    /// <summary>Those whom nobody described are rolled, and never look like another one of their faction.</summary>
    private static IEnumerable<Work> Draw(List<Person> family, Dictionary<string, Facts> chosen)
    {
        // Silhouettes chosen by hand are reserved before anybody is rolled, so the order of the
        // family cannot let a stranger take one.
        var taken = family.Where(person => chosen.ContainsKey(person.Portrait)).Select(person => chosen[person.Portrait].Silhouette).ToHashSet();
        foreach (var person in family)
        {
            if (!chosen.TryGetValue(person.Portrait, out var facts))
            {
                var dice = Core.RandomSource.From(Work.SeedOf(person.Portrait));
                // Add returns false for a taken silhouette, and the same dice roll on. The loop
                // ends only when a free one turns up, so a faction must stay smaller than the
                // choice Stranger offers.
                do
                    facts = Stranger.Roll(person.Portrait, person.IsWoman, person.Faction, dice);
                while (!taken.Add(facts.Silhouette));
            }

            var id = person.Portrait;
            yield return new Picture($"portraits/{id}.png", 512, 512, brush => Portrait.Draw(brush, FaceOf(brush)))
            {
                Scale = 1,
                RunsOn = true,
                Finer = 2,
                Indexed = true,
                Copy = ($"portraits/small/{id}.png", 128),
            };
            yield return new Picture($"figures/heads/{id}.png", FigureHead.Width, FigureHead.Height, brush => FigureHead.Draw(brush, FaceOf(brush)))
            {
                Scale = .5f,
                Finer = 2,
                Indexed = true,
            };

            // The dress is found first, so for people without a known faction its pick comes
            // before the other rolls.
            Face FaceOf(Brush brush) => facts.ToFace(person.IsWoman, Dress.For(person.Faction, brush), brush);
        }
    }

    private static IEnumerable<Person> People()
    {
        foreach (var row in Atelier.Tables.Units.Rows.Where(row => row.Kind == UnitKind.Person || row.LooksHuman))
        {
            foreach (var portrait in row.Portraits)
                yield return new Person(portrait, row.Faction, row.Gender == Gender.Woman);
        }
    }

    private static Dictionary<string, Facts> ReadFacts()
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream("cast.json")!;
        var options = new JsonSerializerOptions(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter() } };
        // Two rows with the same id throw here. Several extras fit in one string, parted by
        // commas.
        return JsonSerializer.Deserialize<List<Facts>>(stream, options)!.ToDictionary(facts => facts.Id);
    }

    private sealed record Person(string Portrait, string? Faction, bool IsWoman);
}
