using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Poisons with every close wound: a new dose, or a little more of the old. Its bearer can take some of it, or all.</summary>
/// <param name="isImmune">Whoever swallows nothing is never poisoned.</param>
public sealed class VenomStackSkill(Skill skill, bool isImmune = false) : BattleSkill(skill)
{
    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (hit.Source != HitSource.Close)
            return;

        if (Rolls(Chance))
            hit.Target.Status.InflictPoison(AmountA, stacks: false);
        else
            hit.Target.Status.InflictPoison(AmountB, stacks: true);
    }

    public override int FilterAilment(StatusKind kind, int strength) =>
        kind != StatusKind.Poison ? strength : isImmune ? 0 : strength - AmountC;
}
