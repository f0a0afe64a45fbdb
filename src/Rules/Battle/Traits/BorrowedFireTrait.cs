/*
 * Turns a wound from a foe with more health into healing for the owner, on a chance roll.
 */
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>May warm itself at the blow of a healthier foe.</summary>
public sealed class BorrowedFireTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override int AdjustHpChange(int change, BattleUnit? other)
    {
        if (change >= 0 || IsWornOut || other is null || Owner.Hp >= other.Hp || Owner.Battle.Random.Percent() >= Gift.Rate)
            return change;

        // With a ratio of 0.5, a change of -40 heals 20, and the 0 returned cancels the wound.
        Owner.ChangeHp((int)(Gift.PrimaryRatio * -change));
        Announce(BattleSkillTexts.TraitBorrowedFire);
        return 0;
    }
}
