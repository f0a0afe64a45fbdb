using Mistvale.Core;

namespace Mistvale.Tests.Core;

public sealed class WordingTests
{
    [Fact]
    public void NothingIsSaidTwiceInARow()
    {
        var wording = new Wording(new RandomSource(1));
        var heard = Enumerable.Range(0, 100).Select(_ => wording.OneOf("Soup.\n\nBroth.\n\nStew.")).ToList();

        Assert.Equal(3, heard.Distinct().Count());
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(["Bread.", "Bread."], [wording.OneOf("Bread."), wording.OneOf("Bread.")]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("grain", "grain")]
    [InlineData("grain and silver", "grain", "silver")]
    [InlineData("grain, silver and iron", "grain", "silver", "iron")]
    public void AListReadsAsItIsSaid(string said, params string[] parts) => Assert.Equal(said, TextList.Join(parts));

    [Fact]
    public void AListWithACommaTooFewStopsTheStartAndNotAContest()
    {
        TextList.Check("Benches", TextList.Words("Low, High"), 2);
        Assert.Equal("High", TextList.Nth("Low, High", 2));
        Assert.Contains("Benches", Assert.Throws<TableException>(() => TextList.Check("Benches", TextList.Words("Low High"), 2)).Message);
    }
}
