using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The longer the fight, the harder the blows, and the more of them comes back as health.</summary>
public sealed class RoundGrowthSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage) =>
        damage < 1 ? 0 : damage + (Battle.RoundOfFight * AmountA);

    public override void AfterDamageDealt(Hit hit, int damage) =>
        Bearer.ChangeHp((int)(damage * (AmountB + (Battle.RoundOfFight * AmountC)) / 100f));
}
