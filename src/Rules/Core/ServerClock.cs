namespace Mistvale.Core;

/// <summary>
/// The time of day outside the game, in seconds, for daily offers. It runs by the machine's stopwatch, goes on
/// from the last saved second at the next start, and never runs backwards by itself. Only a server may set it back.
/// </summary>
public sealed class ServerClock(TimeProvider time)
{
    /// <summary>Nothing that is waited for takes longer.</summary>
    private const long Day = 24 * 60 * 60;

    private long seconds = time.GetUtcNow().ToUnixTimeSeconds();
    private long startedAt = time.GetTimestamp();

    /// <summary>By so much the machine's date is ahead of what a server has said.</summary>
    private long error;

    public long Now
    {
        get
        {
            var now = seconds + (long)time.GetElapsedTime(startedAt).TotalSeconds;
            if (Date - error <= now)
                return now;

            // The machine has slept, and its stopwatch with it.
            (seconds, startedAt) = (Date - error, time.GetTimestamp());
            return seconds;
        }
    }

    /// <summary>What the machine thinks that it is.</summary>
    public long Date => time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>The day, for things that may be had once a day.</summary>
    public DateOnly Today => DayOf(Now);

    /// <summary>The day of a second, where the player lives.</summary>
    public DateOnly DayOf(long second) => DateOnly.FromDateTime(
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(second), time.LocalTimeZone).Date);

    /// <summary>
    /// Another game was loaded: goes on from its last second, when that is later than now. Then the machine's date was wrong.
    /// It soon catches up with hours. Nobody waits for years, so there the time counts that has passed by the date since.
    /// </summary>
    public void GoOnFrom(long lastSecond, long lastDate)
    {
        var lead = lastSecond - Now;
        if (lead > 0)
            Set(lead < Day ? lastSecond : lastSecond + Math.Clamp(Date - lastDate, 0, Day));
    }

    /// <summary>Believes a server.</summary>
    public void Set(long serverSeconds)
    {
        seconds = serverSeconds;
        error = Math.Max(0, Date - serverSeconds);
        startedAt = time.GetTimestamp();
    }
}
