/*
 * Checks that both cuts of the land picture, at the six shapes given, show the moon whole or not
 * at all.
 */
using Mistvale.Screens;

namespace Mistvale.Tests;

public sealed class LandCutTests
{
    private static readonly Vector2 Moon = new(1234, 60);

    /// <summary>The pictures on the pages have all of these shapes.</summary>
    [Theory]
    [InlineData(400, 216)]
    [InlineData(500, 144)]
    [InlineData(570, 118)]
    [InlineData(580, 150)]
    [InlineData(634, 306)]
    [InlineData(1058, 352)]
    public void Nobody_sees_half_a_moon(float width, float height)
    {
        foreach (var cut in new[] { LandCut.Strip, LandCut.Yard })
        {
            var part = cut.In(new(width, height)) * new Vector4(ArenaGround.LandSize, ArenaGround.LandSize.X, ArenaGround.LandSize.Y);
            // With the right edge at 1300 and the top at 0 these are 66 and 60: wholly inside.
            // Below -23 it is wholly outside.
            var (fromLeft, fromTop) = (part.Z - Moon.X, Moon.Y - part.Y);
            Assert.True(Math.Min(fromLeft, fromTop) is > 23 or < -23, $"{cut}: {part}");
        }
    }
}
