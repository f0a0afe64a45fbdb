using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What a faction's gift does in a battle. Each kind overrides the moments that it waits for.</summary>
public class BattleTrait(BattleUnit owner, FactionTrait gift)
{
    /// <summary>Chance below which a gift with several uses never falls.</summary>
    private const int LeastChance = 30;

    private bool hasSpent;

    public BattleUnit Owner => owner;

    /// <summary>As something that softens a blow. Some do so only a few times, this one included.</summary>
    public string AsGuard => hasSpent ? string.Format(BattleTexts.GiftAsGuard, Name, gift.ChargesLeft + 1) : Name;

    private string Name => string.Format(BattleTexts.GiftOf, FactionCatalogue.NameOf(owner.Unit.Faction!));

    /// <summary>Its numbers, and the uses that are left.</summary>
    protected FactionTrait Gift => gift;

    /// <summary>Somebody thinks of a blow from which it doesn't save its owner.</summary>
    protected bool IsWornOut { get; private set; }

    /// <summary>What it has gathered to evade with.</summary>
    public virtual float Evasion => 0;

    internal static BattleTrait? Of(BattleUnit owner) => owner.Unit.FactionTrait is not { } gift
        ? null
        : gift.Kind switch
        {
            FactionTraitKind.SaffronHive => new SaffronHiveTrait(owner, gift),
            FactionTraitKind.QuietLedger => new QuietLedgerTrait(owner, gift),
            FactionTraitKind.PatientClay => new PatientClayTrait(owner, gift),
            FactionTraitKind.RollingDrum => new RollingDrumTrait(owner, gift),
            FactionTraitKind.CopperToll => new CopperTollTrait(owner, gift),
            FactionTraitKind.AshenReed => new AshenReedTrait(owner, gift),
            FactionTraitKind.WinterNeedle => new WinterNeedleTrait(owner, gift),
            FactionTraitKind.Unlit => new UnlitTrait(owner, gift),
            FactionTraitKind.BorrowedFire => new BorrowedFireTrait(owner, gift),
            FactionTraitKind.OldSlippers => new OldSlippersTrait(owner, gift),
            _ => new BattleTrait(owner, gift),
        };

    /// <summary>The owner strikes.</summary>
    public virtual int AdjustOutgoing(int damage, bool critical) => damage;

    /// <summary>The owner is struck.</summary>
    public virtual int AdjustIncoming(int damage, BattleUnit? attacker) => damage;

    /// <summary>Any change of the owner's hit points; lost ones are negative.</summary>
    public virtual int AdjustHpChange(int change, BattleUnit? other) => change;

    /// <summary>The owner has run up to a target, or its missile has.</summary>
    public virtual void OnArrival(UnitAction action)
    {
    }

    /// <summary>A blow has passed the owner's guard and now meets its defence.</summary>
    public virtual void OnStruck(BattleUnit attacker)
    {
    }

    /// <summary>The roll to hit the owner succeeded.</summary>
    public virtual void OnAimedWell()
    {
    }

    /// <summary>The owner evaded.</summary>
    public virtual void OnEvaded(BattleUnit attacker)
    {
    }

    /// <summary>The owner's blows pass by what the other holds before him.</summary>
    public virtual bool PassesShield() => false;

    /// <summary>What the owner takes off the other's defence.</summary>
    public virtual int AdjustPenetration(int penetration, BattleUnit target) => penetration;

    /// <summary>No uses are left, nor any luck.</summary>
    internal void WearOut() => (gift.ChargesLeft, IsWornOut) = (0, true);

    /// <summary>The answer gives back what has been spent since.</summary>
    internal Action Remember()
    {
        var now = (gift.ChargesLeft, gift.Accumulated, IsWornOut);
        hasSpent = false;
        return () => (gift.ChargesLeft, gift.Accumulated, IsWornOut) = now;
    }

    /// <summary>Spends a use with a chance that falls by <paramref name="step"/> with each one spent before.</summary>
    protected bool TrySpend(int step)
    {
        var chance = Math.Max(LeastChance, 100 - (step * (gift.Charges - gift.ChargesLeft)));
        if (gift.ChargesLeft < 1 || owner.Battle.Random.Percent() >= chance)
            return false;

        gift.ChargesLeft--;
        hasSpent = true;
        return true;
    }

    /// <summary>Cuts a loss down to this. Whoever falls by it all the same has nothing to say about it.</summary>
    protected int CutTo(int loss, string text)
    {
        if (loss < owner.Hp)
            Announce(text);

        return -loss;
    }

    protected void Announce(string text) => owner.ShowText(text, TextTone.Heal);
}
