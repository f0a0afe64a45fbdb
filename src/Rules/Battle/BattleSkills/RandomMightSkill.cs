using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strong or weak for one turn, as it comes. Attack has its bounds, so only what really came goes again.</summary>
public sealed class RandomMightSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        var might = FractionA + (Battle.Random.NextFloat() * (FractionB - FractionA));
        var before = Bearer.Attack;
        Bearer.AddAttack((int)(might * before));
        ActionCounter = Bearer.Attack - before;
        ShowNotice(Bearer, Name);
    }

    public override void OnOwnTurnEnd()
    {
        Bearer.AddAttack(-ActionCounter);
        ActionCounter = 0;
    }
}
