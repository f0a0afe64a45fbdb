using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary><see cref="GetUpAndTryAgain"/> with a maul, and harder the worse its owner looks.</summary>
public sealed class BrokenDrumStillPlays(Skill skill) : GetUpAndTryAgain(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.LostHp);
}
