/*
 * Strikes every foe, with a bonus from the bearer's Attack.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Opens the foes' guard first, then cuts them all.</summary>
public sealed class GateRemembers(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendAccuracy(Chance);

    public override bool StrikesAll => true;

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Attack);

    /// <summary>
    /// Taken before the hit, so that this very cut already meets the lowered Defence.
    /// </summary>
    public override void BeforeHit(BattleUnit unit) => unit.AddDefence(-Share(FractionB, Bearer.BaseSpirit));
}
