using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The longer the flight, the harder the arrow.</summary>
public sealed class AcrossThePond(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => (int)(FractionA * unit.DistanceTo(Bearer));
}
