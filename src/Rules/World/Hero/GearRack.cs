using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>Sashes, bracers and pendants that the hero holds, worn or not.</summary>
public sealed class GearRack
{
    public List<GearPiece> Pieces { get; init; } = [];

    public int Capacity { get; set; } = GameConstants.StartGearCapacity;

    public bool IsFull => Pieces.Count >= Capacity;
}
