/*
 * Cleanses part of its bearer's ailments at its turn start and strikes each foe by the amount
 * removed and the bearer's defence.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Shakes off what ails its bearer and throws it at every foe.</summary>
public sealed class PurgeBurstSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        var before = Bearer.Status.NegativeTotal;
        if (before < 1)
            return;

        Bearer.Status.CleanseFraction(FractionA);
        // Measured after the cleanse, so only real removals count: 10 down to 4, with AmountA 5
        // and defence 200, strikes for 60.
        var purged = before - Bearer.Status.NegativeTotal;
        var strike = (int)(AmountA * purged * Bearer.Defence / 100f);
        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, strike, HitMode.Pierced, HitSource.Splash, this);

        ShowName();
    }
}
