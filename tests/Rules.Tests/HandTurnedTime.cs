namespace Mistvale.Tests;

/// <summary>Stands still until a test turns it on.</summary>
internal sealed class HandTurnedTime : TimeProvider
{
    public long Seconds { get; set; } = 1_900_000_000;

    /// <summary>For so long the machine has slept, and its stopwatch with it.</summary>
    public long Slept { get; set; }

    public override long TimestampFrequency => 1;

    public override long GetTimestamp() => Seconds - Slept;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Seconds);
}
