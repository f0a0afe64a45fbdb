using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Takes lost health back from whoever strikes.</summary>
public sealed class SaffronHiveTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override void OnStruck(BattleUnit attacker)
    {
        if (Gift.ChargesLeft < 1 || Owner.Battle.Random.Percent() >= Gift.PrimaryPercent)
            return;

        Gift.ChargesLeft--;
        var nectar = (int)(Gift.SecondaryRatio * Owner.LostHp);
        attacker.ChangeHp(-nectar, Owner, cause: BattleSkillTexts.TraitSaffronHive);
        Owner.ChangeHp(nectar);
        Announce(BattleSkillTexts.TraitSaffronHive);
    }
}
