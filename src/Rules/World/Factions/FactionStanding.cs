using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The hero's dealings with one faction, and how strong it is.</summary>
public sealed class FactionStanding
{
    private const int MostOpponents = 18;

    public required string Faction { get; init; }

    /// <summary>Its regard for the hero; 600 is a friend.</summary>
    public int Relation { get; set; } = 100;

    /// <summary>100 more for each victory at its seat.</summary>
    public int Conquest { get; set; }

    /// <summary>Changed by contests and stories.</summary>
    public int BasePower { get; set; } = 1000;

    /// <summary>The base with what its places add.</summary>
    public int Power { get; set; } = 1000;

    /// <summary>Place among the factions, 0 for the weakest.</summary>
    public int PowerRank { get; set; }

    /// <summary>The strongest member beaten so far; limits whom it sends.</summary>
    public int PeakPower { get; set; }

    /// <summary>Its archive of skills was bought.</summary>
    public bool SkillsUnlocked { get; set; }

    /// <summary>Its list of members was bought.</summary>
    public bool MembersUnlocked { get; set; }

    public bool IsFriendly => Relation >= GameConstants.FriendlyRelation;

    public bool IsSubdued => Conquest >= 100;

    /// <summary>What its people charge the hero, as a factor of the price.</summary>
    public float PriceFactor => Math.Max(0.4f, 2f - (Relation / 1000f));

    /// <summary>The most opponents that a faction sends against a hero of this rank.</summary>
    public static int PartySize(int heroRank) => Math.Min(MostOpponents, (int)(heroRank * 3.5f) + 1);
}
