using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Runs across the field; each friend on the way lends a hand.</summary>
public sealed class CallTheOthersIn(Skill skill) : ActionSkill(skill)
{
    public override bool RunsOn => true;

    protected override int LongestChain => AmountA;

    public override int Strike()
    {
        if (Target.IsAllyOf(Bearer))
        {
            Action.BonusDamage += Share(FractionA, Target.AttributeSum);
            Action.CountNothing();
            return 0;
        }

        if (++ActionCounter >= AmountA)
            ChainLeft = 0;

        return base.Strike();
    }

    /// <summary>Nobody is called for a chat among friends.</summary>
    public override bool FindNext()
    {
        if (Enemies.All(enemy => enemy.IsDown) || Battle.Targets.PickAnyOther(Target) is not { } next)
            return false;

        Action.Target = next;
        return true;
    }
}
