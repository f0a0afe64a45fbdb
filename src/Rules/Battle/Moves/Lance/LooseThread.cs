using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Pulls Defence out of the foe and wears it as Attack.</summary>
public sealed class LooseThread(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, target.Defence);

    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (Bearer.Missed || unit.Defence < 1)
            return;

        unit.AddDefence(-AmountA);
        Bearer.AddAttack(AmountA);
    }
}
