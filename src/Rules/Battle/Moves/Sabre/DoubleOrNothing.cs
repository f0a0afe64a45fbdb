/*
 * Bets anew before each hit: a roll of -20 makes the bonus minus a fifth of the bearer's Attack.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Each cut is a bet.</summary>
public sealed class DoubleOrNothing(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext() => TurnToAnyone();

    public override void BeforeHit(BattleUnit unit) =>
        Action.BonusDamage = Share(Battle.Random.Next(-PercentB, PercentA) / 100f, Bearer.Attack);
}
