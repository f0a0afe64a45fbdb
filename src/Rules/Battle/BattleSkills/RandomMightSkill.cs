using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strong or weak for one turn, as it comes.</summary>
public sealed class RandomMightSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        var might = FractionA + (Battle.Random.NextFloat() * (FractionB - FractionA));
        ActionCounter = (int)(might * Bearer.Attack);
        Bearer.AddAttack(ActionCounter);
        ShowNotice(Bearer, Name);
    }

    public override void OnOwnTurnEnd()
    {
        Bearer.AddAttack(-ActionCounter);
        ActionCounter = 0;
    }
}
