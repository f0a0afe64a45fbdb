using System.Numerics;

namespace Mistvale.Battle;

/// <summary>One place to stand inside an area.</summary>
public sealed class StandingSpot(BattleArea area, Vector2 position)
{
    public BattleArea Area => area;

    /// <summary>Where the feet go, in canvas units.</summary>
    public Vector2 Position => position;

    public BattleUnit? Unit { get; internal set; }

    /// <summary>The bystander who stands here while nobody fights.</summary>
    public UnitToken? Token { get; internal set; }

    /// <summary>Somebody already stands at the left of it.</summary>
    public bool IsSecond => area.Spots[0] != this && !area.Spots[0].IsFree;

    public bool IsFree => Unit is null && Token is not { IsShown: true };
}
