/*
 * Gives its bearer's close blows a chance to poison, and turns away poison meant for the bearer.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Close wounds may be poisoned. Its bearer never is.</summary>
public sealed class VenomStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (hit.Source == HitSource.Close && Rolls(Chance))
            hit.Target.Status.InflictPoison(AmountA, stacks: false);
    }

    /// <summary>
    /// A strength of 0 cancels the poison; other ailments pass unchanged.
    /// </summary>
    public override int FilterAilment(StatusKind kind, int strength) => kind == StatusKind.Poison ? 0 : strength;
}
