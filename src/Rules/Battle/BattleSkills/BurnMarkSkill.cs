/*
 * One roll at the start of a foe's turn decides both confusions: AmountA without stacking, then
 * AmountB stacked on top.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>May daze a foe whose turn begins.</summary>
public sealed class BurnMarkSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnTurnStart(BattleUnit starter)
    {
        if (IsAlly(starter) || !Rolls(Chance))
            return;

        starter.Status.InflictConfusion(AmountA, stacks: false);
        starter.Status.InflictConfusion(AmountB, stacks: true);
    }
}
