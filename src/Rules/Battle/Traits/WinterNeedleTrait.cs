/*
 * Adds a share of the owner's defence to penetration and, for an advanced gift, caps a wound that
 * would fell the owner.
 */
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Its own defence counts as penetration. Learnt in full, the last stitch holds.</summary>
public sealed class WinterNeedleTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override int AdjustPenetration(int penetration, BattleUnit target) =>
        penetration + (int)(Gift.PrimaryRatio * Owner.Defence);

    public override int AdjustHpChange(int change, BattleUnit? other)
    {
        if (!Gift.IsAdvanced || change >= 0)
            return change;

        var cap = (int)(Gift.SecondaryRatio * Owner.WeakestAttribute);
        // With 50 health and a cap of 30, a change of -50 is cut, while -49 passes whole.
        if (-change <= cap || -change < Owner.Hp)
            return change;

        return CutTo(cap, BattleSkillTexts.TraitWinterNeedle);
    }
}
