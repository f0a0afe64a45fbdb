using System.Numerics;

namespace Mistvale.Battle;

/// <summary>A thing in the air between two units.</summary>
public sealed class Missile(string kind, Vector2 position)
{
    /// <summary>Id of the thrown thing, or of an arrow.</summary>
    public string Kind => kind;

    public Vector2 Position { get; set; } = position;
}
