using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The second blow looks for the healthiest on the field, and skips friends.</summary>
public sealed class NowCarryTheBigOne(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.AttackValue);

    public override bool FindNext()
    {
        if (Battle.Targets.HealthiestUnit() is not { } big || big.IsAllyOf(Bearer))
            return false;

        Action.Target = big;
        big.AddDefence(-AmountA);
        return true;
    }

    public override void BeforeHit(BattleUnit unit)
    {
        if (ChainLeft < 1)
            Action.HitMode = HitMode.Pierced;
    }
}
