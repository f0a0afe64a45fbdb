/*
 * Checks how Wording chooses among texts, at random or in turn, and how TextList joins, splits and
 * counts lists. The seeds are fixed, so each run hears the same.
 */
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
        // Pairs each text with the one that follows it. A single choice, as below, may repeat,
        // since there is nothing else to say.
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(["Bread.", "Bread."], [wording.OneOf("Bread."), wording.OneOf("Bread.")]);
    }

    /// <summary>Also where there is more to choose from each time, as of errands.</summary>
    [Fact]
    public void NothingComesBackWhileSomethingElseIsUnheard()
    {
        var wording = new Wording(new RandomSource(1));
        var pots = new List<string> { "Soup.", "Broth.", "Stew." };
        var heard = Enumerable.Range(0, 6).Select(_ => wording.Next("pots", pots)).ToList();
        pots.Add("Porridge.");

        Assert.Equal(3, heard.Take(3).Distinct().Count());
        // After the first round the text heard longest ago comes next, so the second round repeats
        // the order of the first. A text added later is unheard and goes before them all.
        Assert.Equal(heard.Take(3), heard.Skip(3));
        Assert.Equal("Porridge.", wording.Next("pots", pots));
        Assert.Null(wording.Next("pots", []));
    }

    /// <summary>The baker throws a shoe before there is a pair of them.</summary>
    [Fact]
    public void WhatIsToldInTurnGoesOnWhereItWas()
    {
        var wording = new Wording(new RandomSource(1));
        // Single line breaks part the texts here, where OneOf was given blank lines. After the
        // last, the first comes again.
        Assert.Equal(["A shoe.", "A pair.", "A shoe."], Enumerable.Range(0, 3).Select(_ => wording.InTurn("A shoe.\nA pair.")));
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
        // Nth counts from 1. Without its comma, "Low High" is one word where two are needed, and
        // the exception must name the list.
        TextList.Check("Benches", TextList.Words("Low, High"), 2);
        Assert.Equal("High", TextList.Nth("Low, High", 2));
        Assert.Contains("Benches", Assert.Throws<TableException>(() => TextList.Check("Benches", TextList.Words("Low High"), 2)).Message);
    }
}
