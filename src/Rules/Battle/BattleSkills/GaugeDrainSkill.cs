using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Charges its bearer in odd rounds and drains all foes in even ones. Foes learn less from trading blows with it.</summary>
public sealed class GaugeDrainSkill(Skill skill) : BattleSkill(skill)
{
    public override bool KeepsOthersFromCharging() => Battle.Random.Percent() <= Chance;

    public override void OnOwnTurnStart()
    {
        if (IsOddRound)
        {
            Bearer.ChargeMoves(FractionB);
            ShowName();
            return;
        }

        foreach (var enemy in Enemies)
        {
            enemy.AddActionPoints(-(int)(FractionA * enemy.ActionPoints));
            enemy.ChargeMoves(-FractionB);
        }

        if (Enemies.Count > 0)
            ShowName();
    }
}
