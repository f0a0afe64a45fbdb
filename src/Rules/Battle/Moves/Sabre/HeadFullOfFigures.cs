/*
 * Feeds itself: a critical cut confuses the unit, and its Confusion raises the bonus of later cuts
 * against it.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Dazes, and cuts deeper where somebody is dazed.</summary>
public sealed class HeadFullOfFigures(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext() => TurnToAnyone();

    /// <summary>
    /// Strength 3 with AmountB 5 adds 15.
    /// </summary>
    public override int? BonusAgainst(BattleUnit unit) => unit.Status.Confusion.Strength * AmountB;

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Action.IsCritical)
            unit.Status.InflictConfusion(AmountA);
    }
}
