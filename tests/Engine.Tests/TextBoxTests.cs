/*
 * Plays typing, selecting, the clipboard and the mouse on a single text box. The constructor
 * presses the box before each test, so that it has the focus when the first letters arrive. Its
 * limit of 20 holds in all tests.
 */
namespace Mistvale.Tests;

public class TextBoxTests
{
    private readonly TextBox box = new() { Width = 300, Anchor = Anchor.Centre, Limit = 20 };
    private readonly StageDriver player;

    public TextBoxTests()
    {
        player = new(box);
        player.Press(box);
    }

    [Fact]
    public void ItTakesLettersWhereTheCaretIsUpToItsLimit()
    {
        player.Type("Vey Rowan");
        player.PressKey(Keys.Home);
        player.Type("Old ");
        player.PressKey(Keys.End);
        player.PressKey(Keys.Back);
        player.Type("n of the Ledger");
        // After Back the box holds "Old Vey Rowa", 12 letters and spaces. Eight more fit, so "n of
        // the" is taken and the rest dropped.
        Assert.Equal("Old Vey Rowan of the", box.Text);
    }

    [Fact]
    public void WhatIsSelectedIsCopiedCutAndReplaced()
    {
        player.Type("one two three");
        player.PressKey(Keys.Left, shift: true, control: true);
        Assert.Equal("three", box.Selected);

        player.PressKey(Keys.X, control: true);
        player.PressKey(Keys.Home);
        player.PressKey(Keys.V, control: true);
        // Cutting leaves "one two " with its last space, and the word is put back at the
        // beginning.
        Assert.Equal("threeone two ", box.Text);

        player.PressKey(Keys.A, control: true);
        player.Type("x");
        Assert.Equal("x", box.Text);
    }

    [Fact]
    public void TheMouseSetsTheCaretAndSelects()
    {
        player.Type("one two three");
        // Keeps the drag apart from the press in the constructor, so that the two don't count as a
        // double click.
        player.Wait(1);
        player.Drag(box, -400, 0);
        Assert.Equal(0, box.Text.IndexOf(box.Selected, StringComparison.Ordinal));
        // An empty selection would also be found at 0, so this line gives the one above its
        // meaning.
        Assert.NotEmpty(box.Selected);

        player.Wait(1);
        // The measured width of "one t" puts the pointer inside the second word.
        var second = box.ToStage(new(12 + new Fonts().Measure("one t", TextStyle.Body).X, 20));
        player.Stage.Pointer.MoveTo(second);
        for (var click = 0; click < 2; click++)
        {
            player.Stage.Pointer.Press();
            player.Stage.Pointer.Release();
        }

        // A double click takes the word with the space behind it.
        Assert.Equal("two ", box.Selected);
    }

    [Fact]
    public void PastedTextsLoseWhatTheBoxDoesNotTake()
    {
        box.Accepts = char.IsLetter;
        player.Stage.Services.Clipboard.Text = "Vey\n7 [b]Rowan";
        player.PressKey(Keys.V, control: true);
        // The line break, the digit, the space and the brackets are dropped one by one; the b
        // between the brackets is a letter and stays.
        Assert.Equal("VeybRowan", box.Text);
    }
}
