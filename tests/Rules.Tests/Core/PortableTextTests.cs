/*
 * Sends texts through PortableText and back under one 32-byte key, and checks that damaged or
 * foreign input decodes to null instead of throwing.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class PortableTextTests
{
    private static readonly byte[] Key = [.. Enumerable.Repeat((byte)7, 32)];

    [Theory]
    [InlineData("")]
    [InlineData("""{"name":"Vey Rowan","power":12000}""")]
    [InlineData("<.>aMistVale7=(&)")]
    public void ATextComesBackAsItWas(string text) =>
        Assert.Equal(text, PortableText.Decode(PortableText.Encode(text, Key), Key));

    [Fact]
    public void BrokenTextsGiveNothing()
    {
        var whole = PortableText.Encode("soup first", Key);

        // The last text has 2 << 20 = 2,097,152 characters, so sheer length must end in null too.
        Assert.All([whole[..^4], "soup", "", "c291cA==", new string('a', 2 << 20)], text => Assert.Null(PortableText.Decode(text, Key)));
    }
}
