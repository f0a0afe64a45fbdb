using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A flight of arrows; each wound slows the foe and heals the archer.</summary>
public sealed class MarshLooksBack(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendAccuracy(Share(FractionB, Bearer.Agility));

    public override bool FindNext() => TurnToAnyone();

    public override int? BonusAgainst(BattleUnit unit) => (int)(FractionA * unit.DistanceTo(Bearer));

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        unit.Status.InflictCripple(AmountA);
        Bearer.ChangeHp(Share(FractionC, Bearer.BaseAgility));
    }
}
