using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>May poison whoever wounds its bearer at close quarters. Lives on what makes others sick.</summary>
public sealed class PoisonOnHitSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (hit.Source == HitSource.Close && Rolls(Chance))
            hit.Attacker?.Status.InflictPoison(AmountA, stacks: false);
    }

    public override void OnFoePoisoned(int loss)
    {
        if (Rolls(Chance))
            Bearer.ChangeHp((int)(FractionA * loss));
    }
}
