using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Skips from one to the next, weaker at every bounce, and may come back.</summary>
public sealed class SkippingStone(Skill skill) : ActionSkill(skill)
{
    public override bool RunsOn => true;

    public override float FlightFactor => 1 - (ActionTally / 100f);

    public override void OnBegin() => ChainLeft = ChainCount - 1;

    public override int Strike()
    {
        if (Target != Bearer)
            return base.Strike();

        Bearer.ChangeHp(AmountA);
        return 0;
    }

    public override bool FindNext()
    {
        ActionTally += PercentA;
        Action.SwitchTargetOrSelf();
        return true;
    }
}
