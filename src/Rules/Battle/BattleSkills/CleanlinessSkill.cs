using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Washes some of every ailment off before it takes hold, and strikes truer while nothing ails it.</summary>
public sealed class CleanlinessSkill(Skill skill) : BattleSkill(skill)
{
    public override int CriticalBonus => Bearer.Status.NegativeTotal < 1 ? ChanceB : 0;

    public override int FilterAilment(StatusKind kind, int strength) => Rolls(Chance) ? strength - AmountA : strength;
}
