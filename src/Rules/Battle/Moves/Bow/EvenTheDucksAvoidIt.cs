/*
 * Multiplies the poison already in the foe by AmountB for its bonus, so strength 3 and 2 give 6,
 * and poisons after damage.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Poisons, and the next arrow finds the poison.</summary>
public sealed class EvenTheDucksAvoidIt(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext() => TurnToAnyone();

    public override int? BonusAgainst(BattleUnit unit) => unit.Status.Poison.Strength * AmountB;

    public override void AfterDamage(BattleUnit unit, int damage) => unit.Status.InflictPoison(AmountC);
}
