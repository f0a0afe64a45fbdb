using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Opens the foes' guard first, then cuts them all.</summary>
public sealed class GateRemembers(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendAccuracy(Chance);

    public override int Strike() => StrikeAll();

    public override void BeforeHit(BattleUnit unit)
    {
        Action.BonusDamage = Share(FractionA, Bearer.Attack);
        unit.AddDefence(-Share(FractionB, Bearer.BaseSpirit));
    }
}
