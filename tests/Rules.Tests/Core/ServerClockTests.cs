using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class ServerClockTests
{
    private readonly HandTurnedTime time = new() { Seconds = 1000 };

    [Fact]
    public void ItNeverRunsBackwardsByItself()
    {
        var clock = new ServerClock(time);
        time.Seconds = 1010;
        Assert.Equal(1010, clock.Now);

        // The machine's date was set back between two runs: the game goes on from its last second.
        time.Seconds = 400;
        clock = new ServerClock(time);
        clock.GoOnFrom(1010, lastDate: 1010);
        time.Seconds = 405;
        Assert.Equal(1015, clock.Now);

        foreach (var told in (long[])[700, 300])
        {
            clock.Set(told);
            Assert.Equal(told, clock.Now);
        }
    }

    /// <summary>Whoever shuts the lid over a game finds the next morning under it.</summary>
    [Fact]
    public void ItGoesOnWhileTheMachineSleeps()
    {
        var clock = new ServerClock(time);
        (time.Seconds, time.Slept) = (30_000, 28_800);
        Assert.Equal(30_000, clock.Now);

        // The date is set back under the open window, and the stopwatch goes on.
        (time.Seconds, time.Slept) = (20_010, 18_800);
        Assert.Equal(30_010, clock.Now);
    }
}
