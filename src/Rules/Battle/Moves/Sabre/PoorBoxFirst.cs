using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Part of the wound heals whoever is worst off at home.</summary>
public sealed class PoorBoxFirst(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Spirit);

    public override void AfterDamage(BattleUnit unit, int damage) =>
        Battle.Targets.WeakestOfTag(Bearer.SideTag)?.ChangeHp(Share(FractionB, damage));
}
