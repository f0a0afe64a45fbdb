using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Blows from afar come in weaker, and heavy ones cost their sender strength.</summary>
public sealed class DistanceWardSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageTaken(Hit hit, int damage)
    {
        if (hit.Attacker is not { } attacker)
            return damage;

        var softened = (int)(damage * (1 - Math.Min(0.5f, Bearer.DistanceTo(attacker) / 101 * FractionA)));
        if (softened <= (int)(0.25f * Bearer.Hp))
            return softened;

        var drained = (int)(FractionB * attacker.Attack);
        attacker.AddAttack(-drained);
        return softened - drained;
    }
}
