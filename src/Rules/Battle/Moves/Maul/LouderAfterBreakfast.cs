using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The healthier its owner, the harder; and a wound heals him.</summary>
public sealed class LouderAfterBreakfast(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Hp);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (!Action.IsSideBlow)
            Bearer.ChangeHp(Share(FractionB, Bearer.LostHp));
    }
}
