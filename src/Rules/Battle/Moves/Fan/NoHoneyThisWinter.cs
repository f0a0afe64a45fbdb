using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strikes every foe with his own worth, and empties the comb.</summary>
public sealed class NoHoneyThisWinter(Skill skill) : ActionSkill(skill)
{
    public override int Strike() => StrikeAll();

    public override void BeforeHit(BattleUnit unit)
    {
        Action.BonusDamage = Share(FractionA, unit.Unit.Power);
        Action.HitMode = HitMode.Pierced;
    }

    public override void AfterDamage(BattleUnit unit, int damage) => unit.GainCharge(-FractionB);
}
