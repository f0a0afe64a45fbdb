using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The more exposed the foe was before, the more blows follow.</summary>
public sealed class AllWindowsOut(Skill skill) : ActionSkill(skill)
{
    private const int MostAgain = 4;

    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Spirit);

    public override void OnBegin() => ChainLeft = Math.Min(Target.Status.Exposure.Strength / AmountA, MostAgain);

    public override void AfterDamage(BattleUnit unit, int damage) => unit.Status.InflictExposure(AmountB);
}
