/*
 * Draws its bonus from MaxHp rather than current Hp, so the bearer's wounds do not lessen it, and
 * switches to Pierced before each hit.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Its owner's whole health, around every foe.</summary>
public sealed class ThunderSitsDown(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.MaxHp);

    public override bool StrikesAll => true;

    public override void BeforeHit(BattleUnit unit) => Action.HitMode = HitMode.Pierced;
}
