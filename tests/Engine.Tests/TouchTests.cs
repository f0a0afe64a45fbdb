/*
 * Plays hand, wheel and keys on small scenes and checks which actions run, what a slider is worth
 * and which texts are shown. Each test builds its nodes, gives them to a StageDriver and acts
 * through its helpers or straight through the stage's Pointer. Callbacks count or list what was
 * set off, and Wait lets holds and tips come due. Where time is concerned the order of moving,
 * pressing and waiting is the very thing under test.
 */
namespace Mistvale.Tests;

public class TouchTests
{
    [Fact]
    public void APressCountsOnlyWhereItBeganHoweverLong()
    {
        var clicks = 0;
        // Press and hold raise the same count, so the final 1 proves that after the first plain
        // press neither came through once the pointer had slid off.
        var button = new Button("Go", () => clicks++) { Anchor = Anchor.Centre, Held = () => clicks++ };
        var player = new StageDriver(button);
        var pointer = player.Stage.Pointer;
        player.Press("Go");

        pointer.Press();
        pointer.MoveTo(new(5, 5));
        player.Wait(Pointer.HoldSeconds * 2);
        pointer.Release();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(.9f, 0)]
    [InlineData(3, 1)]
    public void ALongPressCountsOnceAfterASecond(float seconds, int times)
    {
        var held = 0;
        var player = new StageDriver(new Button("Vey Rowan") { Anchor = Anchor.Centre, Held = () => held++ });
        player.PointAt("Vey Rowan");
        player.Stage.Pointer.Press();
        player.Wait(seconds);
        player.Stage.Pointer.Release();
        Assert.Equal(times, held);

        player.Hold("Vey Rowan");
        Assert.Equal(times + 1, held);
    }

    [Fact]
    public void WhoRestsOnAThingReadsItsTipAndWhyItIsOff()
    {
        var button = new Button("Heal all") { Anchor = Anchor.Centre, Tip = new("Heal all", "Costs two herbs a head."), WhyNot = "You have no herbs left." };
        var player = new StageDriver(button);
        player.Stage.Pointer.MoveTo(player.Stage.Size / 2);
        player.Wait(.3f);
        Assert.False(player.Shows("no herbs"));

        // The tip comes somewhere between .3 and .6 seconds of rest. The first "Heal all" in the
        // list is the button's own label, the second the heading of the tip.
        player.Wait(.3f);
        Assert.Equal(["Heal all", "Heal all", "Costs two herbs a head.", "You have no herbs left."], player.Texts);

        player.Stage.Pointer.MoveTo(new(1, 1));
        player.Wait(.1f);
        Assert.Equal(["Heal all"], player.Texts);
    }

    [Fact]
    public void WhoHasPressedNeedsNoTipUntilTheHandMoves()
    {
        var page = new Column { Anchor = Anchor.Centre };
        // Makes the first button. The same function is that button's action, so a press clears the
        // page and puts a new button under the resting pointer, which must not bring up a tip.
        Press();
        var player = new StageDriver(page);
        var pointer = player.Stage.Pointer;
        pointer.MoveTo(player.Stage.Size / 2);
        pointer.Press();
        pointer.Release();
        player.Wait(2);
        Assert.False(player.Shows("Hits back"));

        // Only leaving and coming back makes the two seconds of rest count again.
        pointer.MoveTo(new(1, 1));
        player.Wait(.1f);
        pointer.MoveTo(player.Stage.Size / 2);
        player.Wait(2);
        Assert.True(player.Shows("Hits back"));

        // As a page does that shows the choice by being made anew.
        void Press()
        {
            page.Clear();
            page.Add(new Button("Sabre", Press) { Tip = "Hits back" });
        }
    }

    [Fact]
    public void WhatSlidesBelowAStillHandWaitsUntilItMoves()
    {
        var map = new Column { Anchor = Anchor.Centre, Children = [new Button("Duckford") { Tip = "Ducks live here" }] };
        var player = new StageDriver(map);
        var pointer = player.Stage.Pointer;
        pointer.MoveTo((player.Stage.Size / 2) + new Vector2(0, 200));
        player.Wait(1);

        // The button comes to the pointer, which waits 200 below the middle. No move of the hand
        // is involved, and one unit of it is enough later on.
        map.Position = new(0, 200);
        player.Wait(1);
        Assert.False(player.Shows("Ducks live here"));

        pointer.MoveTo(pointer.Place + Vector2.One);
        player.Wait(1);
        Assert.True(player.Shows("Ducks live here"));
    }

    [Fact]
    public void AButtonThatIsOffSaysSoByItsSoundAndTellsWhy()
    {
        var sounds = new List<string>();
        var button = new Button("Pay", () => Assert.Fail("It was off.")) { Anchor = Anchor.Centre, WhyNot = "Too dear." };
        var player = new StageDriver(button);
        // Listens before the press, or the one sound would be missed.
        player.Stage.Services.Sounds.Played += sounds.Add;
        player.Press("Pay");
        Assert.Equal(["refusal"], sounds);
        player.Wait(1);
        Assert.True(player.Shows("Too dear"));
    }

    /// <summary>Whoever presses on and on doesn't move his hand for it.</summary>
    [Fact]
    public void WhatIsPressedOnceMoreAndOffByThenTellsWhy()
    {
        var counter = new Column { Anchor = Anchor.Centre };
        counter.Add(new Button("Pay", () =>
        {
            counter.Clear();
            counter.Add(new Button("Pay", () => Assert.Fail("It was off.")) { WhyNot = "Too dear." });
        }));
        var player = new StageDriver(counter);
        player.Press("Pay");
        player.Wait(1);
        player.Press("Pay");
        player.Wait(1);
        Assert.True(player.Shows("Too dear"));
    }

    [Fact]
    public void KeysWalkOverWhatCanBePressed()
    {
        var pressed = new List<string>();
        Button Make(string word) => new(word, () => pressed.Add(word));
        // Two columns put north and east above west and south. Tab enters at north, Down leads to
        // west, Right to south, Up to east, and Tab goes on to west in the order of the children.
        // Shift and Tab lead back to east.
        var player = new StageDriver(new Grid { Width = 400, Columns = 2, Spacing = new(10), Children = [Make("north"), Make("east"), Make("west"), Make("south")] });

        foreach (var key in new[] { Keys.Tab, Keys.Enter, Keys.Down, Keys.Enter, Keys.Right, Keys.Enter, Keys.Up, Keys.Enter, Keys.Tab, Keys.Enter })
            player.PressKey(key);
        player.PressKey(Keys.Tab, shift: true);
        player.PressKey(Keys.Enter);

        Assert.Equal(["north", "west", "south", "east", "west", "east"], pressed);
    }

    [Fact]
    public void ASliderFollowsHandWheelAndKeysInWholeSteps()
    {
        var slider = new Slider { Least = 1, Most = 9, Step = 1, Value = 1, Width = 180, Anchor = Anchor.Centre };
        var player = new StageDriver(slider);
        // A press in the middle gives 5, halfway between 1 and 9. The drag of 41 ends two steps
        // higher, and the one of 900 stops at 9.
        player.Press(slider);
        Assert.Equal(5, slider.Value);
        player.Drag(slider, 41, 3);
        Assert.Equal(7, slider.Value);
        player.Drag(slider, 900, 0);
        Assert.Equal(9, slider.Value);
        // The long drag led far beyond the slider, so the pointer is brought back before the wheel
        // turns. Wheel and key then take one step each, from 9 to 7.
        player.Stage.Pointer.MoveTo(slider.ToStage(slider.Bounds.Centre));
        player.Stage.Pointer.TurnWheel(-1);
        player.PressKey(Keys.Left);
        Assert.Equal(7, slider.Value);
    }

    /// <summary>A button that is still there, and no longer to be seen.</summary>
    [Fact]
    public void NeitherKeysNorAHeldButtonReachWhatIsHidden()
    {
        var touched = 0;
        var scene = new Node { Fill = Fill.Both };
        var button = scene.Add(new Button("Enter", () => touched++) { Anchor = Anchor.Centre, Held = () => touched++ });
        var player = new StageDriver(scene);
        player.Press("Enter");
        // The button is held down and has the focus when it vanishes. Neither the hold, the
        // release nor Enter may add to the 1 from the press before.
        player.Stage.Pointer.Press();
        player.PressKey(Keys.Tab);

        button.Visible = false;
        player.Wait(Pointer.HoldSeconds * 2);
        player.Stage.Pointer.Release();
        player.PressKey(Keys.Enter);
        Assert.Equal(1, touched);
    }

    [Fact]
    public void WhoeverHoldsAButtonDoesNotPressItAsWell()
    {
        var touched = new List<string>();
        var player = new StageDriver(new Button("Walk", () => touched.Add("pressed")) { Held = () => touched.Add("held") });
        player.PointAt("Walk");
        player.Stage.Pointer.Press();
        player.Wait(Pointer.HoldSeconds * 1.5f);
        player.Stage.Pointer.Release();
        player.Hold("Walk");
        // A hold must not leave the button deaf: the keys still press it afterwards.
        player.PressKey(Keys.Tab);
        player.PressKey(Keys.Enter);

        Assert.Equal(["held", "held", "pressed"], touched);
    }
}
