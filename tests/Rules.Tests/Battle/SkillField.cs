using System.Numerics;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>
/// Somebody with one temper or habit, and a foe, 300 paces apart in round 3. The bearer has 2000 of 4000 hit points,
/// attack 400, defence 250, agility 300 and spirit 200; the foe has 2000 of 3000, and 500, 200, 150 and 100.
/// </summary>
internal sealed class SkillField
{
    public SkillField(SkillId id, int level = 1)
    {
        var skill = TestWorld.Catalogues.Skills.MakeSkill(id, level);
        var bearer = TestField.Somebody(4000, 400, 250, 300, 200);
        bearer.Equipped[(int)skill.Category].Add(skill);
        bearer.Equipped[0].Add(TestWorld.Catalogues.Skills.MakeSkill(SkillId.BigDrum));

        Bearer = Field.AddFriend(bearer);
        Foe = Field.AddFoe(TestField.Somebody(3000, 500, 200, 150, 100));
        Field.Stand(Bearer, Terrain.Water);
        Field.Stand(Foe, Terrain.Water);
        Bearer.Unit.Wound(2000);
        Foe.Unit.Wound(1000);
        Bearer.HomePosition = new Vector2(0, 0);
        Foe.HomePosition = new Vector2(300, 0);
        Battle.Round = 3;
    }

    public TestField Field { get; } = new();

    public BattleController Battle => Field.Battle;

    public BattleUnit Bearer { get; }

    public BattleUnit Foe { get; }

    /// <summary>The hero, who stands beside the bearer.</summary>
    public BattleUnit Friend => Field.Hero;

    public BattleSkill Skill => Bearer.Temper ?? Bearer.Habit!;

    /// <summary>The bearer's other skill: how far it is charged, in percent.</summary>
    public int MoveCharge => Bearer.Moves[0].ChargePercent;

    public void Wound(int damage = 1000, HitSource source = HitSource.Close, HitMode mode = HitMode.Normal) =>
        Skill.AfterDamageTaken(BlowTaken(source, mode), damage);

    public void Strike(int damage = 1000, HitSource source = HitSource.Close) =>
        Skill.AfterDamageDealt(Blow(source), damage);

    /// <summary>The next three rolls against a chance succeed, or fail.</summary>
    public SkillField Roll(bool lucky)
    {
        for (var seed = 0; ; seed++)
        {
            var random = new RandomSource(seed);
            var state = random.State;
            if (Enumerable.Range(0, 3).All(_ => lucky ? random.Percent() < 12 : random.Percent() >= 88))
            {
                Battle.Random.State = state;
                return this;
            }
        }
    }

    public Hit Blow(HitSource source = HitSource.Close, HitMode mode = HitMode.Normal) => new(Foe, Bearer, mode, source, null);

    public Hit BlowTaken(HitSource source = HitSource.Close, HitMode mode = HitMode.Normal) => new(Bearer, Foe, mode, source, null);
}
