using Mistvale.Hand;
using Mistvale.World;

namespace Mistvale.Tests;

/// <summary>What no scene of a test thinks of: a long sitting, an odd order of presses, a rare life.</summary>
public sealed class RestlessHandTests
{
    private const int Deeds = 250;

    private static readonly Lazy<Catalogues> Tables = new(Catalogues.Load);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(8)]
    public void Whatever_is_pressed_the_valley_goes_on(int seed)
    {
        using var hand = new RestlessHand(Tables.Value, seed);
        hand.PressOn(Deeds);
    }
}
