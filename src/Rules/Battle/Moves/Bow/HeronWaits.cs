using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes aim for once.</summary>
public sealed class HeronWaits(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendAccuracy(Chance);

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Agility);
}
