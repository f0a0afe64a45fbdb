using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>The lower its health, the harder it hits, and with years the less it is hurt.</summary>
public sealed class PatientClayTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override int AdjustOutgoing(int damage, bool critical) =>
        (int)((((1 - Owner.HpRatio) * Gift.PrimaryRatio) + 1) * damage);

    public override int AdjustIncoming(int damage, BattleUnit? attacker) =>
        (int)((1 - ((1 - Owner.HpRatio) * Gift.SecondaryRatio)) * damage);
}
