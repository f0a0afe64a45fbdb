using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The blow in the middle comes back from every side.</summary>
public sealed class FeastOfEchoes(Skill skill) : ActionSkill(skill)
{
    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (!Action.IsSideBlow)
            Action.BonusDamage = Share(FractionB, damage);
    }
}
