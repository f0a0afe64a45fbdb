/*
 * Plays a hand that clicks or presses Enter once too often, and checks that the extra press does
 * not fall on whatever has come up in the same place. Each test builds its own game, brings up a
 * screen, presses, and then reads the state of the game or the panels that are open. The helpers
 * at the end set the rhythm: the pointer stays where it was put, and the time between two presses
 * decides whether the second should count. Waits are therefore part of what is tested, and
 * shortening one can change its meaning.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Screens;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

/// <summary>A hand that clicks twice where once would do.</summary>
public sealed class HastyHandTests
{
    /// <summary>Where the button was there are answers now, and one of them pays toll.</summary>
    [Fact]
    public void Whoever_looks_around_twice_on_the_road_has_answered_nothing()
    {
        using var game = new HubFixture();
        game.Hub.TellJourney();
        for (var line = 0; line < 12 && !game.Player.Has(PartyScreenTexts.LookRound); line++)
        {
            // Answers are chosen with D1, for Enter only reads on. Twelve rounds are the limit, so
            // a road without the button ends the loop instead of hanging the test.
            game.Player.PressKey(game.Player.All<AnswerRow>().Count > 0 ? Keys.D1 : Keys.Enter);
            game.Player.Wait(.4f);
        }

        // The answer rows must still stand after the second click. Had it fallen on one of them,
        // they would have been answered away.
        ClickTwice(game, PartyScreenTexts.LookRound);
        Assert.NotEmpty(game.Player.All<AnswerRow>());
    }

    /// <summary>Whoever wants more clicks on, four times a second.</summary>
    [Theory]
    [InlineData(.15f, 2, 1)]
    [InlineData(.25f, 4, 4)]
    public void A_double_click_makes_one_thing_and_reads_one_line(float apart, int clicks, int made)
    {
        const string Sabre = "item.porters-sabre";
        using var game = new HubFixture(life =>
        {
            // Parts for five sabres, though four at most are made: where only one comes out, it
            // was the clicks that were held back and not the stores that ran dry.
            foreach (var part in life.Catalogues.Items.Find(Sabre)!.Recipe)
                life.Give(part.Times(5));

            life.Progress.Stocks.Add(Stock.Silver, 50_000, ignoreCap: true);
        });
        game.Show(new WorkshopLayout(game.Hub, isKitchen: false));
        game.Player.PointAt("Make one");
        // Two presses .15 seconds apart make one sabre, four presses .25 apart make four. What
        // counts as a double click here has to end somewhere between those two gaps.
        Click(game, clicks, apart);
        Assert.Equal(made, game.Life.Hero.Inventory.Find(Sabre)!.Count);

        // The workshop has to go first, or the next clicks would land on it and not on the talk.
        game.Game.Stage.Panels.CloseAll();
        var read = 0;
        // Nine lines are more than four clicks can read, so the talk cannot run out and hide a
        // click too many.
        for (var line = 0; line < 9; line++)
            game.Life.Dialogue.AddLine(null, "And another thing.", () => read++);

        game.Life.Dialogue.Show();
        game.Player.Wait(1);
        Click(game, clicks, apart);
        Assert.Equal(made, read);
    }

    /// <summary>It may have been pressed to read on, however long after.</summary>
    [Fact]
    public void Enter_agrees_to_so_many_once_somebody_has_said_how_many_and_adds_no_more()
    {
        using var game = new HubFixture();
        var agreed = 0;
        game.Show(new QuantityPicker("How many?", 9, number => agreed = number));
        game.Player.Wait(5);
        // After five seconds no guard against double clicks can still be at work. Enter agrees to
        // nothing because no number has been touched yet.
        game.Player.PressKey(Keys.Enter);
        Assert.Equal(0, agreed);

        // The picker begins at 1, so two presses make 3. Enter must confirm that 3, and not press
        // "+" once more and make it 4.
        game.Player.Press("+");
        game.Player.Press("+");
        game.Player.PressKey(Keys.Enter);
        Assert.Equal(3, agreed);
    }

    /// <summary>There is no number to say first.</summary>
    [Fact]
    public void Enter_agrees_to_a_single_thing()
    {
        using var game = new HubFixture();
        var agreed = 0;
        game.Show(new QuantityPicker("This one?", 1, number => agreed = number));
        // With a limit of 1 there is nothing to choose, so Enter counts without a "+" before it.
        game.Player.Wait(5);
        game.Player.PressKey(Keys.Enter);
        Assert.Equal(1, agreed);
    }

    /// <summary>Nobody asks before a whole set is handed in.</summary>
    [Fact]
    public void Whoever_reads_on_by_Enter_hands_in_no_prizes()
    {
        using var game = new HubFixture(life => life.Hero.Inventory.AddById(life.Catalogues.Items, "item.wick-trimmer", 3 * MenuConsumable.ExchangeSet));
        game.Show(new HeroBagLayout(game.Hub));
        game.Player.Press("For home");
        game.Player.Press("Wick Trimmer");
        game.Player.Press(BagTexts.Use);
        // Half a second apart, these Enters are too slow to pass for a double click. Only the
        // press on Use may hand in a set: of three sets two must be left, and an Enter that handed
        // in another would leave one.
        for (var press = 0; press < 4; press++)
        {
            game.Player.Wait(.5f);
            game.Player.PressKey(Keys.Enter);
        }

        Assert.Equal(2 * MenuConsumable.ExchangeSet, game.Life.Hero.Inventory.Find("item.wick-trimmer")!.Count);
    }

    /// <summary>Its buttons stand where the notice had its own.</summary>
    [Fact]
    public void Whoever_puts_a_notice_away_twice_has_not_answered_the_question_below_it()
    {
        using var game = new HubFixture();
        int? answer = null;
        // The assignment is also the lambda's result: it keeps the number and returns true for it.
        // So answer stays null exactly as long as nobody has picked anything.
        game.Life.Prompts.Choose("Whoever crosses the bridge gives away all that he has. Will you?", ["Yes", "No"], number => (answer = number) is not null);
        game.Life.Prompts.Tip("The bridge is mended.");
        game.Player.Wait(5);
        game.Player.PointAt(FrameTexts.Good);
        // The first click closes the notice. The second follows .3 seconds later at the same spot,
        // where the question now has its buttons.
        Click(game, times: 2, apart: .3f);
        Assert.Null(answer);

        game.Life.Prompts.Tip("It has gone again.");
        game.Player.Wait(5);
        // The same with the keyboard and no pause at all: one Enter for the notice, one that must
        // not reach the question.
        game.Player.PressKey(Keys.Enter);
        game.Player.PressKey(Keys.Enter);
        Assert.Null(answer);
    }

    /// <summary>Where the button was that finds somebody, there is one now that begins the bout.</summary>
    [Fact]
    public void A_double_click_finds_somebody_and_begins_no_bout()
    {
        using var game = new HubFixture();
        game.Show(new ProfileDuelLayout(game.Hub));
        ClickTwice(game, ChallengeTexts.DuelFind);
        game.Player.Wait(1);
        // Both halves matter: a guest shows that the first click was heard, and no battle shows
        // that the second was not.
        Assert.Equal((true, false), (game.Life.Duels.Guest is not null, game.Life.IsInBattle));
    }

    [Fact]
    public void A_double_click_makes_one_promise()
    {
        using var game = new HubFixture();
        game.EnterTown();
        // The town's own offers are taken away, so that the two built below are the only ones and
        // the button reads "Requests 2".
        foreach (var token in game.Life.Battle.Visit.Tokens)
            token.OfferedEvent = null;

        game.Life.Events.Build("task.errand-for-herbs", game.Life.Battle.Visit.Tokens[0]);
        game.Life.Events.Build("task.hats-in-the-field", game.Life.Battle.Visit.Tokens[1]);
        game.Life.Dialogue.Clear();
        game.Player.Press("Tasks");
        game.Player.Press("Requests 2");
        ClickTwice(game, "I’ll do it");
        // Two requests were on offer, so a second click that counted could have accepted the other
        // one as well.
        Assert.Single(game.Life.Events.Active);
    }

    /// <summary>The second click would close what the hours have brought before anybody has read it.</summary>
    [Fact]
    public void A_double_click_stops_a_training_and_leaves_its_sum()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Grain, 50_000, ignoreCap: true));
        game.Life.Messages.Broadcast(new OpenTraining(WithLore: false));
        game.Player.Wait(3);
        ClickTwice(game, PastimeTexts.Stop);
        Assert.True(game.Player.Shows(PastimeTexts.Done));
    }

    /// <summary>The hand is somewhere else by then, and means what lies there.</summary>
    [Fact]
    public void Whoever_has_had_enough_is_heard_at_once_elsewhere()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Grain, 50_000, ignoreCap: true));
        game.Player.MoveOver(game.Player.Find("Hero"));
        // Noted before the training opens, so that the hand can go back there later without
        // looking for the button.
        var hero = game.Game.Stage.Pointer.Place;
        game.Life.Messages.Broadcast(new OpenTraining(WithLore: false));
        game.Player.Wait(3);
        game.Player.Press(PastimeTexts.Stop);
        game.Player.Press(PastimeTexts.Done);
        game.Player.Wait(.2f);
        game.Game.Stage.Pointer.MoveTo(hero);
        // This comes only .2 seconds after the last press, sooner than the .3 that other tests
        // here want ignored. It has to count all the same, because the pointer has moved
        // elsewhere.
        Click(game, times: 1, apart: .1f);
        Assert.IsType<HeroDetailLayout>(game.Game.Stage.Panels.Top);
    }

    /// <summary>Only the settings darken it, and want to be closed first.</summary>
    [Fact]
    public void The_strip_beside_a_page_leads_on_and_a_double_click_no_further()
    {
        using var game = new HubFixture();
        game.EnterTown();
        game.Player.Wait(1);
        // Kept as points on the stage before any page is open, so that later clicks go to the same
        // spots whatever lies there by then.
        var (house, settings) = (PlaceOf(game.Player.Find(HubTexts.House)), PlaceOf(game.Player.Find(HubTexts.Settings)));
        // Both the button and the plate lead to the hero, and from either place his page has to
        // take over from that of the house.
        foreach (var hero in (Vector2[])[PlaceOf(game.Player.Find(HubTexts.Hero)), PlaceOf(game.Player.The<HeroPlate>())])
        {
            Assert.IsType<ResourceLayout>(PageAfter(house));
            Assert.IsType<HeroDetailLayout>(PageAfter(hero));
            game.Game.Stage.Panels.CloseAll();
            game.Player.Wait(1);
        }

        // The way leads from the house to the settings but not back: the last press on the house
        // leaves the settings open.
        Assert.IsType<ResourceLayout>(PageAfter(house));
        Assert.IsType<SettingsLayout>(PageAfter(settings));
        Assert.IsType<SettingsLayout>(PageAfter(house));

        static Vector2 PlaceOf(Node button) => button.ToStage(button.Bounds.Centre);

        // Double clicks at a point and returns the one page open afterwards. Assert.Single fails
        // on none as well as on two, so it also catches a page that the second click closed or
        // that was stacked upon another.
        Panel PageAfter(Vector2 pressed)
        {
            game.Game.Stage.Pointer.MoveTo(pressed);
            Click(game, times: 2, apart: .3f);
            game.Player.Wait(1);
            return Assert.Single(game.Game.Stage.Panels.Open);
        }
    }

    /// <summary>Enter would press "Done", and the page would close over what stands there.</summary>
    [Fact]
    public void A_note_to_the_makers_may_end_with_Enter()
    {
        using var game = new HubFixture();
        game.Show(new SettingsLayout(game.Game));
        game.Player.Press(game.Player.The<TextBox>());
        game.Player.Type("More soup.");
        game.Player.PressKey(Keys.Enter);
        // Read from the report itself, so that Enter is known to have handed the note in and not
        // merely closed the page.
        Assert.Contains("More soup.", File.ReadAllText(game.Game.Reports.Path));
    }

    [Fact]
    public void A_double_click_looks_around_once_and_leaves_a_hero_alone()
    {
        using var game = BattleScreenTests.Fight();
        var hero = game.Life.Battle.HeroUnit!;
        BattleScreenTests.HideSomethingHere(game);
        BattleScreenTests.HideSomethingHere(game);
        hero.SkipTurn();
        // Time passes before the first question, so an order still awaited from the skipped turn
        // is less likely to be taken for the next one.
        do
            game.Player.Wait(.1f);
        while (!game.Hub.Place!.Orders.IsAwaited);

        hero.AddActionPoints(300);
        var points = hero.ActionPoints;
        ClickTwice(game, BattleScreenTexts.LookAround);
        // One look costs ActionCost once; a second click that counted would have taken it twice.
        Assert.Equal(points - BattleUnit.ActionCost, hero.ActionPoints);

        // A switch shows a double click plainly: pressed twice in earnest, it would be off again.
        ClickTwice(game, BattleScreenTexts.Auto);
        Assert.True(game.Life.Battle.Auto.IsOn);

        // A weapon tells about itself when it is pressed again; not at once.
        ClickTwice(game, hero.BareHand.Name);
        Assert.Equal((hero.BareHand, null), (game.Hub.Place!.Orders.Item, game.Game.Stage.Panels.Top));
    }

    [Fact]
    public void A_look_at_somebody_leads_back_to_the_talk()
    {
        using var game = new HubFixture();
        game.EnterTown();
        game.Player.Press(game.Player.All<TokenView>().First(view => view.Token.OfferedEvent is null));
        game.ReadUntil(() => game.Player.Has(VisitTexts.Details));
        game.Player.Press(VisitTexts.Details);
        Assert.IsType<UnitDetailLayout>(game.Game.Stage.Panels.Top);
        // Escape may close only the look at him. The talk must still be beneath, or there would be
        // no Leave to press.
        game.Player.PressKey(Keys.Escape);
        game.Player.Press(VisitTexts.Leave);
        Assert.False(game.Hub.IsTalking);
    }

    /// <summary>Whether it has just been put away or has just had its time: Noon Stone lies under its cross.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(1)]
    public void A_press_on_a_slip_that_is_going_sends_nobody_on_his_way(int clicks)
    {
        using var game = new HubFixture();
        game.Life.Tell(new News("Somebody has moved the mountain."));
        game.Player.Wait(1);
        // The cross is found as the last pressable thing in the slip, so anything pressable added
        // behind it would be clicked instead.
        var cross = game.Player.The<NewsSlip>().Walk().OfType<Pressable>().Last();
        var place = cross.ToStage(cross.Bounds.Centre);
        var fromMiddle = place - (game.Game.Stage.Size / 2);
        var stone = game.Life.Map.FindPlace(PlaceIds.NoonStone)!.Point;
        // Moves the map until Noon Stone lies under the cross. If the cross is 300 right of the
        // middle and 200 above it, and the stone is at (1000, 1000), the map looks at (700, 1200),
        // and the stone appears just as far right and above.
        game.Hub.Map.LookAt(new(stone.X - (int)fromMiddle.X, stone.Y - (int)fromMiddle.Y));
        game.Player.Wait(1);
        // For the single click the slip must first have its time, and the press follows as soon as
        // nothing is left untold. With two clicks it is still there: the first puts it away and
        // the second falls on the stone.
        while (clicks == 1 && game.Life.Progress.Untold.Count > 0)
            game.Player.Wait(.1f);

        game.Game.Stage.Pointer.MoveTo(place);
        Click(game, clicks, apart: .15f);
        Assert.False(game.Life.Map.Traveller.IsWalking);

        game.Player.Wait(1);
        // A second later the same press is meant for the map. That somebody walks now also proves
        // that the stone did lie under the pointer before.
        Click(game, times: 1, apart: .15f);
        Assert.True(game.Life.Map.Traveller.IsWalking);
    }

    /// <summary>Somebody has read it, opened a page, and now reaches for the cross.</summary>
    [Fact]
    public void A_slip_that_comes_back_into_sight_stays_for_a_while()
    {
        const string Text = "Somebody has moved the mountain.";
        using var game = new HubFixture();
        game.Life.Tell(new News(Text));
        game.Player.Wait(8);
        Assert.True(game.Player.Shows(Text));

        foreach (var page in (Panel[])[new TaskListLayout(game.Hub), new WorkshopLayout(game.Hub, isKitchen: false)])
        {
            // Each page hides the slip and gives it back. After 8 seconds and then twice 3 it must
            // still be shown, so its time may not simply run on from the beginning.
            game.Show(page);
            page.Close();
            game.Player.Wait(3);
            Assert.True(game.Player.Shows(Text));
        }
    }

    private static void ClickTwice(HubFixture game, string says)
    {
        game.Player.PointAt(says);
        Click(game, times: 2, apart: .15f);
    }

    /// <summary>
    /// Presses at the pointer's place without aiming again. The gap is counted from press to press:
    /// with .15 the button is held for .08 and free for .07. It may not be shorter than Held, or
    /// the second wait would be negative; the last click is followed by its wait too.
    /// </summary>
    private static void Click(HubFixture game, int times, float apart)
    {
        const float Held = .08f;
        for (var click = 0; click < times; click++)
        {
            game.Game.Stage.Pointer.Press();
            game.Player.Wait(Held);
            game.Game.Stage.Pointer.Release();
            game.Player.Wait(apart - Held);
        }
    }
}
