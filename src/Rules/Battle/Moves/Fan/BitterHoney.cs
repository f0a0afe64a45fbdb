/*
 * Strikes with a share of the bearer's Defence and turns the poison on the struck unit into more
 * Defence.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Poisons, and lives on the poison.</summary>
public sealed class BitterHoney(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Defence);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        // Poison goes in first, so the Strength read next is the one after this dose.
        unit.Status.InflictPoison(AmountA, stacks: true);
        Bearer.AddDefence(unit.Status.Poison.Strength * AmountB);
    }
}
