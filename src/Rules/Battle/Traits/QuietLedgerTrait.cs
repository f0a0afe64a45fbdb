using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Cuts a heavy blow down to size, and learns from the rest of it.</summary>
public sealed class QuietLedgerTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override int AdjustHpChange(int change, BattleUnit? other)
    {
        var cap = (int)(Gift.PrimaryRatio * Owner.MaxHp);
        if (-change <= cap || !TrySpend(Gift.Rate))
            return change;

        var lesson = (int)(Gift.SecondaryRatio * ((-change - cap) / 4));
        Owner.AddToAll(lesson);
        return CutTo(cap, lesson > 0 ? string.Format(BattleSkillTexts.TraitQuietLedger, lesson) : BattleSkillTexts.TraitQuietLedgerKnew);
    }
}
