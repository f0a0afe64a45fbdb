using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>The progress of one line of heroes; the sum of small parts, each with its own rules.</summary>
public sealed class SaveData
{
    public required Unit Hero { get; set; }

    /// <summary>Seed of all draws that repeat.</summary>
    public int Seed { get; set; }

    /// <summary>Seed of the daily shop; one more after each draw.</summary>
    public int ShopSeed { get; set; }

    /// <summary>Real time at the last pause, in seconds.</summary>
    public long LastClockTime { get; set; }

    /// <summary>What the machine thought that it was then.</summary>
    public long LastDate { get; set; }

    /// <summary>Place where the hero is.</summary>
    public string? CurrentPlace { get; set; }

    /// <summary>The game was closed in the middle of a fight, and this is the moment before it.</summary>
    public bool IsBeforeFight { get; set; }

    /// <summary>The game was closed inside a place. Whoever goes on finds the hero before its door.</summary>
    public bool IsInPlace { get; set; }

    /// <summary>A defeat that the hero has not got over yet.</summary>
    public LostFight? LostFight { get; set; }

    /// <summary>The last child that was born, until the hero has chosen its name.</summary>
    public Naming? Naming { get; set; }

    public Calendar Calendar { get; init; } = new();

    // Handed on from life to life.
    public Lineage Lineage { get; init; } = new();

    public Stocks Stocks { get; init; } = new();

    public GearRack Gear { get; init; } = new();

    public DailyShop DailyShop { get; init; } = new();

    public PartyProgress Party { get; init; } = new();

    // New with each life.
    public List<Whisper> Whispers { get; init; } = [];

    public BonusBoard Bonuses { get; init; } = new();

    public Means Means { get; init; } = new();

    public Milestones Milestones { get; init; } = new();

    public Contests Contests { get; init; } = new();

    public Notices Notices { get; init; } = new();

    /// <summary>What the player hasn't been told yet, because somebody fights or talks.</summary>
    public List<News> Untold { get; init; } = [];

    public Retinue Retinue { get; init; } = new();

    public Standings Standings { get; init; } = new();

    public TaskLog Tasks { get; init; } = new();

    public MapState Map { get; init; } = new();

    /// <summary>Takes a piece of gear in and says so. Whoever gives it asks first whether there is room.</summary>
    public void AddGear(GearPiece piece)
    {
        Gear.Pieces.Add(piece);
        Notices[NoticeSlot.Gear] = true;
        Notices[NoticeSlot.GearSash + (int)piece.Slot] = true;
    }
}
