namespace Mistvale.World;

/// <summary>
/// A gain that a lucky tick of work brings: a number from <see cref="From"/> up to, not including, <see cref="To"/>,
/// times <see cref="Step"/>, of one stock or one of the hero's values.
/// </summary>
public sealed record WorkLuck
{
    public required WorkGain Gain { get; init; }

    public int From { get; init; } = 1;

    public int To { get; init; } = 2;

    public int Step { get; init; } = 1;

    /// <summary>What it costs on the side, a hundred of it.</summary>
    public RewardKind? Costs { get; init; }
}
