using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Whoever wounds its bearer loses some of one attribute, picked blind.</summary>
public sealed class SapOnHitSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (hit.Attacker is not { } attacker)
            return;

        Action<int>[] attributes = [attacker.AddAttack, attacker.AddDefence, attacker.AddAgility, attacker.AddSpirit];
        Battle.Random.Pick(attributes)!(-AmountA);
    }
}
