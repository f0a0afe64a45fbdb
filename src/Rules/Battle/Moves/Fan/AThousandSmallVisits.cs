/*
 * Hops between other units and the bearer; a stop at the bearer deals no damage and passes AmountA
 * to AddToOne instead.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Visits across the field. Each one at home raises something.</summary>
public sealed class AThousandSmallVisits(Skill skill) : ActionSkill(skill)
{
    public override bool RunsOn => true;

    public override int Farewell => 1;

    /// <summary>
    /// The opening blow is already under way, so a ChainCount of 4 leaves 3 to follow.
    /// </summary>
    public override void OnBegin() => ChainLeft = ChainCount - 1;

    public override int Strike()
    {
        if (Target != Bearer)
            return base.Strike();

        AddToOne(Bearer, AmountA);
        return 0;
    }

    /// <summary>
    /// Never refuses, so the length of the run rests on ChainLeft.
    /// </summary>
    public override bool FindNext()
    {
        Action.SwitchTargetOrSelf();
        return true;
    }
}
