using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>Sashes, bracers and pendants that the hero holds, worn or not.</summary>
public sealed class GearRack
{
    public const int StartCapacity = 12;

    public List<GearPiece> Pieces { get; init; } = [];

    public int Capacity { get; set; } = StartCapacity;

    public bool IsFull => Pieces.Count >= Capacity;
}
