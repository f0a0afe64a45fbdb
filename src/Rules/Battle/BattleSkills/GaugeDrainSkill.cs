using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Charges its bearer in odd rounds and drains all foes in even ones. That it may keep foes from charging is told where blows are.</summary>
public sealed class GaugeDrainSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        if (IsOddRound)
        {
            Bearer.GainCharge(FractionB);
            ShowName();
            return;
        }

        foreach (var enemy in Enemies)
        {
            enemy.AddActionPoints(-(int)(FractionA * enemy.ActionPoints));
            enemy.GainCharge(-FractionB);
        }

        if (Enemies.Count > 0)
            ShowName();
    }
}
