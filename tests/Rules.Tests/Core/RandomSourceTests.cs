/*
 * Checks that a RandomSource can be resumed from its State and that a range includes its lower end
 * but not its upper one.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class RandomSourceTests
{
    [Fact]
    public void ASourceGoesOnFromItsSavedState()
    {
        var source = new RandomSource(7);
        // This draw moves the state on from the seed, so the copy has to take over State to match.
        source.Next(100);
        var copy = new RandomSource(0) { State = source.State };

        Assert.Equal(Draw(source), Draw(copy));
    }

    [Fact]
    public void DrawsReachBothEndsOfTheRangeAndNoFurther()
    {
        var source = new RandomSource(1);
        var seen = Enumerable.Range(0, 500).Select(_ => source.Next(-1, 3)).ToHashSet();

        Assert.Equal([-1, 0, 1, 2], seen.Order());
        Assert.Equal(5, source.Next(5, 5));
    }

    private static int[] Draw(RandomSource source) => [.. Enumerable.Range(0, 5).Select(_ => source.Next(1000))];
}
