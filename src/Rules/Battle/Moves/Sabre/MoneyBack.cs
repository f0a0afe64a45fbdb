/*
 * Trades damage for healing: a critical cut gets no bonus, but gives the bearer back a share of
 * the HP he has lost.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A perfect cut heals, any other is quick.</summary>
public sealed class MoneyBack(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) =>
        Action is { IsCritical: true } ? 0 : Share(FractionB, Bearer.Agility);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Action.IsCritical)
            Bearer.ChangeHp(Share(FractionA, Bearer.LostHp));
    }
}
