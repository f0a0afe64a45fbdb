/*
 * Adds a share of the target's lost health to each blow that does damage, and heals its bearer
 * from close ones.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Goes for the wounded and lives on it.</summary>
public sealed class VampiricSkill(Skill skill) : BattleSkill(skill)
{
    /// <summary>
    /// A blow of 0 stays 0, however wounded the target is.
    /// </summary>
    public override int AdjustDamageDealt(Hit hit, int damage) =>
        damage < 1 ? 0 : damage + (int)(FractionA * hit.Target.LostHp);

    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (hit.Source == HitSource.Close)
            Bearer.ChangeHp((int)(FractionB * damage));
    }
}
