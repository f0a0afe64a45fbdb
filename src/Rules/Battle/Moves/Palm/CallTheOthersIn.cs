using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Runs across the field; each friend on the way lends a hand.</summary>
public sealed class CallTheOthersIn(Skill skill) : ActionSkill(skill)
{
    public override bool RunsOn => true;

    public override int Strike()
    {
        if (Target.IsAllyOf(Bearer))
        {
            Action.BonusDamage += Share(FractionA, Target.AttributeSum);
            return 0;
        }

        if (++ActionCounter >= AmountA)
            ChainLeft = 0;

        return base.Strike();
    }

    public override bool FindNext()
    {
        if (Battle.Targets.PickAnyOther(Target) is not { } next)
            return false;

        Action.Target = next;
        return true;
    }
}
