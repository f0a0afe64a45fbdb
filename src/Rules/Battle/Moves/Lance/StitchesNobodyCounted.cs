using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A few stitches, give or take, and deeper in the weaker ones.</summary>
public sealed class StitchesNobodyCounted(Skill skill) : ActionSkill(skill)
{
    protected override int LongestChain => AmountB + 1;

    public override void OnBegin() => ChainLeft = Battle.Random.Next(AmountA, AmountB + 1);

    public override int? BonusAgainst(BattleUnit unit) => unit.Attack < Bearer.Attack ? Share(FractionA, Bearer.Attack - unit.Attack) : null;
}
