using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What changes about a place, and is saved.</summary>
public sealed class PlaceState
{
    /// <summary>Id of the place; a seat has its faction's.</summary>
    public required string Id { get; init; }

    /// <summary>Faction that holds it.</summary>
    public string? Owner { get; set; }

    /// <summary>A second faction that fights for it.</summary>
    public string? Attacker { get; set; }

    public bool IsContested => Attacker is not null;

    /// <summary>How many of its crowd are left; they grow back.</summary>
    public int Defenders { get; set; } = GameConstants.PlaceStockCap;

    /// <summary>Things that lie about; they grow back.</summary>
    public int Treasures { get; set; } = GameConstants.PlaceStockCap;

    /// <summary>It can be owned, and its counts are in use.</summary>
    public bool IsOrdinary { get; init; }

    public Siege Siege { get; set; }

    public int SiegeTicksLeft { get; set; }

    /// <summary>Nobody gets in before this tick of the hero's life.</summary>
    public int ClosedUntilTick { get; set; }

    /// <summary>Treasure bearers still to come.</summary>
    public int ChestsLeft { get; set; }

    /// <summary>Treasure bearers met.</summary>
    public int ChestsTaken { get; set; }

    /// <summary>Uses of the place's own service.</summary>
    public int ServiceUsesLeft { get; set; }

    /// <summary>1 small, 2 middle, 3 great, 4 opened by the story.</summary>
    public int SizeClass { get; init; } = 1;

    public int RequiredLevel { get; init; } = 1;

    /// <summary>Adds while there is room, takes while there is something.</summary>
    public void AddDefenders(int change) => throw new NotImplementedException();

    /// <summary>Adds while there is room, takes while there is something.</summary>
    public void AddTreasures(int change) => throw new NotImplementedException();
}
