/*
 * Depends on Cripple: a foe without it is pierced, with a share of his lost health as bonus.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Opens old wounds, and breaks the hobbled further.</summary>
public sealed class CrackInTheJar(Skill skill) : ActionSkill(skill)
{
    public override int BaseDamage => 0;

    public override int? BonusAgainst(BattleUnit unit) => unit.Status.Cripple.IsActive ? null : Share(FractionA, unit.LostHp);

    public override void BeforeHit(BattleUnit unit)
    {
        if (!unit.Status.Cripple.IsActive)
            Action.HitMode = HitMode.Pierced;
    }

    /// <summary>
    /// Strength 3 with an AmountA of 4 costs him 12 more.
    /// </summary>
    public override void AfterHit(BattleUnit unit, int damage) =>
        unit.ChangeHp(-unit.Status.Cripple.Strength * AmountA, Bearer, this);
}
