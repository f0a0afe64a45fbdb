using Mistvale.Core;
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>A new world, its ticks, its save and its load.</summary>
internal static class WorldTimes
{
    public static IEnumerable<Measure> All
    {
        get
        {
            var folder = Directory.CreateTempSubdirectory("mistvale-bench-").FullName;
            var store = new SaveStore(folder, new byte[32], new NoLog());
            var host = new LifeHost { Catalogues = Catalogues.Load(), Prompts = new ScriptedPlayer(), Saves = store };
            yield return new Measure("a new world", 100, () => NewLife(host));

            var life = NewLife(host);
            yield return new Measure("a save holds up the frame", 5, () => life.Write());
            yield return new Measure("a save is on the disk", 100, () =>
            {
                life.Save();
                store.Finish();
            });
            yield return new Measure("a save is loaded", 150, () => new SaveSlot(host).Load());
            Directory.Delete(folder, recursive: true);
        }
    }

    private static Playthrough NewLife(LifeHost host)
    {
        var hero = host.Catalogues.UnitsFor(new Mistvale.Roster.LifeTerms()).Create("unit.vey", FactionIds.CopperToll);
        hero.IsHero = true;
        var life = new Playthrough(host, new SaveData { Hero = hero, Seed = 1 }, new RandomSource(1));
        new FactionGenerator(life).Generate();
        life.Factions.BuildAllLibraries();
        return life;
    }
}
