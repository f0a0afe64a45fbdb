/*
 * Strikes with a share of the bearer's Spirit, and takes AmountA Attack from the unit unless the
 * bearer missed.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Whoever does not dodge pays with Attack.</summary>
public sealed class LateFee(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Spirit);

    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (!Bearer.Missed)
            unit.AddAttack(-AmountA);
    }
}
