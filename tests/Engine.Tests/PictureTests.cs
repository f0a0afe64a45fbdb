namespace Mistvale.Tests;

public class PictureTests
{
    [Fact]
    public void ASmallPictureBlendsItsLinesAndNoColourOutshinesItsAlpha()
    {
        // Lines of ink, one pixel wide and one apart, left of the middle; nothing at its right.
        const int Size = 16;
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
            pixels.AsSpan(i * 4, 4).Fill(i % Size < Size / 2 && i % 2 == 0 ? (byte)200 : (byte)0);

        var halves = new Halves(pixels, Size, Size, isHalved: true);

        Assert.Equal(5, halves.Count);
        Assert.All(Enumerable.Range(1, 2), x => Assert.InRange(halves[1][x * 4], 90, 110));
        for (var level = 1; level < halves.Count; level++)
            Assert.All(halves[level].Chunk(4), pixel => Assert.True(pixel[..3].Max() <= pixel[3]));
    }
}
