using Mistvale.World;

namespace Mistvale.Tests;

public sealed class TaskOfferTests
{
    [Fact]
    public void An_offer_lies_on_the_table_until_it_is_answered()
    {
        using var game = new HubFixture();
        game.Life.Events.Build("task.errand-for-herbs");
        game.Life.Dialogue.Show();
        game.Player.Wait(.5f);
        Assert.True(game.Player.Shows("It pays"));

        game.Player.Press("I’ll do it.");
        Assert.Equal("task.errand-for-herbs", Assert.Single(game.Life.Events.Active).Id);
        Assert.False(game.Hub.IsTalking);
    }

    [Fact]
    public void Escape_promises_nothing()
    {
        using var game = new HubFixture();
        game.Life.Events.Build("task.errand-for-herbs");
        game.Life.Dialogue.Show();
        game.Player.Wait(.5f);
        game.Player.PressKey(Keys.Escape);
        Assert.False(game.Hub.IsTalking);
        Assert.Empty(game.Life.Events.Active);
    }

    /// <summary>What the lines leave behind happens, and whoever goes on pressing has read neither the task nor the question.</summary>
    [Fact]
    public void Escape_skips_a_talk_up_to_what_one_is_told_to_do_and_up_to_a_question()
    {
        using var game = new HubFixture();
        var talk = game.Life.Dialogue;
        var gifts = 0;
        talk.AddLine(null, "There is a bucket.");
        talk.AddLine(null, "It is yours.", () => gifts++);
        talk.AddLine(null, "Fill it.", highlighted: true);
        talk.AddLine(null, "It leaks.");
        talk.AddLine(null, "Well?");
        var question = talk.AddChoice(["Right away.", "Goodbye."], leave: 1);
        talk.Show();
        game.Player.PressKey(Keys.Escape);
        Press();
        Assert.True(game.Player.Shows("Fill it."));
        Assert.Equal(1, gifts);

        game.Player.PressKey(Keys.Escape);
        Press();
        Assert.True(game.Player.Shows("Well?"));
        Assert.False(question.IsAnswered);

        void Press()
        {
            game.Player.Wait(.5f);
            game.Game.Stage.Keyboard.Press(Keys.Escape);
            game.Player.Wait(.1f);
        }
    }

    /// <summary>He sat down and waited instead, and they have gone home.</summary>
    [Fact]
    public void Nobody_answers_what_is_no_longer_asked()
    {
        using var game = new HubFixture();
        game.Life.Dialogue.AddChoice("Fight", "Wait");
        game.Life.Dialogue.Show();
        game.Player.Wait(.5f);
        Assert.True(game.Hub.IsTalking);

        game.Life.Dialogue.Clear();
        game.Player.Wait(.5f);
        Assert.False(game.Hub.IsTalking);
    }

    [Fact]
    public void A_press_that_was_on_its_way_takes_no_first_line_away()
    {
        using var game = new HubFixture();
        game.Life.Dialogue.AddLine(null, "Mind the bucket.");
        game.Life.Dialogue.Show();
        game.Game.Stage.Keyboard.Press(Keys.Enter);
        Assert.True(game.Hub.IsTalking);

        game.Player.PressKey(Keys.Enter);
        Assert.False(game.Hub.IsTalking);
    }

    [Theory]
    [InlineData(true, "Then we fight, after the soup.")]
    [InlineData(false, "Fight", "Wait")]
    public void Enter_gives_the_only_answer_there_is(bool isAnswered, params string[] answers)
    {
        using var game = new HubFixture();
        var question = game.Life.Dialogue.AddChoice(answers);
        game.Life.Dialogue.Show();
        game.Player.Wait(.5f);
        game.Player.PressKey(Keys.Enter);
        Assert.Equal(isAnswered, question.IsAnswered);
    }

    [Fact]
    public void Nobody_promises_a_sixth_thing_in_passing()
    {
        using var game = new HubFixture();
        var events = game.Life.Events;
        var offer = events.Build("task.errand-for-iron")!;
        game.Life.Dialogue.Clear();
        for (var i = 0; i < 5; i++)
            events.AddEvent(new GameEvent { Id = $"task.{i}" });

        Assert.False(events.AcceptInPassing(offer));
        events.RemoveEvent(events.Active[0]);
        Assert.True(events.AcceptInPassing(offer));
    }
}
