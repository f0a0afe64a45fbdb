/*
 * Caps a blow at a share of the attacker's attack, and then shifts some attack from him to the
 * owner.
 */
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Softens a strong blow, and keeps some of the arm behind it.</summary>
public sealed class UnlitTrait(BattleUnit owner, FactionTrait gift) : BattleTrait(owner, gift)
{
    private const int ChanceStep = 10;

    public override int AdjustIncoming(int damage, BattleUnit? attacker)
    {
        if (attacker is null)
            return damage;

        // With a ratio of 0.5 and an attack of 200 the cap is 100; a blow of 100 goes through
        // before TrySpend is asked.
        var cap = (int)(Gift.PrimaryRatio * attacker.Attack);
        if (cap >= damage || !TrySpend(ChanceStep))
            return damage;

        Owner.AddAttack(Gift.Amount);
        attacker.AddAttack(-Gift.Amount);
        Announce(BattleSkillTexts.TraitUnlit);
        return cap;
    }
}
