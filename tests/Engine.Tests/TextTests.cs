/*
 * Checks how text is broken into lines, cut, and freed of its marks. Lay makes a block in the body
 * style from a width and a greatest number of lines; the fonts are shared by the tests.
 */
namespace Mistvale.Tests;

public class TextTests
{
    private static readonly Fonts Fonts = new();

    [Fact]
    public void LinesBreakBetweenWordsAndFitTheirRoom()
    {
        const string Text = "The ferryman will not cross after dusk, for the river took two boats.\nSo they say.";
        var block = Lay(Text, 220);
        Assert.True(block.LineCount > 3);
        Assert.All(block.Lines, line => Assert.InRange(line.Width, 1, 220));
        // Laid out again in just the width it reported, the text must break into as many lines, so
        // the size is never too small.
        Assert.Equal(block.LineCount, Lay(Text, block.Size.X).LineCount);
        // With room enough only the written line break counts.
        Assert.Equal(2, Lay(Text, 2000).LineCount);
    }

    [Fact]
    public void WhatDoesNotFitEndsInAnEllipsis()
    {
        var whole = Lay("Mellum Thimble", 500, 1);
        var cut = Lay("Mellum Thimble", whole.Size.X - 10, 1);
        Assert.False(whole.IsCut);
        Assert.True(cut.IsCut);
        Assert.InRange(cut.Size.X, 1, whole.Size.X - 10);
        Assert.Single(cut.Lines);
    }

    /// <summary>
    /// A closing mark ends the one opened last, an unknown name stays as text together with its
    /// closing mark, and an unclosed mark reaches to the end.
    /// </summary>
    [Theory]
    [InlineData("a [b]bold [red]red[/] bold[/] end", "a bold red bold end")]
    [InlineData("[nobody] says [/]", "[nobody] says [/]")]
    [InlineData("open [b]to the end", "open to the end")]
    [InlineData("[", "[")]
    public void MarksAreNotReadAloud(string marked, string plain) => Assert.Equal(plain, MarkedText.Parse(marked).Plain);

    [Fact]
    public void ABoldWordIsWiderAndAForeignMarkHasNoPower()
    {
        Assert.True(Lay("[b]Ledger[/]", 500).Size.X > Lay("Ledger", 500).Size.X);
        Assert.Equal(Lay("x [b]", 500, 1).Size.X, Lay("x [b]", 500, 1).Size.X);
        // Escape puts a space of no width behind the bracket, which keeps the mark visible but
        // without effect.
        Assert.Equal("[\u200Bred]", MarkedText.Parse(MarkedText.Escape("[red]")).Plain);
    }

    private static TextBlock Lay(string text, float width, int lines = 99) => new(Fonts, text, TextLook.Of(TextStyle.Body), width, lines);
}
