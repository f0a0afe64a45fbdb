using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Runs on until it has found the first one again often enough.</summary>
public sealed class NeedleComesBack(Skill skill) : RoundTrip(skill, 35)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.BaseAttack);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Bearer.HpRatio > 0.5f)
            Bearer.AddDefence(AmountB);
        else
            Bearer.ChangeHp(AmountC);
    }
}
