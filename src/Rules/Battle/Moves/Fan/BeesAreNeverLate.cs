/*
 * Adds a share of the bearer's Agility to each blow and moves Agility from the struck unit to the
 * bearer, so one visit feeds the bonus of later ones.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes Agility home from every visit.</summary>
public sealed class BeesAreNeverLate(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext() => TurnToAnyone();

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Agility);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        // AmountA 4 against an Agility of 1 moves only 1.
        var taken = Math.Min(AmountA, unit.Agility);
        unit.AddAgility(-taken);
        Bearer.AddAgility(taken);
    }
}
