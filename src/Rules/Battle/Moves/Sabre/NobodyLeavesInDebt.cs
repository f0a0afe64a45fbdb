/*
 * Ends its chain early once AmountA of its cuts were critical.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Cuts until enough of the cuts were perfect.</summary>
public sealed class NobodyLeavesInDebt(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendCritDamage(PercentA);

    public override bool FindNext() => TurnToAnyone();

    public override void BeforeHit(BattleUnit unit)
    {
        // Spirit 30 against 40 pierces in about 75 of 100 hits. The floor of 1 prevents a division
        // by zero.
        var edge = (float)Bearer.Spirit / Math.Max(1, unit.Spirit);
        Action.HitMode = Battle.Random.NextFloat() < edge ? HitMode.Pierced : HitMode.Normal;
    }

    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (Action.IsCritical && ++ActionCounter >= AmountA)
            ChainLeft = 0;
    }
}
