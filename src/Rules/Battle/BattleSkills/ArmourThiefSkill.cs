using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>May strip defence off whoever wounds its bearer, and wear it.</summary>
public sealed class ArmourThiefSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (hit.Attacker is not { Defence: > 0 } attacker || !Rolls(Chance))
            return;

        var taken = Math.Min(AmountA, attacker.Defence);
        attacker.AddDefence(-taken);
        Bearer.AddDefence(taken);
    }
}
