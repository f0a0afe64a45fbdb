using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>
/// A hero on a field, and whom a test sets beside or against him. Nobody enters by himself; the same seed
/// gives the same battle.
/// </summary>
internal sealed class TestField
{
    private readonly BattleSide foes;

    public TestField(long seed = 1, string faction = FactionIds.CopperToll)
    {
        var hero = Somebody(faction: faction);
        hero.IsHero = true;
        Realm = new Realm(TestWorld.Catalogues, new SaveData { Hero = hero }, new RandomSource(seed), new ScriptedPlayer());
        Battle = new BattleController(Realm);
        Battle.Happened += Events.Add;

        var data = new BattleData(PlaceIds.GiantsDoorstep, BattleKind.PlaceVisit);
        data.AddTeam([hero]);
        data.AddTeam([]);
        Battle.Start(data, battle => new NobodyElse(battle));
        foes = Battle.Sides[2];
        RunUntil(() => Battle.AwaitsCommand);
    }

    public Realm Realm { get; }

    public BattleController Battle { get; }

    public BattleUnit Hero => Battle.HeroUnit!;

    /// <summary>Everything that a watcher would have seen.</summary>
    public List<BattleEvent> Events { get; } = [];

    public static Unit Somebody(int hp = 3000, int attack = 400, int defence = 300, int agility = 0, int spirit = 0, string? faction = null)
    {
        var unit = new Unit { Id = $"unit.test-{Guid.NewGuid()}", TemplateId = "unit.test", Faction = faction };
        unit.SetCoreStats(new CoreStats(hp, attack, defence, agility, spirit));
        return unit;
    }

    public BattleUnit AddFoe(Unit? unit = null) => Add(foes, unit);

    public BattleUnit AddFriend(Unit? unit = null) => Add(Hero.Side, unit);

    /// <summary>A fighter's skill in the slot or among the moves where it belongs.</summary>
    public static Unit Knowing(Unit unit, SkillId skill, int level = 1)
    {
        unit.LearnSkill(TestWorld.Catalogues.Skills.MakeSkill(skill, level));
        return unit;
    }

    public Weapon Weapon(string id) => (Weapon)TestWorld.Catalogues.Items.Make(id)!;

    /// <summary>Puts a unit on this kind of ground. Water changes nothing but action points.</summary>
    public void Stand(BattleUnit unit, Terrain terrain) =>
        Battle.Areas.First(area => area.Terrain == terrain && !area.IsFull).Place(unit);

    /// <summary>Lets the battle run until something holds, for a minute of its time at most.</summary>
    public void RunUntil(Func<bool> holds)
    {
        for (var step = 0; step < 3000 && !holds(); step++)
            Battle.Step();

        Assert.True(holds(), "It did not come to that within a minute.");
    }

    private BattleUnit Add(BattleSide side, Unit? unit)
    {
        side.AddToReserve(unit ?? Somebody());
        return side.DeployUpTo(animate: false, limit: 99)!;
    }

    private sealed class NobodyElse(BattleController battle) : BattleScript(battle)
    {
        public override bool RemovesBeatenSides => false;

        public override bool KeepsAllies => true;
    }
}
