/*
 * Checks how panels lie above each other, which of them hears clicks and keys, and how they open,
 * close and take their size. Most tests build a Stage, show panels on it and let a StageDriver act
 * as the player, who presses things by their text and lets time pass. Where clicks must follow
 * each other closely, the tests use the stage's pointer and keyboard directly. Many results depend
 * on the time between two inputs, so the length of each Wait is part of what is tested.
 */
namespace Mistvale.Tests;

public class PanelTests
{
    [Fact]
    public void AButtonIsPressedByWhatItSaysAndTimePasses()
    {
        var label = new Label("Nobody has trained yet.");
        var panel = new Panel { Title = "Training", Size = new(560, 400), Content = { Children = [label] } };
        // The text changes 1.5 seconds after the press: one second is too early, two are enough.
        panel.Footer.Add(new Button("Train", () => panel.After(1.5f, () => label.Text = "Vey Rowan has learned to fall.")) { IsMain = true });
        var player = new StageDriver(panel);

        player.Press("Train");
        player.Wait(1);
        Assert.True(player.Shows("Nobody has trained yet."));

        player.Wait(1);
        // Texts are listed in the order title, content, footer.
        Assert.Equal(["Training", "Vey Rowan has learned to fall.", "Train"], player.Texts);
    }

    [Fact]
    public void OnlyTheTopPanelHearsClicksAndKeys()
    {
        var pressed = new List<string>();
        var stage = new Stage { Scene = new Button("Below", () => pressed.Add("scene")) { Anchor = Anchor.Centre } };
        var player = new StageDriver(stage);
        var lower = stage.Panels.Show(new Panel { Size = new(300, 300), Content = { Children = [new Button("Lower", () => pressed.Add("lower"))] } });
        var upper = stage.Panels.Show(new Panel { Size = new(400, 400), Content = { Children = [new Button("Upper", () => pressed.Add("upper"))] } });

        player.Press("Upper");
        // The driver refuses to press what the upper panel keeps from the player, so the lower
        // button can't add to the record by mistake.
        Assert.Throws<InvalidOperationException>(() => player.Press("Lower"));

        player.PressKey(Keys.Escape);
        // Escape closes the top panel alone; only then can the lower one be pressed, and after the
        // next Escape the scene.
        Assert.Equal((false, true), (upper.IsOpen, lower.IsOpen));
        player.Press("Lower");

        player.PressKey(Keys.Escape);
        player.Press("Below");
        Assert.Equal(["upper", "lower", "scene"], pressed);
    }

    /// <summary>Whoever reads a talk by Enter presses on when it ends in a question. Whoever has clicked for it knows what it is.</summary>
    [Theory]
    [InlineData(true, 0, 1)]
    [InlineData(false, 1, 2)]
    public void EnterSaysYesOnlyToAQuestionThatCouldBeRead(bool isReading, int soon, int later)
    {
        var answered = 0;
        var stage = new Stage();
        var player = new StageDriver(stage);
        // This click comes first in both cases. The last input before the question is therefore
        // Enter for a reader and the click for the other, and the panel behaves differently by it.
        stage.Pointer.Press();
        stage.Pointer.Release();
        if (isReading)
            player.PressKey(Keys.Enter);

        var question = new Panel { Content = { Children = [new Label("Whoever rises to Doorstop fights the whole house first. It is friendly, and it hurts. Begin?") { Fill = Fill.Width }] } };
        // Yes only counts and leaves the question open, so it can be answered a second time
        // further down.
        question.Footer.Add(new Button("No", question.Close), new Button("Yes", () => answered++) { IsMain = true });
        stage.Panels.Show(question);

        player.Wait(.8f);
        player.PressKey(Keys.Enter);
        // After .8 seconds a reader's Enter is still ignored (0), while Enter after a click is
        // taken at once (1). A second later both are taken, which makes 1 and 2.
        Assert.Equal(soon, answered);

        player.Wait(1);
        player.PressKey(Keys.Enter);
        Assert.Equal(later, answered);
    }

    [Fact]
    public void OfSeveralNotesOnlyTheLastIsSeenAboveItsPage()
    {
        var stage = new Stage();
        var player = new StageDriver(stage);
        Panel[] panels = [new() { Format = PanelFormat.Page }, new() { Format = PanelFormat.Note }, new() { Format = PanelFormat.Note }];
        foreach (var panel in panels)
            stage.Panels.Show(panel);

        player.Wait(1);
        // The opacity is that of the panel's parent, which fades with the panel in it. The page
        // stays visible, the first note gives way to the second.
        Assert.Equal([1, 0, 1], panels.Select(panel => panel.Parent!.Opacity));

        panels[2].Close();
        player.Wait(1);
        // With the last note closed, the earlier one is seen again.
        Assert.Equal([1, 1], panels.Take(2).Select(panel => panel.Parent!.Opacity));
    }

    [Fact]
    public void ASecondClickOrEnterIsNotForThePanelThatCameUpByTheFirst()
    {
        var taken = 0;
        var stage = new Stage();
        // Buy fills the content of a panel that opens in the middle, where the pointer has just
        // pressed Shop. A second click without moving therefore meets Buy.
        var panel = new Panel { Size = new(300, 200), Content = { Children = [new Button("Buy", () => taken++) { Fill = Fill.Both }] } };
        panel.Footer.Add(new Button("Pay", () => taken++) { IsMain = true });
        stage.Scene = new Button("Shop", () => stage.Panels.Show(panel)) { Anchor = Anchor.Centre };
        var player = new StageDriver(stage);
        player.Press("Shop");

        // In the first round no time has passed since the panel came up, and neither the click nor
        // Enter counts. A second later both do: one for Buy and one for Pay make 2.
        foreach (var expected in new[] { 0, 2 })
        {
            stage.Pointer.Press();
            stage.Pointer.Release();
            // Without a focus Enter goes to the main button, Pay, and not to a button that the
            // click may have focused.
            stage.Keyboard.Focus = null;
            stage.Keyboard.Press(Keys.Enter);
            Assert.Equal(expected, taken);
            player.Wait(1);
        }
    }

    [Fact]
    public void ASecondClickIsNotForWhatLayBelowThePanelThatTheFirstOneClosed()
    {
        var heard = 0;
        // The button fills the stage, so it lies under the pointer wherever the notice has its
        // own.
        var stage = new Stage { Scene = new Button("Set out", () => heard++) { Fill = Fill.Both } };
        var player = new StageDriver(stage);
        var notice = new Panel { Content = { Children = [new Label("Mind the bucket.")] } };
        notice.Footer.Add(new Button("Good", notice.Close));
        stage.Panels.Show(notice);
        player.PointAt("Good");

        // Whoever goes on clicking means it.
        foreach (var expected in new[] { 0, 0, 1 })
        {
            stage.Pointer.Press();
            stage.Pointer.Release();
            player.Wait(.2f);
            Assert.Equal((false, expected), (notice.IsOpen, heard));
        }
    }

    [Theory]
    [InlineData(.15f, 1)]
    [InlineData(.25f, 2)]
    public void ADoubleClickClosesOnePageAndTwoQuickClicksTwo(float apart, int closed)
    {
        var stage = new Stage { Scene = new Node() };
        var player = new StageDriver(stage);
        // Three pages of the same kind have their close buttons in the same place, so the pointer
        // can stay where it is for both clicks.
        for (var page = 0; page < 3; page++)
            stage.Panels.Show(new Panel { Format = PanelFormat.Page, Title = "Page" });

        player.PointAt("close");
        for (var click = 0; click < 2; click++)
        {
            stage.Pointer.Press();
            stage.Pointer.Release();
            player.Wait(apart);
        }

        // Of three pages two are left when the clicks are .15 seconds apart, and one when they are
        // .25 apart.
        Assert.Equal(3 - closed, stage.Panels.Open.Count);
    }

    [Fact]
    public void SpaceClosesWhatIsOnlyReadAndAnswersNothing()
    {
        var stage = new Stage();
        var player = new StageDriver(stage);
        foreach (var isOnlyRead in new[] { false, true })
        {
            var panel = stage.Panels.Show(new Panel { IsOnlyRead = isOnlyRead });
            // The main button closes the panel too, so a Space that pressed it would show in the
            // first round, where the panel has to stay open.
            panel.Footer.Add(new Button("Go on", panel.Close) { IsMain = true });
            player.PressKey(Keys.Space);
            // The panel of the first round stays on the stage, and the one of the second is shown
            // above it and hears Space in its place.
            Assert.Equal(!isOnlyRead, panel.IsOpen);
        }
    }

    [Fact]
    public void APanelThatWasClosedComesBackToItsPlace()
    {
        var stage = new Stage();
        var player = new StageDriver(stage);
        var panel = new Panel { Size = new(400, 300), Title = "Tasks" };
        var closed = 0;
        panel.Closed += () => closed++;

        // Opened and closed in the midst of their movements.
        for (var i = 0; i < 5; i++)
        {
            stage.Panels.Show(panel);
            // Both waits are short enough to break off the opening and the closing, so each
            // movement begins where the one before was interrupted.
            player.Wait(.05f);
            panel.Close();
            player.Wait(.03f);
        }

        stage.Panels.Show(panel);
        player.Wait(1);
        // The panel must rest exactly in the middle, with nothing left over from the movements
        // that were broken off.
        Assert.Equal(stage.Size / 2, panel.ToStage(panel.Bounds.Centre));
        // Closed is raised once for each call of Close, even when the panel is still opening.
        Assert.Equal(5, closed);

        player.Press("close");
        // Leaves the panel time to finish closing, after which it is no longer on the stage.
        player.Wait(1);
        Assert.False(panel.IsOnStage);
    }

    [Fact]
    public void APanelWithoutAHeightIsAsHighAsItsText()
    {
        var label = new Label("A word.") { Fill = Fill.Width };
        var panel = new Panel { Width = 400, Content = { Children = [label] } };
        var player = new StageDriver(panel);
        var before = panel.Area.Height;

        label.Text = string.Join(' ', Enumerable.Repeat("Many words, and none of them short.", 8));
        player.Wait(.1f);

        // The long text must add at least 6 * 27 = 162 to the height.
        Assert.True(panel.Area.Height >= before + 6 * 27);
        // The lower edge of the label stays above that of the panel: the text has not merely run
        // out of it.
        Assert.True(label.ToStage(label.Bounds.Size).Y < panel.ToStage(panel.Bounds.Size).Y);
    }

    [Fact]
    public void ALargePanelTakesThePlaceOfTheOneBelowUntilItCloses()
    {
        var stage = new Stage();
        var player = new StageDriver(stage);
        var lower = stage.Panels.Show(new Panel { Format = PanelFormat.Page });
        var question = stage.Panels.Show(new Panel());
        player.Wait(.3f);
        // A panel of the default format leaves the page below it visible.
        Assert.Equal((1, 1), (lower.Parent!.Opacity, question.Parent!.Opacity));

        var upper = stage.Panels.Show(new Panel { Format = PanelFormat.Spread });
        player.Wait(.3f);
        // The spread hides everything below it, not just the panel directly underneath, and
        // closing it must bring back both.
        Assert.Equal((0, 0), (lower.Parent!.Opacity, question.Parent!.Opacity));

        upper.Close();
        player.Wait(.3f);
        Assert.Equal((1, 1), (lower.Parent!.Opacity, question.Parent!.Opacity));
    }

    [Fact]
    public void ALargePanelIsNoHigherThanItsContentUnlessAListMayGrowInIt()
    {
        var stage = new Stage();
        var player = new StageDriver(stage);
        var few = stage.Panels.Show(new Panel { Format = PanelFormat.Spread, Content = { Children = [new Node { Size = new(200, 400) }] } });
        // The list has no items here, so the panel grows because a list is in it and not because
        // of what the list holds.
        var list = stage.Panels.Show(new Panel { Format = PanelFormat.Spread, Content = { Children = [new LongList<int>(_ => new ListRow())] } });
        player.Wait(.1f);

        // The content is 400 high; the rest of the range leaves room for the panel's own frame.
        Assert.InRange(few.Area.Height, 400, 480);
        Assert.InRange(list.Area.Height, 640, 720);
    }

    [Fact]
    public void WhatATextLeavesOfAWindowGoesToThePictureAboveIt()
    {
        var text = new Node { Size = new(100, 120) };
        var picture = new Node { Fill = Fill.Both };
        var view = new ScrollView(new Column { Fill = Fill.Both, Children = [picture, text] });
        var player = new StageDriver(new Panel { Size = new(400, 400), Content = { Children = [view] } });
        player.Wait(.1f);
        // The text keeps its 120, and the picture, which fills, gets what remains of the view.
        Assert.Equal(view.Bounds.Height - 120, picture.Area.Height);

        text.Height = 500;
        player.Wait(.1f);
        // A text of 500 is higher than the whole panel. The picture shrinks to nothing, never
        // below zero, and what the view can't show becomes the way it can scroll.
        Assert.Equal((0, 500 - view.Bounds.Height), (picture.Area.Height, view.Furthest.Y));
    }
}
