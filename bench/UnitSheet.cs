/*
 * Prints people with their values, skills and belongings, each on a sheet of limited width. The
 * public Print settles whom to show, creates each unit, grows it and fills its loot, and then
 * hands it to the private Print, which only reads it. All lines of running text go through Wrap,
 * and labelled ones through Field first. One random source serves the choice of people, their
 * names, their growth and their loot, and it is seeded from the clock, so two calls seldom show
 * the same.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>Somebody on one page, in the words that the player reads.</summary>
internal static class UnitSheet
{
    private const int Width = 92;

    /// <param name="wanted">Ids, "unit.borrack" or just "borrack"; or how many to meet by chance.</param>
    public static int Print(string[] wanted)
    {
        var tables = Catalogues.Load();
        var units = new UnitCatalogue(tables.Units, tables.Skills, tables.Items, new LifeTerms());
        var random = new RandomSource(Environment.TickCount64);
        var names = new GivenNamePool(random);

        // Only a number that stands alone is a count; in "unit 20 30" both are taken for names.
        if (wanted is [var number] && int.TryParse(number, out var count))
        {
            // A copy, because Shuffle reorders the list it is given. Nobody is drawn twice, and a
            // count above the number of rows shows them all.
            var rows = tables.Units.Rows.ToList();
            random.Shuffle(rows);
            wanted = [.. rows.Take(count).Select(row => row.Id)];
        }

        foreach (var name in wanted)
        {
            var id = name.StartsWith("unit.", StringComparison.Ordinal) ? name : $"unit.{name}";
            // The first unknown name ends the run with 1; sheets before it have already been
            // printed.
            if (tables.Units.Find(id) is not { } row)
            {
                Console.WriteLine($"Nobody is called {id}.");
                return 1;
            }

            var unit = GrowUp(IsGuest(row) ? units.CreateChallenger(id) : units.Create(id), random, names);
            // Has to come before printing, since the sheet lists what the unit wears and carries.
            new LootRules(tables.Items, runCount: 3, random).FillLoot(unit);
            Print(unit);
        }

        return 0;
    }

    /// <summary>People of the lesser halls only come to fight, and have learnt all they ever will.</summary>
    private static bool IsGuest(UnitTemplate row) => row.Faction?.StartsWith("hall.", StringComparison.Ordinal) == true;

    /// <summary>As one would meet them in the middle of a life.</summary>
    private static Unit GrowUp(Unit unit, RandomSource random, GivenNamePool names)
    {
        // Those without a title get no drawn name, and a name that is already there stays.
        if (unit.Title is not null)
            unit.GivenName ??= names.Draw(unit.Gender);

        // Units outside the main factions keep the level they were created with.
        if (FactionIds.Main.Contains(unit.Faction))
        {
            // A growth that the unit brought along is kept. The first value is ten times a draw
            // from the range used for the others.
            unit.Growth ??= new CoreStats(10 * random.Next(5, 15), random.Next(5, 15), random.Next(5, 15), random.Next(5, 15), random.Next(5, 15));
            // The level follows from the rank, so a unit of rank 3 is shown at level 66 and one of
            // rank 1 or less at 22.
            unit.LevelUpTo(unit.Rank switch { >= 5 => 110, 4 => 92, 3 => 66, 2 => 44, _ => 22 });
        }

        return unit;
    }

    private static void Print(Unit unit)
    {
        Console.WriteLine(new string('─', Width));
        Console.WriteLine(unit.FullName);
        // Empty parts are dropped, so no separator stands without a word beside it.
        Console.WriteLine(string.Join(" · ", Standing(unit).Where(part => part.Length > 0)));
        if (unit.Line is not null)
            Wrap(unit.Kind == UnitKind.Person ? $"“{unit.Line}”" : unit.Line, "  ");

        Console.WriteLine();
        Row(("attribute.hit-points", unit.MaxHp), ("attribute.attack", unit.Attack), ("attribute.defence", unit.Defence), ("attribute.agility", unit.Agility), ("attribute.spirit", unit.Spirit));
        Row(("value.accuracy", unit.Accuracy), ("value.evasion", unit.Evasion), ("value.critical-chance", unit.CritChance), ("value.defence-ignored", unit.DefenceIgnore), ("value.penetration", unit.Penetration));
        // Objects end here: talent, weapons, skills and belongings are shown for the others only.
        if (unit.IsObject)
            return;

        Row(("value.talent", unit.Grade), ("value.charm", unit.BaseCharm), ("value.potential", unit.Vigour));
        var weapons = Enum.GetValues<FightingStyle>().Where(style => unit.Masteries[style] > 0).Select(style => $"{style.Label()} {unit.Masteries[style]}%");
        Field("Weapons", string.Join(", ", weapons));
        Field("Taught", unit.FactionTrait?.Description);
        Field("As a friend", AllyBonus.Describe(unit.AllyBonusKind, unit.AllyBonusLevel));
        Field("Likes", unit.GiftTaste?.Text);

        foreach (var skill in unit.AllLearned)
        {
            Console.WriteLine();
            // A move is labelled with its fighting style, any other skill with its category.
            var style = skill.Category == SkillCategory.Move ? skill.Style.Label() : skill.Category.Label();
            Console.WriteLine($"  {skill.Name}  ({style}, level {skill.Level})");
            Wrap(skill.Description, "    ");
        }

        Console.WriteLine();
        if (unit.Gear.Count > 0)
            Field("Wears", string.Join(", ", unit.Gear.Select(piece => piece.Title)));

        Field("Carries", string.Join(", ", unit.Inventory.Bag.Select(item => item.Count > 1 ? $"{item.Count} × {item.Name}" : item.Name)));
    }

    /// <summary>
    /// Rank and faction come first, but only for persons who belong to one; level and power follow
    /// for everybody.
    /// </summary>
    private static IEnumerable<string> Standing(Unit unit)
    {
        if (unit.Kind == UnitKind.Person && unit.Faction is not null)
        {
            yield return FactionCatalogue.RankTitle(unit.Faction, unit.Rank);
            yield return FactionCatalogue.NameOf(unit.Faction);
        }

        yield return $"level {unit.Level}";
        yield return $"power {unit.Power}";
    }

    private static void Row(params (string Word, int Value)[] values) =>
        Console.WriteLine("  " + string.Join("   ", values.Select(value => $"{Words.Name(value.Word)} {value.Value}")));

    /// <summary>
    /// Prints nothing when there is no text, so callers may pass null or an empty list joined
    /// together without leaving a bare label.
    /// </summary>
    private static void Field(string name, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            Wrap($"{name}: {text}", "  ");
    }

    /// <summary>
    /// Breaks text at spaces and keeps the line breaks it already has. The line carries a trailing
    /// space, which counts: at 88 characters a word of four still fits into 92, while one of five
    /// starts a new line. A word is never cut, however long.
    /// </summary>
    private static void Wrap(string text, string indent)
    {
        foreach (var paragraph in text.Split('\n'))
        {
            var line = indent;
            foreach (var word in paragraph.Split(' '))
            {
                if (line.Length + word.Length > Width)
                {
                    Console.WriteLine(line.TrimEnd());
                    line = indent;
                }

                line += word + " ";
            }

            Console.WriteLine(line.TrimEnd());
        }
    }
}
