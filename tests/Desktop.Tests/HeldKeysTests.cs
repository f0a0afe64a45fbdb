/*
 * Checks that a held Space acts at its first press and not again until released, while a held Back
 * acts at each repeat.
 */
using Mistvale.Desktop;

namespace Mistvale.Tests;

public class HeldKeysTests
{
    [Fact]
    public void AKeyThatIsKeptDownActsOnceAndErasesOn()
    {
        var held = new HeldKeys();
        Assert.Equal([true, false, false], Enumerable.Range(0, 3).Select(_ => held.Press(Keys.Space)));
        Assert.Equal([true, true, true], Enumerable.Range(0, 3).Select(_ => held.Press(Keys.Back)));
        held.Release(Keys.Space);
        Assert.True(held.Press(Keys.Space));
    }
}
