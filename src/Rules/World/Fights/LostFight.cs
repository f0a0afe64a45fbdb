namespace Mistvale.World;

/// <summary>A lost fight that has yet to be made good for. Whoever closes the game over it is asked again.</summary>
public sealed class LostFight
{
    /// <summary>What dressing the wounds takes; none when the way home is all that it costs.</summary>
    public int? Herbs { get; set; }
}
