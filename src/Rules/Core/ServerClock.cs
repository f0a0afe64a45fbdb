namespace Mistvale.Core;

/// <summary>
/// The time of day outside the game, in seconds, for daily offers. It runs by the machine's stopwatch, goes on
/// from the last saved second at the next start, and never runs backwards by itself. Only a server may set it back.
/// </summary>
public sealed class ServerClock(TimeProvider time)
{
    private long seconds = time.GetUtcNow().ToUnixTimeSeconds();
    private long startedAt = time.GetTimestamp();

    public long Now => seconds + (long)time.GetElapsedTime(startedAt).TotalSeconds;

    /// <summary>The day, for things that may be had once a day.</summary>
    public DateOnly Today => DayOf(Now);

    /// <summary>The day of a second, where the player lives.</summary>
    public DateOnly DayOf(long second) => DateOnly.FromDateTime(
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(second), time.LocalTimeZone).Date);

    /// <summary>Another game was loaded: goes on from its last second, when that is later than now.</summary>
    public void GoOnFrom(long lastSecond)
    {
        if (lastSecond > Now)
            Set(lastSecond);
    }

    /// <summary>Believes a server.</summary>
    public void Set(long serverSeconds)
    {
        seconds = serverSeconds;
        startedAt = time.GetTimestamp();
    }
}
