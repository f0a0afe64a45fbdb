using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes aim for once.</summary>
public sealed class HeronWaits(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendAccuracy(Chance);

    public override void BeforeHit(BattleUnit unit) => Action.BonusDamage = Share(FractionA, Bearer.Agility);
}
