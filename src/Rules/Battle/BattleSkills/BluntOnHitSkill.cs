using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes the edge off whoever wounds its bearer, and off beasts twice.</summary>
public sealed class BluntOnHitSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage) =>
        hit.Attacker?.AddAttack(hit.Attacker.Unit.Kind == UnitKind.Beast ? -2 * AmountA : -AmountA);
}
