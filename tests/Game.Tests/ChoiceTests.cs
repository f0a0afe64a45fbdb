/*
 * Covers how questions, notices and talk are laid out and answered. The smaller tests build a bare
 * Stage or a single ChoiceLayout and drive it with StageDriver; the others queue lines and choices
 * in game.Life.Dialogue, call Show, and wait before measuring or pressing. Positions are compared
 * in stage coordinates through ToStage, so rows, faces and paper with different parents can be set
 * against each other.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class ChoiceTests
{
    /// <summary>
    /// With leave 2, Escape hands 2 to the callback and the panel goes. With null, Escape does
    /// nothing: answer stays null and the question remains on top.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(null, null)]
    public void Walking_away_is_an_answer_or_impossible(int? leave, int? answered)
    {
        var stage = new Stage();
        var prompts = new ScreenPrompts(stage, new TipLayout(stage));
        int? answer = null;
        prompts.Choose(
            "Soup?",
            ["Yes", "No", "What soup?"],
            leave: leave,
            chosen: number =>
            {
                answer = number;
                return true;
            });
        new StageDriver(stage).PressKey(Keys.Escape);
        Assert.Equal(answered, answer);
        Assert.Equal(leave is null, stage.Panels.Top is not null);
    }

    [Fact]
    public void However_many_notices_come_at_once_they_can_be_put_away()
    {
        var stage = new Stage();
        var tips = new TipLayout(stage);
        for (var notice = 0; notice < 30; notice++)
            tips.ShowTip("Somebody has mended the bridge. Somebody else has taken it down again, to see how it was done.");

        // One press has to put away all thirty, since IsOpen is checked right after it.
        new StageDriver(stage).Press("Go on");
        Assert.False(tips.IsOpen);
    }

    [Theory]
    [InlineData(9, "Ask for a bowl of soup")]
    [InlineData(7, "Ask, at some length and with many gestures, for whatever is left of yesterday’s soup")]
    public void Those_who_talk_stand_above_the_paper_and_every_answer_on_it(int count, string answer)
    {
        using var game = new HubFixture();
        game.Life.Dialogue.AddLine("unit.odd-ladle", "What will it be?");
        game.Life.Dialogue.AddChoice([.. Enumerable.Repeat(answer, count)]);
        game.Life.Dialogue.Show();
        game.Player.Wait(.5f);

        var answers = game.Player.All<AnswerRow>();
        // The paper is found three parents above an answer row, so a change in the nesting of that
        // layout breaks this line.
        var paper = answers[0].Parent!.Parent!.Parent!;
        var edge = paper.ToStage(Vector2.Zero).Y;
        Assert.Equal(count, answers.Count);
        // The bottom of each row must lie below the top edge of the paper and at least 24 above
        // the bottom of the stage.
        Assert.All(answers, row => Assert.InRange(row.ToStage(row.Bounds.Size).Y, edge, game.Game.Stage.Size.Y - 24));
        // Faces may reach over the edge of the paper by 60 at most.
        Assert.All(game.Player.All<TalkingFace>(), face => Assert.InRange(face.ToStage(face.Bounds.Size).Y, 0, edge + 60));
    }

    /// <summary>One of the Unlit may go to any place that a hall holds.</summary>
    [Fact]
    public void However_many_answers_there_are_the_last_one_can_be_seen()
    {
        var question = new ChoiceLayout("The way", "Which place?", [.. Enumerable.Repeat("Scarecrow Field\n2 hours on foot", 15)], _ => true, sign: "icons/menu.place");
        var player = new StageDriver(question);
        var last = player.All<AnswerRow>()[^1];
        // Fifteen answers of two lines each are more than the test expects to see at once, so it
        // points at the last row and gives the layout a second before measuring.
        player.MoveOver(last);
        player.Wait(1);
        Assert.InRange(last.ToStage(last.Bounds.Size).Y, 0, question.ToStage(question.Bounds.Size).Y);
    }

    /// <summary>Whoever asks one thing after the other finds the next question where the last one was.</summary>
    [Fact]
    public void Answers_stay_where_they_are_however_long_the_words_beside_them()
    {
        using var game = new HubFixture();
        var heights = new List<float>();
        // The same question is asked beside one sentence and then beside twelve.
        foreach (var length in new[] { 1, 12 })
        {
            game.Life.Dialogue.AddLine("unit.odd-ladle", string.Concat(Enumerable.Repeat("Merit is what your hall thinks of you. ", length)));
            var question = game.Life.Dialogue.AddChoice(["And lore?", "Just the soup."]);
            question.Chosen += _ => game.Life.Dialogue.Resume();
            game.Life.Dialogue.Show();
            game.Player.Wait(.5f);
            heights.Add(game.Player.All<AnswerRow>()[0].ToStage(Vector2.Zero).Y);
            // The pick resumes the dialogue through Chosen, so the first question is out of the
            // way before the next round takes the first AnswerRow it finds.
            question.Pick(0);
            game.Player.Wait(.5f);
        }

        Assert.Equal(heights[0], heights[1], tolerance: 1);
    }

    [Fact]
    public void What_cannot_be_had_is_out_of_reach_and_says_why()
    {
        using var game = new HubFixture();
        var picked = new List<int>();
        game.Life.Dialogue.AddLine(null, "Three shelves.");
        // The function returns the reason that blocks an option, or null where it is open: option
        // 0 is blocked, option 1 is free.
        game.Life.Dialogue.AddChoice(["Upper shelf", "Lower shelf"], leave: null, option => option == 0 ? "There used to be a ladder." : null).Chosen += picked.Add;
        game.Life.Dialogue.Show();
        game.Player.Wait(2);

        game.Player.Press("Upper shelf");
        game.Player.Wait(1);
        Assert.True(game.Player.Shows("There used to be a ladder."));
        game.Player.Press("Lower shelf");
        // Exactly one pick, number 1, proves that pressing the blocked shelf chose nothing.
        Assert.Equal([1], picked);
    }

    [Theory]
    [InlineData(7629, false)]
    [InlineData(7630, true)]
    public void Wounds_are_paid_for_with_herbs_that_are_there(int herbs, bool isOpen)
    {
        // Adding the difference brings the stock to exactly the wanted number, whatever it began
        // with; ignoreCap keeps the cap from cutting it short.
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Herbs, herbs - life.Progress.Stocks.Herbs, ignoreCap: true));
        // The lost fight must be set before Tell asks for payment. Its price is 7,630, so 7,629
        // herbs leave the button blocked and 7,630 open it.
        game.Life.Progress.LostFight = new LostFight { Herbs = 7630 };
        new DefeatCost(game.Life).Tell();
        game.Player.Wait(1);
        Assert.Equal(isOpen, ((Pressable)game.Player.Find("Pay 7,630 herbs")).WhyNot is null);
    }

    [Fact]
    public void Whomever_the_narrator_names_can_be_seen()
    {
        using var game = new HubFixture();
        var friend = game.Life.Factions.FirstOfRank(2);
        // The cast ties the name "unit" to the friend, who is named in the second line but not in
        // the first.
        game.Life.Dialogue.AddTalk($"tale: It is late.\ntale: {friend.DisplayName} washes the bowls.", new Cast { { "unit", friend.Id } });
        game.Life.Dialogue.Show();
        game.Player.Wait(1);
        // Checked on the first line too, so that a portrait already standing elsewhere cannot pass
        // for the narrator's.
        Assert.False(IsSeen());

        game.Player.PressKey(Keys.Enter);
        game.Player.Wait(1);
        Assert.True(IsSeen());

        bool IsSeen() => game.Player.All<Picture>().Any(picture => picture.Id == "portraits/" + friend.Portrait);
    }
}
