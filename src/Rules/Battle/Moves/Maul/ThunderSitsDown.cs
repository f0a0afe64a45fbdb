using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Its owner's whole health, around every foe.</summary>
public sealed class ThunderSitsDown(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.BonusDamage = Share(FractionA, Bearer.MaxHp);

    public override int Strike() => StrikeAll();

    public override void BeforeHit(BattleUnit unit) => Action.HitMode = HitMode.Pierced;
}
