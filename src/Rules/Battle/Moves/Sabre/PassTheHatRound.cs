/*
 * Hits the enemies one by one, then heals the allies by a share of the last hit alone.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Everybody gives, and the hat goes home.</summary>
public sealed class PassTheHatRound(Skill skill) : ActionSkill(skill)
{
    public override bool StrikesAll => true;

    public override int Strike()
    {
        var last = 0;
        foreach (var enemy in Enemies)
            last = Action.Hit(enemy);

        var allies = Allies;
        // Split in whole numbers: a share of 20 among three allies heals 6 each, and the remainder
        // is dropped.
        foreach (var ally in allies)
            ally.ChangeHp(Share(FractionB, last) / allies.Count);

        return last;
    }

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Attack);

    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (!Bearer.Missed)
            unit.AddAttack(-AmountA);
    }
}
