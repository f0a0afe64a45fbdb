using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>What a line of heroes hands on from life to life.</summary>
public sealed class Lineage
{
    /// <summary>Wicks of the Night Lamp, each with a guard.</summary>
    public const int SeatGuards = 10;

    /// <summary>Heroes begun on this save.</summary>
    public int RunCount { get; set; }

    /// <summary>1 + successions on this save.</summary>
    public int RebirthRank { get; set; } = 1;

    public int PaidSuccessions { get; set; }

    /// <summary>Which life was handed on for jade last. Everybody has looked the other way, and nobody speaks of it.</summary>
    public int LastPaidLife { get; set; }

    /// <summary>Full growth, or half for those who like it hard.</summary>
    public bool FullGrowth { get; set; }

    /// <summary>How people grow in this life.</summary>
    public LifeTerms Terms => new(FullGrowth, RunCount);

    /// <summary>A tenth of what heroes of the highest level went on learning.</summary>
    public int Wisdom { get; set; }

    /// <summary>Guards of the outcasts' seat; each last stand takes one.</summary>
    public int SeatGuardsLeft { get; set; } = SeatGuards;

    /// <summary>How many of the line have beaten Nobody Dusk at home.</summary>
    public int NightLampsWon { get; set; }

    /// <summary>Which life did so last.</summary>
    public int NightLampWonIn { get; set; }

    /// <summary>2 opens the largest places, 3 the draw of sieges.</summary>
    public int SpecialStage { get; set; }

    /// <summary>Free-for-alls held; seeds the featured weapon.</summary>
    public int FreeForAllCount { get; set; }
}
