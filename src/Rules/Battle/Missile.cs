using System.Numerics;

namespace Mistvale.Battle;

/// <summary>A thing in the air between two units.</summary>
public sealed class Missile(string? thrown, Vector2 position)
{
    /// <summary>Id of the thrown thing; none for an arrow.</summary>
    public string? Thrown => thrown;

    public Vector2 Position { get; set; } = position;
}
