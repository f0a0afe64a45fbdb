/*
 * Punishes the last attacker with stacking confusion and a loss measured by the bearer's MaxHp,
 * not the attacker's.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Whoever fells its bearer has something to remember.</summary>
public sealed class DeathCurseSkill(Skill skill) : BattleSkill(skill)
{
    /// <summary>
    /// BattleSide calls this after taking the bearer off the field.
    /// </summary>
    public override void OnDefeated(BattleUnit? lastAttacker)
    {
        if (lastAttacker is null)
            return;

        lastAttacker.Status.InflictConfusion(AmountA, stacks: true);
        lastAttacker.ChangeHp(-(int)(FractionA * Bearer.MaxHp), skill: this);
        ShowName();
    }
}
