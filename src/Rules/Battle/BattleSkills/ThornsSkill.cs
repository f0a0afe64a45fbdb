using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strikes back, and the blow that it answers loses as much. Defence decides how often.</summary>
public sealed class ThornsSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageTaken(Hit hit, int damage)
    {
        if (hit.Attacker is not { } attacker)
            return damage;

        var chance = Bearer.Defence / (Bearer.Defence + 1000f) * 80;
        if (chance <= Battle.Random.Percent())
            return damage;

        var strike = (int)(FractionA * Bearer.Attack);
        if (strike > 0)
        {
            ShowEffect(Bearer, BattleEffect.ThrownBack);
            attacker.TakeHit(Bearer, strike, HitMode.Pierced, HitSource.Counter, cause: Name);
        }

        return Math.Max(damage - strike, 0);
    }
}
