using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Each hit makes it harder to hit; whoever misses at last pays for all of them.</summary>
public sealed class AshenReedTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    public override float Evasion => Gift.Accumulated;

    public override void OnAimedWell() => Gift.Accumulated += Gift.PrimaryRatio * Owner.Agility;

    public override void OnEvaded(BattleUnit attacker)
    {
        var taken = (int)(Gift.SecondaryRatio * attacker.Defence);
        Owner.AddAttack(taken / 2);
        Owner.AddAgility(taken / 2);
        attacker.AddDefence(-taken);
        Gift.Accumulated = 0;
        Announce(BattleSkillTexts.TraitAshenReed);
    }

    public override bool PassesShield() => Owner.Battle.Random.Percent() < Gift.Rate;
}
