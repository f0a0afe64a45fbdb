using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>Makes worn gear.</summary>
public static class GearFactory
{
    /// <summary>A new piece with four bonuses; grades above 4 count as 4. The same dice give the same piece.</summary>
    public static GearPiece Roll(int grade, RandomSource random) => throw new NotImplementedException();
}
