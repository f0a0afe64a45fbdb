/*
 * Runs between other units and the bearer; a stop at the bearer raises his Attack and Agility by
 * AmountA and counts as zero damage.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Errands across the field. At home one catches one's breath.</summary>
public sealed class RunAlongNow(Skill skill) : ActionSkill(skill)
{
    public override bool RunsOn => true;

    public override int Farewell => 1;

    /// <summary>
    /// The opening strike is not counted, so a ChainCount of 5 leaves 4.
    /// </summary>
    public override void OnBegin() => ChainLeft = ChainCount - 1;

    public override int Strike()
    {
        if (Target != Bearer)
            return base.Strike();

        Bearer.AddAttack(AmountA);
        Bearer.AddAgility(AmountA);
        return 0;
    }

    /// <summary>
    /// Always finds somebody, the bearer included, so ChainLeft has to end the run.
    /// </summary>
    public override bool FindNext()
    {
        Action.SwitchTargetOrSelf();
        return true;
    }
}
