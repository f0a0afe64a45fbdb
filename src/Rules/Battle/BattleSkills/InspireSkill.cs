using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Charges the moves of friends as their turns begin, and its bearer's twice as well.</summary>
public sealed class InspireSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnTurnStart(BattleUnit starter)
    {
        if (IsAlly(starter))
            starter.ChargeMoves(starter == Bearer ? 2 * FractionA : FractionA);
    }
}
