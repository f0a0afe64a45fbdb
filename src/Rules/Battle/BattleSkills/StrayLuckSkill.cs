using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Its luck goes off by itself whenever it lifts a hand, and does somebody good or harm.</summary>
public sealed class StrayLuckSkill(Skill skill) : BattleSkill(skill)
{
    public override void BeforeAction()
    {
        if (Battle.Random.Pick(Battle.Units) is not { } unit)
            return;

        ShowName();
        if (IsAlly(unit))
        {
            unit.ChangeHp((int)(FractionA * unit.MaxHp));
            unit.AddAttack((int)(FractionB * unit.Attack));
        }
        else
        {
            unit.TakeHit(Bearer, (int)(FractionC * unit.MaxHp), source: HitSource.Splash, cause: Name);
        }
    }
}
