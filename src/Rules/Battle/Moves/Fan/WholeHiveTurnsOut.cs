using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>All foes, again and again.</summary>
public sealed class WholeHiveTurnsOut(Skill skill) : ActionSkill(skill)
{
    public override int Strike() => StrikeAll();

    public override void BeforeHit(BattleUnit unit) => Action.BonusDamage = Share(FractionA, Bearer.Attack);
}
