using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Holds back against people of its own gender and makes up for it with the rest.</summary>
public sealed class KindredStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        if (hit.Target.Unit.Kind != UnitKind.Person)
            return damage;

        return hit.Target.Unit.Gender == Bearer.Unit.Gender
            ? (int)((1 - FractionB) * damage)
            : (int)((1 + FractionA) * damage);
    }
}
