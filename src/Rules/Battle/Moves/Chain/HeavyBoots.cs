/*
 * Opens with a share of the bearer's Spirit, then cripples after the hit and lowers Defence only
 * where Weakness is active.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Slows the foe, and the weak sink in.</summary>
public sealed class HeavyBoots(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Spirit);

    public override void AfterHit(BattleUnit unit, int damage)
    {
        unit.Status.InflictCripple(AmountA);
        if (unit.Status.Weakness.IsActive)
            unit.AddDefence(-AmountB);
    }
}
