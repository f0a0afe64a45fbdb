using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The first wound of a battle wakes it up; one that would fell it heals instead.</summary>
public sealed class OldSlippersTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override int AdjustHpChange(int change, BattleUnit? other)
    {
        if (change >= 0 || Gift.ChargesLeft < 1)
            return change;

        Gift.ChargesLeft--;
        var gain = (int)(Gift.PrimaryRatio * -change);
        Owner.AddAttack(gain);
        Owner.AddDefence(gain);
        if (gain > 0)
            Announce(string.Format(BattleSkillTexts.TraitOldSlippers, gain));

        if (Owner.Hp > -change)
            return change;

        Owner.ChangeHp((int)(Gift.SecondaryRatio * -change));
        Announce(BattleSkillTexts.TraitOldSlippersRise);
        return 0;
    }
}
