using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The first blow of a battle carries part of its own health, and lands as if nobody was home.</summary>
public sealed class RollingDrumTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override void OnArrival(UnitAction action)
    {
        var opens = Gift.ChargesLeft > 0;
        if (opens)
            Gift.ChargesLeft--;

        action.TraitDamage = opens ? (int)(Gift.PrimaryRatio * Owner.MaxHp) : 0;
        Owner.IsPiercing = opens;
        Owner.SkipsTemper = opens && Gift.IsAdvanced && Owner.Style == FightingStyle.Maul;
    }
}
