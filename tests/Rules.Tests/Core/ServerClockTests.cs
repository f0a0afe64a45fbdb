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
        clock.GoOnFrom(1010);
        time.Seconds = 405;
        Assert.Equal(1015, clock.Now);

        clock.Set(700);
        Assert.Equal(700, clock.Now);
    }
}
