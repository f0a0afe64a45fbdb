using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Adds spirit to every blow, and more to a perfect one.</summary>
public sealed class CopperTollTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override int AdjustOutgoing(int damage, bool critical) =>
        (int)(((critical ? Gift.SecondaryRatio : Gift.PrimaryRatio) * Owner.Spirit) + damage);

    /// <summary>With a sabre, those who learnt it in full cut by the difference of spirits alone.</summary>
    public override int AdjustPenetration(int penetration, BattleUnit target) =>
        Gift.IsAdvanced && Owner.Style == FightingStyle.Sabre
            ? (int)(Gift.TertiaryRatio * Math.Abs(Owner.Spirit - target.Spirit))
            : penetration;
}
