using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Mends its bearer while nobody on the field has less health.</summary>
public sealed class LowestHealthMendSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnEnd()
    {
        if (Bearer.IsDown || Battle.Targets.WeakestUnit() != Bearer)
            return;

        Bearer.ChangeHp((int)MathF.Round(FractionA * Bearer.LostHp));
        ShowNotice(Bearer, Name);
    }
}
