using Mistvale.Life;
using Mistvale.Screens;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class TaskListTests
{
    [Fact]
    public void The_next_step_of_the_story_comes_first_and_leads_to_its_place()
    {
        using var game = new HubFixture(TakeOnTwo);
        game.Player.Press("Tasks");
        Assert.True(game.Player.Shows("Beat 5 × Mud Kings"));

        game.Player.Press("Show me the way");
        game.Player.Press("Walk there");
        Assert.Equal("site.scarecrow-field", game.Life.Map.Traveller.Target?.Id);
    }

    [Fact]
    public void A_promise_can_be_broken_but_not_the_story()
    {
        using var game = new HubFixture(TakeOnTwo);
        game.Player.Press("Tasks");
        Assert.Throws<InvalidOperationException>(() => game.Player.Press("Let it go"));

        game.Player.Press(EventWords.TitleOf(new GameEvent { Id = "task.hats-in-the-field" }));
        game.Player.Press("Let it go");
        game.Player.Press("Yes");
        Assert.Equal("story.scarecrow-thieves", Assert.Single(game.Life.Events.Active).Id);
    }

    /// <summary>Whoever comes second for his hall goes home with nothing, and may come again.</summary>
    [Theory]
    [InlineData("story.noon-stone", false)]
    [InlineData(EventIds.ThreeInvitations, true)]
    public void Only_where_a_lower_place_pays_a_better_one_pays_more(string contest, bool paysAll)
    {
        using var game = new HubFixture(life => life.Events.AddEvent(life.Events.Build(contest, fileDirectly: true)!));
        game.Show(new TaskListLayout(game.Hub));
        Assert.Equal(paysAll, game.Player.Shows(TaskScreenTexts.PaysByPlace));
    }

    /// <summary>One more small place is no step to the middling ones, and nobody holds more than his rank allows.</summary>
    [Theory]
    [InlineData(1, GoalState.Open, "Scarecrow Field")]
    [InlineData(1, GoalState.Claimed, "Leaning Pines")]
    [InlineData(0, GoalState.Open, null)]
    public void Whoever_looks_at_his_goals_sees_a_place_that_would_count(int rank, GoalState small, string? place)
    {
        using var game = new HubFixture(life =>
        {
            life.Hero.Rank = rank;
            life.Territory.StateOf("site.eel-stairs").Owner = life.Hero.Faction;
            life.Goals.Entries.First(goal => goal.Kind == GoalKind.Places).State = small;
        });
        game.Show(new GoalRewardsLayout(game.Hub));
        game.Player.Press("Places");
        game.Player.Wait(.3f);
        Assert.Equal(place is not null, game.Player.Shows("Easiest to win"));
        Assert.True(place is null || game.Player.Shows($"Easiest to win: {place}"));
    }

    /// <summary>From the middle of a road on one may think again.</summary>
    [Theory]
    [InlineData(.2f)]
    [InlineData(.8f)]
    public void Whoever_is_on_the_road_may_go_elsewhere(float seconds)
    {
        using var game = new HubFixture(TakeOnTwo);
        var walker = game.Life.Map.Traveller;
        game.Player.Press("town.nine-bridges");
        game.Player.Wait(seconds);
        game.Player.Press("Tasks");
        game.Player.Press("Show me the way");
        game.Player.Wait(1);
        Assert.InRange(game.Player.Find("Walk there").ToStage(default).X, 0, game.Game.Stage.Size.X);

        game.Player.Press("Walk there");
        game.Player.Wait(5);
        Assert.Equal(("site.scarecrow-field", false), (walker.Node.Id, walker.IsWalking));
    }

    [Fact]
    public void Whoever_is_inside_a_town_goes_out_first()
    {
        using var game = new HubFixture(TakeOnTwo);
        game.EnterTown();
        game.Player.Wait(2);
        game.Player.Press("Tasks");
        game.Player.Press("Show me the way");
        game.Player.Wait(1);
        Assert.Null(game.Hub.Place);
        game.Player.Press("Walk there");
        Assert.Equal("site.scarecrow-field", game.Life.Map.Traveller.Target?.Id);
    }

    /// <summary>Somebody in town has asked, and heard "Not now."</summary>
    [Theory]
    [InlineData("I’ll do it", 1)]
    [InlineData("Never mind", 0)]
    public void An_errand_that_was_put_off_is_answered_from_the_list(string answer, int promises)
    {
        using var game = new HubFixture();
        game.EnterTown();
        foreach (var token in game.Life.Battle.Visit.Tokens)
            token.OfferedEvent = null;

        game.Life.Events.Build("task.errand-for-herbs", game.Life.Battle.Visit.Tokens[0]);
        game.Life.Dialogue.Clear();

        game.Player.Press("Tasks");
        game.Player.Press("Requests 1");
        game.Player.Press(answer);
        game.Player.Wait(1);
        Assert.Equal(promises, game.Life.Events.Active.Count);
        Assert.True(game.Player.Shows("Requests 0"));
    }

    /// <summary>The kitchen lies above the list, and comes from there.</summary>
    [Fact]
    public void What_is_done_from_the_list_is_no_longer_in_it()
    {
        using var game = new HubFixture(life =>
        {
            life.Events.Build("task.something-hot", fileDirectly: true);
            var jar = life.Catalogues.Items.Find("item.jar-of-pickled-plums")!;
            foreach (var part in Workshop.CostOf(jar))
                life.Give(part);
        });
        game.Player.Press("Tasks");
        game.Player.Press("Show me the way");
        game.Player.Press("Jar of Pickled Plums");
        game.Player.Press("Cook one");
        game.Player.Press("Yes");
        game.Player.Wait(1);
        Assert.False(game.Life.Events.HasEvent("task.something-hot"));
        while (game.Game.Stage.Panels.Top is not TaskListLayout)
            game.Player.PressKey(Keys.Escape);

        game.Player.Wait(.5f);
        Assert.False(game.Player.Shows("Something Hot"));
    }

    /// <summary>The list opens with the tasks, and the number on its button may be about a job.</summary>
    [Fact]
    public void Whoever_has_looked_into_the_list_is_not_called_there_again()
    {
        using var game = new HubFixture(life => life.Progress.Notices[NoticeSlot.Commissions] = true);
        game.Player.Press("Tasks");
        game.Player.Wait(.5f);
        Assert.False(game.Life.Progress.Notices[NoticeSlot.Commissions]);
    }

    private static void TakeOnTwo(Playthrough life)
    {
        foreach (var id in (string[])["story.scarecrow-thieves", "task.hats-in-the-field"])
            life.Events.AddEvent(life.Events.Build(id)!);

        life.Dialogue.Clear();
    }
}
