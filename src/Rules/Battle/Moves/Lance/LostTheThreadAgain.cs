using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Goes through every foe, and through his thoughts.</summary>
public sealed class LostTheThreadAgain(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.BonusDamage = Share(FractionA, Target.Spirit);

    public override int Strike() => StrikeAll();

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Rolls(Chance))
            unit.Status.InflictConfusion(AmountA);

        unit.AddSpirit(-AmountB);
    }
}
