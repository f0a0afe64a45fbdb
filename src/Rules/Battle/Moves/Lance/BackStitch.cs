using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Comes back through the same hole.</summary>
public sealed class BackStitch(Skill skill) : ActionSkill(skill)
{
    public override void AfterHit(BattleUnit unit, int damage) => unit.TakeHit(
        Bearer, Share(FractionA, Bearer.BaseAttack), HitMode.Pierced, skill: this, critical: Action.IsCritical);
}
