/*
 * Plays the hub through HubFixture, without a window, to check when news, lessons and notices
 * show, how long they stay and where pressing them leads. What has to be so from the start is set
 * in the callback that the fixture runs before the hub is entered; the rest is done through
 * Player, which finds things by the words or names on the stage. Time passes through Wait, so the
 * seconds in a test are part of what it checks. Each test makes its own fixture, and no state goes
 * from one to the next.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Screens;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class NewsTests
{
    /// <summary>
    /// The tests that enter this place rely on a fight beginning there.
    /// </summary>
    private const string ScarecrowField = "site.scarecrow-field";
    /// <summary>
    /// The slips and notices are found by these words, so nothing else on the stage may say them.
    /// </summary>
    private const string Text = "Somebody has moved the mountain.";

    [Fact]
    public void Where_the_story_goes_on_is_not_hidden_under_the_stocks()
    {
        // The event is built before the hub is entered, so the map opens with the story already
        // leading home.
        using var game = new HubFixture(life => life.Events.Build(EventIds.WayHome, fileDirectly: true), FactionIds.QuietLedger);
        var home = game.Life.Map.FindPlace(FactionIds.QuietLedger)!.Row.Id;
        var mark = game.Player.All<PlaceMark>().Single(place => place.Name == home);
        // The default point is the mark's own origin, so this is where the mark stands on the
        // stage. Both 60 and 200 still pass.
        Assert.InRange(mark.ToStage(default).Y, 60, 200);
    }

    /// <summary>Nine Bridges lies behind the button, and behind the paper around it.</summary>
    [Fact]
    public void What_a_bar_covers_is_neither_told_of_nor_walked_to()
    {
        using var game = new HubFixture(life => life.Progress.CurrentPlace = PlaceIds.NoonStone);
        var button = game.Player.Find(HubTexts.House);
        // The note is what one would read if the pointer reached the place through the button.
        game.Player.PointAt(button);
        Assert.False(game.Player.Shows(game.Life.Map.FindPlace(PlaceIds.NineBridges)!.Row.Note));

        // Ten to the right and two above the button's own origin: off the button, but still on the
        // paper around it. The menu has to catch the pointer there, or a press would go through to
        // the map.
        game.Game.Stage.Pointer.MoveTo(button.ToStage(new(10, -2)));
        Assert.IsType<HubMenu>(game.Game.Stage.Pointer.Under);
    }

    /// <summary>
    /// One piece of news is followed from its telling in a fight to its page. It stays hidden while
    /// the fight lasts, shows on the map afterwards, and its badge decides which page a press
    /// opens.
    /// </summary>
    [Fact]
    public void News_wait_for_the_end_of_a_fight_and_their_badge_until_somebody_looks()
    {
        using var game = new HubFixture(life => life.Progress.CurrentPlace = ScarecrowField);
        var (player, life) = (game.Player, game.Life);
        player.Press(MapTexts.Enter);
        player.Press(PlaceTexts.Enter);
        player.Wait(2);
        // Without this check the test could pass in a peaceful place, where nothing has to wait.
        Assert.True(game.Hub.Place is { IsPeaceful: false });

        life.Tell(new News(Text) { Badge = NoticeSlot.StoryTasks });
        player.Wait(2);
        Assert.False(player.Shows(Text));

        // A new level is the hero's own, and waits for nobody.
        life.GrantExperience(Unit.ExpForLevel(life.Hero.Level));
        player.Wait(.2f);
        // The level is read again after the experience was granted, so the words name the new
        // level and not the old one.
        Assert.True(player.Shows(string.Format(PersonTexts.Level, life.Hero.Level)));
        player.The<LevelSign>();

        // A fight is left with two presses, where a town needs only the first.
        player.Press(BattleScreenTexts.Leave);
        player.Press(BattleTexts.Leave);
        player.Wait(1);
        // The badge was StoryTasks, so the slip has to open the list of tasks.
        player.Press(Text);
        player.Wait(.3f);
        Assert.IsType<TaskListLayout>(game.Game.Stage.Panels.Top);
    }

    [Theory]
    [InlineData(GoalKind.Places)]
    [InlineData(GoalKind.FreeForAll)]
    public void The_news_of_a_goal_leads_to_that_goal_whatever_else_waits(GoalKind kind)
    {
        // Both goals are reported in both cases, so that a slip for the other one is there as well
        // and could lead astray.
        using var game = new HubFixture(life =>
        {
            life.Goals.Report(GoalKind.Places, 1);
            life.Goals.Report(GoalKind.FreeForAll, 1);
        });
        var goal = game.Life.Goals.TitleOf(game.Life.Goals.Entries.First(goal => goal.Kind == kind));
        game.Player.Wait(2);
        // Single fails if no slip names the goal, and also if two do.
        game.Player.Press(game.Player.All<NewsSlip>().Single(slip => slip.News.Text.Contains(goal, StringComparison.Ordinal)));
        game.Player.Wait(.5f);
        Assert.True(game.Player.Has(goal));
    }

    [Fact]
    public void Nobody_is_told_to_read_a_book_that_asks_for_more()
    {
        using var game = new HubFixture();
        var life = game.Life;
        var lesson = Lesson.All.Single(lesson => lesson.Id == nameof(LessonTexts.Book));
        // The level asked for lies above the hero's, so he cannot read this book yet. Learning
        // skills are passed over.
        var skill = life.Catalogues.Skills.Rows.First(row => row.IsListed && row.Category != SkillCategory.Learning && row.RequiredLevel > life.Hero.Level);

        life.Receive(SkillBook.BookOf(skill.TextId));
        // The book is already in his bag here; having it is not enough.
        Assert.False(lesson.Matters(game.Hub));

        // He is raised to exactly the level that the book asks for, which checks that the limit
        // itself counts as enough.
        life.Hero.LevelUpTo(skill.RequiredLevel);
        Assert.True(lesson.Matters(game.Hub));
    }

    [Fact]
    public void A_founder_alone_at_his_fire_is_told_of_no_people()
    {
        using var game = new HubFixture();
        var lesson = Lesson.All.Single(lesson => lesson.Id == nameof(LessonTexts.Companions));
        // At this rank, in the hall that the fixture chose for him, the lesson does matter. That
        // shows that the change of hall below is what silences it.
        game.Life.Hero.Rank = 2;
        Assert.True(lesson.Matters(game.Hub));

        // The hall has to exist before anybody can be moved into it.
        game.Life.Factions.EnsureFaction(FactionIds.Founded);
        game.Life.Factions.TransferMember(game.Life.Hero, FactionIds.Founded);
        Assert.False(lesson.Matters(game.Hub));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(5, true)]
    public void Nobody_is_told_to_look_around_where_nothing_lies(int things, bool isTold)
    {
        using var game = new HubFixture(life =>
        {
            // With no defenders and no encounters left, going in starts no fight, so the treasures
            // alone decide between the two cases: none, and the lesson has no point; five, and it
            // has.
            var place = life.Territory.StateOf(PlaceIds.BentOrchard);
            (life.Progress.CurrentPlace, place.Defenders, place.EncountersLeft, place.Treasures) = (place.Id, 0, 0, things);
        });
        game.Player.Press(MapTexts.Enter);
        game.Player.Press(PlaceTexts.Enter);
        game.Player.Wait(3);

        Assert.True(game.Hub.Place is { IsPeaceful: true });
        Assert.Equal(isTold, Lesson.All.Single(lesson => lesson.Id == nameof(LessonTexts.Search)).Matters(game.Hub));
    }

    /// <summary>
    /// Time counts towards a lesson only while it can be read. Thirty seconds under a page and
    /// thirty on the journey add nothing; thirty on the open map are enough.
    /// </summary>
    [Fact]
    public void A_lesson_counts_as_heard_once_there_was_time_to_read_it()
    {
        using var game = new HubFixture();
        var heard = game.Life.Progress.Milestones.LessonsHeard;
        // The fixture marks all lessons as heard. Taking this one out makes it the only one left
        // to tell, and the set is the life's own, so the checks below see what the game adds to
        // it.
        heard.Remove(nameof(LessonTexts.Map));
        game.Player.Wait(2);
        Assert.True(game.Player.Shows(LessonTexts.Map));

        var page = new TaskListLayout(game.Hub);
        game.Show(page);
        game.Player.Wait(30);
        Assert.DoesNotContain(nameof(LessonTexts.Map), heard);

        page.Close();
        // The page is closed first, so that now only the journey stands before the map.
        game.Hub.TellJourney();
        game.Player.Wait(30);
        Assert.DoesNotContain(nameof(LessonTexts.Map), heard);

        game.Hub.EndJourney();
        game.Player.Wait(30);
        Assert.Contains(nameof(LessonTexts.Map), heard);
    }

    [Fact]
    public void A_lost_place_is_marked_on_the_map_until_somebody_points_at_it()
    {
        using var game = new HubFixture();
        // The state is fetched once and read again later; the telling and the pointing both have
        // to change this same object.
        var state = game.Life.Territory.StateOf(ScarecrowField);
        game.Life.Tell(new News(Text) { Place = ScarecrowField });
        game.Player.Wait(1);
        Assert.True(game.Player.Shows(Text) && state.HasNews);

        // Marks on the map go by the id of their place, so the id is enough to point at one.
        game.Player.PointAt(ScarecrowField);
        game.Player.Wait(.2f);
        Assert.False(state.HasNews);
    }

    /// <summary>Whoever closes the game in the middle of a line finds it there again.</summary>
    [Fact]
    public void News_stay_in_the_save_until_there_was_time_to_read_them()
    {
        using var game = new HubFixture();
        game.Life.Tell(new News(Text));
        game.Player.Wait(3);
        Assert.True(game.Player.Shows(Text));
        // Shown, but not yet read: after three seconds the line must still be in the save.
        Assert.Single(game.Life.Progress.Untold);

        // That makes twelve seconds in all. The slip and the saved line have to be gone together,
        // so the time to read it lies somewhere between three and twelve.
        game.Player.Wait(9);
        Assert.False(game.Player.Shows(Text));
        Assert.Empty(game.Life.Progress.Untold);
    }

    /// <summary>He may be far away, and busy. Whatever else there is to tell comes and goes beside it.</summary>
    [Fact]
    public void Who_marches_on_ones_own_field_is_told_of_until_one_is_on_the_map()
    {
        const string Alarm = "They have a ladder with them.";
        using var game = new HubFixture();
        game.EnterTown();
        game.Life.Tell(new News(Text));
        game.Life.Tell(new News(Alarm) { Place = ScarecrowField, IsAlarm = true });
        // A minute in town is far longer than plain news stays. The alarm must outlast it, while
        // the other line is gone and leaves nothing waiting in the tray.
        game.Player.Wait(60);
        Assert.True(game.Player.Shows(Alarm) && !game.Player.Shows(Text) && !game.Hub.Frame.Tray.HasNews);

        game.Player.Press(BattleScreenTexts.Leave);
        // The minute in town does not count for the alarm. After ten seconds on the map it still
        // shows, and after ten more it is gone.
        game.Player.Wait(10);
        Assert.True(game.Hub.Place is null && game.Player.Shows(Alarm));

        game.Player.Wait(10);
        Assert.False(game.Player.Shows(Alarm));
    }

    /// <summary>Before anything is lost, once, and only while it is so; the builders are one press away.</summary>
    [Fact]
    public void What_the_stores_will_turn_away_is_told_in_time_and_leads_to_the_builders()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Restore(Stock.Lore, 9000, 1));
        var stocks = game.Life.Progress.Stocks;
        game.Player.Wait(1);
        Assert.Empty(game.Player.All<NewsSlip>());

        // Fills the grain up to 20 below its cap. If the income were 50, 20 would find room and
        // the slip would have to say 30 grain.
        stocks.Add(Stock.Grain, stocks.Cap(Stock.Grain) - stocks.Grain - 20);
        game.Player.Wait(1);
        var told = string.Format(HouseTexts.StoresFull, $"{game.Life.Events.Income(Stock.Grain) - 20} grain");
        Assert.True(game.Player.Shows(told) && game.Life.Progress.Notices[NoticeSlot.Stores]);

        // With room for the income again, the slip and its notice go by themselves, without a
        // press.
        stocks.Add(Stock.Grain, -1000);
        game.Player.Wait(1);
        Assert.False(game.Player.Shows(told) || game.Life.Progress.Notices[NoticeSlot.Stores]);

        // This puts back just what was taken, so there is room for 20 again and the slip bears the
        // same words as before.
        stocks.Add(Stock.Grain, 1000);
        game.Player.Wait(1);
        game.Player.Press(told);
        game.Player.Wait(.3f);
        game.Player.Press(game.Player.All<Button>().First(button => button.Name == "build Grain"));
        game.Player.Press("Yes");
        Assert.Equal(1, stocks.StoreLevel(Stock.Grain));

        game.Game.Stage.Panels.CloseAll();
        // With the store built, the same thousand brings no warning.
        stocks.Add(Stock.Grain, 1000);
        game.Player.Wait(1);
        Assert.Empty(game.Player.All<NewsSlip>());
    }

    /// <summary>Nobody reads nine lines while he is struck at.</summary>
    [Fact]
    public void A_report_that_lies_about_when_a_fight_begins_waits_for_the_map_and_is_not_told_anew()
    {
        using var game = new HubFixture(life => life.Progress.CurrentPlace = ScarecrowField);
        var player = game.Player;
        game.Life.Tell(new News(Text));
        // After five seconds a fresh slip still shows. The end of the test builds on that.
        player.Wait(5);
        Assert.True(player.Shows(Text));

        player.Press(MapTexts.Enter);
        player.Press(PlaceTexts.Enter);
        player.Wait(2);
        Assert.True(game.Hub.Place is { IsPeaceful: false } && !player.Shows(Text));

        player.Press(BattleScreenTexts.Leave);
        player.Press(BattleTexts.Leave);
        player.Wait(1);
        Assert.True(player.Shows(Text));

        // Since the fight only 1 + 4 = 5 seconds have passed, and a slip told anew would still be
        // there. It is gone because the five seconds before the fight count too.
        player.Wait(4);
        Assert.False(player.Shows(Text));
    }

    [Fact]
    public void What_was_lost_on_the_way_to_a_shut_gate_may_be_fetched()
    {
        using var game = new HubFixture(life =>
        {
            life.Progress.CurrentPlace = PlaceIds.BentOrchard;
            // What was lost on a road is kept under the ids of its two ends, joined by a plus
            // sign. The hero stands at one of them.
            life.Progress.Map.Treasures = ["site.bent-orchard+site.giants-doorstep"];
        });
        game.Player.Press(game.Player.The<LostBox>());
        game.Player.Wait(1);
        game.Player.Press(MapTexts.Go);
        game.Player.Wait(1);
        Assert.Empty(game.Life.Progress.Map.Treasures);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Nobody_is_sent_to_a_contest_that_turns_him_away(int rank, bool isSent)
    {
        using var game = new HubFixture(life => life.Hero.Rank = rank);
        game.Hub.GoTo(PlaceIds.MagpieWood);
        // The button is there in both cases. WhyNot holds the reason against going, and null means
        // that he may.
        Assert.Equal(isSent, ((Button)game.Player.Find(MapTexts.Go)).WhyNot is null);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void A_door_that_asks_for_more_than_he_has_is_not_offered(int conducts, bool isOpen)
    {
        using var game = new HubFixture(life =>
        {
            life.Progress.CurrentPlace = PlaceIds.BountyBarn;
            // At the highest level his level cannot be what shuts the door, so only the number of
            // conducts is tested: four are too few, five are enough.
            life.Hero.LevelUpTo(GameConstants.MaxLevel);
            life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.SafeConduct, conducts);
        });
        game.Player.Press(MapTexts.Enter);
        Assert.Equal(isOpen, ((Button)game.Player.Find(PlaceTexts.Enter)).IsEnabled);
    }

    /// <summary>What lies about at the other end of the valley is not what the first key should find.</summary>
    [Fact]
    public void Two_keys_lead_in_where_the_hero_stands()
    {
        // The hero stands in Duckford, where the fixture put him, and the treasure lies on another
        // road.
        using var game = new HubFixture(life => life.Progress.Map.Treasures = ["site.bent-orchard+site.giants-doorstep"]);
        game.Player.PressKey(Keys.Tab);
        game.Player.PressKey(Keys.Enter);
        game.Player.Wait(1);
        // A place is open only once he went in. Had Tab found the treasure first, this would still
        // be null.
        Assert.NotNull(game.Hub.Place);
    }

    [Fact]
    public void Notices_cover_neither_each_other_nor_a_question()
    {
        using var game = new HubFixture();
        var player = game.Player;
        // At the last look the three are 3.9, 1.9 and .4 seconds old, and two of them are left on
        // the stage.
        game.Hub.ShowNotice(Text);
        player.Wait(2);
        game.Hub.ShowNotice(Text);
        player.Wait(1.5f);
        game.Hub.ShowNotice(Text);
        // The text is repeated to make the question tall, so that it reaches up towards the
        // notices.
        game.Life.Prompts.Choose(string.Concat(Enumerable.Repeat(Text, 12)), ["Yes", "No"], _ => true);
        player.Wait(.4f);

        var notices = player.All<RisingNotice>();
        Assert.Equal(2, notices.Count);
        Assert.False(notices[0].Area.Touches(notices[1].Area));
        // The top edge of the question. No notice may end below it, nor above the top of the
        // stage.
        var question = player.The<ChoiceLayout>().ToStage(System.Numerics.Vector2.Zero).Y;
        Assert.All(notices, notice => Assert.InRange(notice.Area.Bottom, 0, question));
    }

    [Fact]
    public void Where_there_is_no_room_for_a_notice_it_waits()
    {
        using var game = new HubFixture();
        var player = game.Player;
        // All five are asked for at once, under a question taller still, so they cannot all have
        // room together.
        for (var count = 0; count < 5; count++)
            game.Hub.ShowNotice(Text);
        game.Life.Prompts.Choose(string.Concat(Enumerable.Repeat(Text, 16)), ["Yes", "No"], _ => true);

        var read = new HashSet<RisingNotice>();
        // 200 looks, a tenth of a second apart, make twenty seconds, in which all five must have
        // had their turn.
        for (var look = 0; look < 200; look++)
        {
            player.Wait(.1f);
            // A notice that waits may be on the stage already with no opacity. It covers nothing,
            // so it is left out here.
            var seen = player.All<RisingNotice>().Where(notice => notice.Opacity > 0).ToList();
            // Only full opacity counts as read; a notice that merely began to appear does not.
            read.UnionWith(seen.Where(notice => notice.Opacity == 1));
            Assert.DoesNotContain(seen, notice => seen.Exists(other => other != notice && other.Area.Touches(notice.Area)));
        }

        Assert.Equal((5, 0), (read.Count, player.All<RisingNotice>().Count));
    }

    /// <summary>The moment takes its own notice away, and nothing that one still has to read.</summary>
    [Fact]
    public void What_is_told_while_one_sits_still_is_read_afterwards()
    {
        using var game = new HubFixture();
        game.Life.RewardOffers.Ask(() => { });
        game.Hub.Tips.ShowTip(Text);
        game.Player.Wait(4);
        Assert.True(game.Player.Shows(Text));
    }
}
