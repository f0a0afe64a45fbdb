using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes strength and health from all foes in odd rounds and gives as much to friends in even ones. Spirit decides how often.</summary>
public sealed class OddEvenTideSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        if (100f * Bearer.Spirit / (Bearer.Spirit + 1000) <= Battle.Random.Percent())
            return;

        var health = (int)(FractionB * Bearer.BestAttribute);
        foreach (var unit in IsOddRound ? Enemies : Allies)
        {
            var strength = (int)(FractionA * unit.Attack);
            unit.AddAttack(IsOddRound ? -strength : strength);
            if (IsOddRound)
                unit.ChangeHp(-health, Bearer, this);
            else
                unit.ChangeHp(health);
        }

        ShowName();
    }
}
