using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Each wound slows the foe, and takes points from his next turn.</summary>
public sealed class SlowGlaze(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendPenetration(AmountA);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        unit.AddAgility(-Share(FractionA, unit.Agility));
        unit.AddActionPoints(-AmountB);
    }
}
