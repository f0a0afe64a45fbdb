namespace Mistvale.Tests;

/// <summary>Stands still until a test turns it on.</summary>
internal sealed class HandTurnedTime : TimeProvider
{
    public long Seconds { get; set; } = 1_900_000_000;

    public override long TimestampFrequency => 1;

    public override long GetTimestamp() => Seconds;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Seconds);
}
