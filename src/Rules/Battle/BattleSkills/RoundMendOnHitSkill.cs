using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>In every second round a wound is followed by healing.</summary>
public sealed class RoundMendOnHitSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (AmountB > 0 && Battle.RoundOfFight % AmountB == 0)
            Bearer.ChangeHp(AmountA);
    }
}
