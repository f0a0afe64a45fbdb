/*
 * Yields the measures for loading the tables, creating people and raising one of them, lazily, so
 * that Measure.All times each before the next is prepared.
 */
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>Tables, people, growing up.</summary>
internal static class RosterTimes
{
    public static IEnumerable<Measure> All
    {
        get
        {
            yield return new Measure("all tables load", 100, () => Catalogues.Load());

            // Loaded outside any measure, so the two below time only their own work.
            var tables = Catalogues.Load();
            var units = new UnitCatalogue(tables.Units, tables.Skills, tables.Items, new LifeTerms());
            yield return new Measure("1,000 people from their templates", 50, () =>
            {
                // The remainder starts again at the first row when there are fewer than 1,000.
                for (var i = 0; i < 1000; i++)
                    units.Create(tables.Units.Rows[i % tables.Units.Rows.Count].Id);
            });

            yield return new Measure("one of them from level 1 to 120", 1, () =>
            {
                var unit = units.Create("unit.kessack");
                unit.Growth = new CoreStats(100, 10, 10, 10, 10);
                for (var level = 2; level <= 120; level++)
                    unit.LevelUpTo(level);
            });
        }
    }
}
