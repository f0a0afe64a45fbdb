/*
 * Widens a strike to all foes when the roll on Chance succeeds, and slows weaker units before they
 * are hit.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Holds the weaker ones in place.</summary>
public sealed class PinnedToThePattern(Skill skill) : ActionSkill(skill)
{
    public override int Strike() => Rolls(Chance) ? StrikeAll() : base.Strike();

    public override int? BonusAgainst(BattleUnit unit) => AmountC;

    public override void BeforeHit(BattleUnit unit)
    {
        // Equal Attack is enough to be spared; only a unit strictly below the bearer loses
        // anything.
        if (unit.Attack >= Bearer.Attack)
            return;

        unit.AddActionPoints(-AmountA);
        unit.AddAgility(-AmountB);
    }
}
