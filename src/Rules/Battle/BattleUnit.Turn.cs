using Mistvale.Items;

namespace Mistvale.Battle;

/// <summary>What the unit does, and what is done to it.</summary>
public sealed partial class BattleUnit
{
    /// <summary>Adds to its points, or takes from them; at the start of a turn it gains at least 100.</summary>
    public void AddActionPoints(int amount, bool turnStart = false) => throw new NotImplementedException();

    /// <summary>Charges all of its moves, or one of them at random.</summary>
    public void GainCharge(float scale, bool oneRandom = false) => throw new NotImplementedException();

    /// <summary>Attacks with a weapon that it carries. No when it can't start now.</summary>
    public bool StartAction(BattleUnit target, Weapon weapon) => throw new NotImplementedException();

    /// <summary>Leaps to another area.</summary>
    public bool Jump(BattleArea area, StandingSpot? spot = null) => throw new NotImplementedException();

    public bool UseRemedy(Remedy remedy, BattleUnit target) => throw new NotImplementedException();

    /// <summary>Rests, whatever points are left.</summary>
    public void SkipTurn() => throw new NotImplementedException();

    /// <summary>Ends the action; ends the turn when it is forced, or when too few points are left.</summary>
    public void EndTurn(bool forced = false) => throw new NotImplementedException();

    public void SetChannelling(bool on) => throw new NotImplementedException();

    /// <summary>Takes a hit through all that softens it; answers the damage.</summary>
    public int TakeHit(
        BattleUnit? attacker,
        int amount,
        HitMode mode = HitMode.Normal,
        HitSource source = HitSource.Close,
        FieldSkill? skill = null,
        bool critical = false,
        bool unblockable = false) => throw new NotImplementedException();

    /// <summary>The one road of wounds and healing: negative wounds, positive heals.</summary>
    public void ChangeHp(int amount, BattleUnit? source = null, FieldSkill? skill = null, bool pierced = false, bool critical = false) =>
        throw new NotImplementedException();

    /// <summary>Whether the hit lands; <paramref name="bonus"/> is added to this unit's evasion.</summary>
    public bool RollHit(Hit hit, int bonus = 0) => throw new NotImplementedException();

    public IReadOnlyList<BattleArea> ReachableAreas => throw new NotImplementedException();

    /// <summary>Whom it can strike close.</summary>
    public IReadOnlyList<BattleUnit> UnitsInNeighbourAreas => throw new NotImplementedException();

    public void LinkAlly(BattleUnit ally) => throw new NotImplementedException();

    public void UnlinkAllies() => throw new NotImplementedException();

    /// <summary>A short line rises over it.</summary>
    public void ShowText(string text, TextTone tone) => Battle.Tell(new BattleEvent.TextRisen(this, text, tone));
}
