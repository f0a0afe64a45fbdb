namespace Mistvale.World;

/// <summary>
/// A gain that a lucky tick of work brings: a number from <see cref="From"/> up to, not including, <see cref="To"/>,
/// times <see cref="Step"/>, of one stock or one of the hero's values.
/// </summary>
public sealed class WorkLuck
{
    public required WorkGain Gain { get; init; }

    public int From { get; set; } = 1;

    public int To { get; set; } = 2;

    public int Step { get; set; } = 1;

    /// <summary>What it costs on the side, a hundred of it.</summary>
    public RewardKind? Costs { get; set; }
}
