using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The further the foe, the harder the blow.</summary>
public sealed class DistanceStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage) =>
        damage < 1 ? 0 : damage + (int)(Bearer.DistanceTo(hit.Target) * FractionA);
}
