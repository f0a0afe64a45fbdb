/*
 * Strikes all foes with a bonus from the target's Spirit, then wears that Spirit down and may
 * confuse.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Goes through every foe, and through his thoughts.</summary>
public sealed class LostTheThreadAgain(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, target.Spirit);

    public override bool StrikesAll => true;

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Rolls(Chance))
            unit.Status.InflictConfusion(AmountA);

        // Stands outside the roll, so Spirit drops even when no Confusion is inflicted.
        unit.AddSpirit(-AmountB);
    }
}
