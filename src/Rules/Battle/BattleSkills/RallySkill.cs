using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Friends begin their turns with more action points, its bearer with twice as many.</summary>
public sealed class RallySkill(Skill skill) : BattleSkill(skill)
{
    public override void OnTurnStart(BattleUnit starter)
    {
        if (IsAlly(starter))
            starter.AddActionPoints(starter == Bearer ? 2 * AmountA : AmountA);
    }
}
