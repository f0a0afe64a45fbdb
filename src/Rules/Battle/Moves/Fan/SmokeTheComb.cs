/*
 * Strikes with a share of the target's Spirit, then builds on the Confusion already there.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Doubles the Daze that it finds.</summary>
public sealed class SmokeTheComb(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, target.Spirit);

    /// <summary>
    /// Stacking the present Strength onto itself turns 3 into 6; where there is none, 0 is
    /// inflicted.
    /// </summary>
    public override void AfterDamage(BattleUnit unit, int damage) =>
        unit.Status.InflictConfusion(unit.Status.Confusion.Strength, stacks: true);
}
