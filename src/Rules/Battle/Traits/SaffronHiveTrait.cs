using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Takes lost health back from whoever strikes.</summary>
public sealed class SaffronHiveTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override void OnStruck(BattleUnit attacker)
    {
        // Whoever has lost nothing yet keeps it for later.
        var nectar = (int)(Gift.SecondaryRatio * Owner.LostHp);
        if (nectar < 1 || Gift.ChargesLeft < 1 || Owner.Battle.Random.Percent() >= Gift.PrimaryPercent)
            return;

        Gift.ChargesLeft--;
        attacker.ChangeHp(-nectar, Owner, cause: BattleSkillTexts.TraitSaffronHive);
        Owner.ChangeHp(nectar);
        Announce(BattleSkillTexts.TraitSaffronHive);
    }
}
