using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Arrow after arrow, each better aimed, until one of them lands.</summary>
public sealed class SoonerOrLaterADuck(Skill skill) : ActionSkill(skill)
{
    public override float FlightFactor => 1 + (ActionTally / 100f);

    public override void OnBegin() => Action.LendAccuracy(-Chance);

    public override void AfterDamage(BattleUnit unit, int damage) => ChainLeft = 0;

    public override bool FindNext()
    {
        ActionTally += PercentA;
        Action.LendAccuracy(ChanceB);
        return true;
    }
}
