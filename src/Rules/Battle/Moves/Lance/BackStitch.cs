using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A second thrust follows the first, past all Defence.</summary>
public sealed class BackStitch(Skill skill) : ActionSkill(skill)
{
    public override void AfterHit(BattleUnit unit, int damage) => unit.TakeHit(
        Bearer, Share(FractionA, Bearer.BaseAttack), HitMode.Pierced, skill: this, critical: Action.IsCritical);
}
