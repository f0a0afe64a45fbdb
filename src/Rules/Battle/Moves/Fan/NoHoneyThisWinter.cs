using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strikes every foe by what he is worth himself, and takes the charge of his own moves.</summary>
public sealed class NoHoneyThisWinter(Skill skill) : ActionSkill(skill)
{
    public override bool StrikesAll => true;

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, unit.Unit.Power);

    public override void BeforeHit(BattleUnit unit) => Action.HitMode = HitMode.Pierced;

    public override void AfterDamage(BattleUnit unit, int damage) => unit.ChargeMoves(-FractionB);
}
