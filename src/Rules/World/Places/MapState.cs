using System.Text.Json.Serialization;
using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The map as this life has changed it.</summary>
public sealed class MapState
{
    /// <summary>By place id; made when first asked for.</summary>
    [JsonIgnore]
    public Dictionary<string, PlaceState> Places { get; init; } = [];

    /// <summary>Ticks to the next wave of conquests.</summary>
    public int WaveCountdown { get; set; } = 144;

    /// <summary>Ids of the road points where treasure lies.</summary>
    public List<string> Treasures { get; set; } = [];

    /// <summary>The place whose door the hero has paid for; it stays open to him until he has left.</summary>
    public string? PaidDoor { get; set; }

    public WalkState Walk { get; set; } = new();

    /// <summary>Treasures that the valley still has to give.</summary>
    public int TreasuresLeft { get; set; } = 300;
}
