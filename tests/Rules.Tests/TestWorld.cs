using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests;

/// <summary>Tables, hosts and lives for tests. The tables are read once.</summary>
internal static class TestWorld
{
    public static Catalogues Catalogues { get; } = Catalogues.Load();

    public static LifeHost Host(IPrompts? prompts = null, SaveStore? saves = null) => new()
    {
        Catalogues = Catalogues,
        Prompts = prompts ?? new ScriptedPlayer(),
        Profile = new Profile { AccountId = "0123456789ab" },
        Saves = saves,
        Clock = new ServerClock(new HandTurnedTime()),
    };

    /// <summary>A new life; the same seed gives the same world.</summary>
    public static Playthrough NewLife(int seed = 1, string faction = FactionIds.CopperToll, LifeHost? host = null)
    {
        var creation = new HeroCreation(host ?? Host(), seed: seed) { Faction = faction };
        creation.Toggle(creation.Talents.Offers[0]);
        return WithFreshLuck(creation.Begin()!, seed);
    }

    /// <summary>Seven factions full of people, and a hero among them who has not looked at the map yet.</summary>
    public static Playthrough Peopled(int seed = 1, string faction = FactionIds.CopperToll, LifeHost? host = null)
    {
        var hero = Catalogues.UnitsFor(new LifeTerms()).Create("unit.vey", faction);
        hero.IsHero = true;
        var life = new Playthrough(host ?? Host(), new SaveData { Hero = hero, Seed = seed }, new RandomSource(seed));
        new FactionGenerator(life).Generate();
        life.Factions.BuildAllLibraries();
        return WithFreshLuck(life, seed);
    }

    /// <summary>However many draws it took to make the world: a new skill or thing changes nobody's luck in a test that is about something else.</summary>
    private static Playthrough WithFreshLuck(Playthrough life, int seed)
    {
        life.Random.State = new RandomSource(seed).State;
        return life;
    }
}
