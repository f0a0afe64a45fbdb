using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>Where it belongs, what that teaches it, and what it wears.</summary>
public sealed partial class Unit
{
    private readonly List<GearPiece> gear = [];
    private FactionTrait? factionTrait;

    public string? Faction
    {
        get;
        set
        {
            field = value;
            factionTrait = null;
        }
    }

    /// <summary>Place in the faction, 0 to 5.</summary>
    public int Rank
    {
        get;
        set
        {
            field = value;
            factionTrait = null;
        }
    }

    /// <summary>What its faction taught it for fights; none for those without one.</summary>
    public FactionTrait? FactionTrait =>
        factionTrait ??= Faction is null ? null : new FactionTrait(Faction, Rank + 1, Terms.HasAdvancedTraits);

    /// <summary>Kind of help that it gives the hero when it fights along, 1 to 10, and how much of it.</summary>
    public int AllyBonusKind
    {
        get => IsHero ? 0 : OwnAllyBonusKind;
        set => OwnAllyBonusKind = value;
    }

    /// <summary>What a hero will lend to the heroes after it.</summary>
    internal int OwnAllyBonusKind { get; private set; }

    public int AllyBonusLevel { get; set; }

    /// <summary>Worn pieces, one a slot.</summary>
    public IReadOnlyList<GearPiece> Gear => gear;

    /// <summary>What the worn pieces add up to.</summary>
    public GearBonuses GearTotal { get; private set; } = GearBonuses.None;

    private CoreStats FactionGrowth =>
        FactionTrait.GrowthOf(HomeFactionIndex < 0 ? null : FactionIds.Main[HomeFactionIndex], Terms.HasAdvancedTraits);

    private bool GrowsByTerms => Faction == FactionIds.Outcasts || FactionIds.Main.Contains(Faction);

    /// <summary>Puts a piece on, in place of the one in its slot.</summary>
    public void Wear(GearPiece piece)
    {
        if (gear.Find(worn => worn.Slot == piece.Slot) is { } old)
            TakeOff(old);

        piece.IsWorn = true;
        gear.Add(piece);
        RefreshGear();
    }

    public void TakeOff(GearPiece piece)
    {
        piece.IsWorn = false;
        gear.Remove(piece);
        RefreshGear();
    }

    /// <summary>Its power and hit points, were it to wear a piece in place of the one in its slot.</summary>
    public (int Power, int MaxHp) WorthWith(GearPiece piece)
    {
        var now = GearTotal;
        GearTotal = new GearBonuses(gear.Where(worn => worn.Slot != piece.Slot).Append(piece));
        var worth = (Power, MaxHp);
        GearTotal = now;
        return worth;
    }

    /// <summary>How much power it would gain by learning a skill, and by carrying it where a place is free.</summary>
    public int PowerGainedBy(Skill skill)
    {
        var before = Power;
        LearnSkill(skill);
        var after = Power;
        ForgetSkill(skill);
        return after - before;
    }

    /// <summary>Adds the worn pieces up again, after one of them was refined.</summary>
    public void RefreshGear() => GearTotal = new GearBonuses(gear);
}
