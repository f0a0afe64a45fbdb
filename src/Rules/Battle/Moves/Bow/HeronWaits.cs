using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Aims better, and a share of the Agility strikes along.</summary>
public sealed class HeronWaits(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendAccuracy(Chance);

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Agility);
}
