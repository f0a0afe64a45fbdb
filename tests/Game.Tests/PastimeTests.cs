/*
 * Plays scenes on a game that HubFixture sets up, and checks what happens while time passes:
 * training, insight, waiting in a town, walking, and the things that break in on them. The lambda
 * given to the fixture prepares the life. A scene then opens a page by a broadcast or a press,
 * lets the game run with Player.Wait, and reads the life or the stage. Two measures are in play:
 * Player.Wait counts running time, while TicksElapsed counts the calendar, which has to stand
 * still whenever something else wants to be read first.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Screens;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class PastimeTests
{
    [Fact]
    public void Training_goes_on_by_the_second_and_stops_at_once()
    {
        // The grain goes in past the cap, so that the training has enough to live on and ends by
        // the press alone.
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Grain, 50_000, ignoreCap: true));
        var means = game.Life.Progress.Means;
        game.Life.Messages.Broadcast(new OpenTraining(WithLore: false));
        game.Player.Wait(5);
        // What has been trained is read from the stamina that is gone, so this holds only for a
        // life that begins with StartStamina.
        var trained = Means.StartStamina - means.Stamina;
        // A range and not a number, because how many points fall into a wait of 5 depends on how
        // the steps of the clock lie.
        Assert.InRange(trained, 3, 12);

        game.Player.Press("That’s enough");
        game.Player.Wait(3);
        Assert.Equal(trained, Means.StartStamina - means.Stamina);
        // The sum has to fit the points counted above: 5 points must show as 5 times
        // Training.Cost. The sign is a true minus, and a hyphen would not be found.
        Assert.True(game.Player.Shows($"−{trained * Training.Cost:N0}"));

        game.Player.Press("Done");
        Assert.Null(game.Game.Stage.Panels.Top);
    }

    [Fact]
    public void Whoever_closes_the_window_on_the_training_ground_has_trained()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Grain, 50_000, ignoreCap: true));
        game.Life.Events.AddEvent(new GameEvent { Id = "story.first-chores", Count = 1 });
        game.Life.Messages.Broadcast(new OpenTraining(WithLore: false));
        game.Player.Wait(2);
        // Some training is done by now, but the story still wants the deed: it counts only when
        // the training ends.
        Assert.True(game.Life.Events.StoryWants(Deed.Trained));

        game.Game.Window.Close();
        // The life is read back from the slot and not from memory. So closing has to end the
        // training first and write the life afterwards; the other way round, the save would still
        // want the deed.
        Assert.False(new SaveSlot(game.Game.Lives).Load().Life!.Events.StoryWants(Deed.Trained));
    }

    [Fact]
    public void Time_stands_while_something_else_is_to_be_read()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Grain, 50_000, ignoreCap: true));
        game.Life.Messages.Broadcast(new OpenTraining(WithLore: false));
        game.Player.Wait(2);
        game.Life.Prompts.Tip("Somebody has a question about your boots.");
        // Taken after the tip has come up, so the ticks of the training before it don't matter.
        var now = game.Life.Progress.Calendar.TicksElapsed;
        game.Player.Wait(5);
        Assert.Equal(now, game.Life.Progress.Calendar.TicksElapsed);
    }

    /// <summary>Where he walks on, an ambush may shut the page, and the month is gone. A slow machine takes several steps at once.</summary>
    [Fact]
    public void Nobody_walks_on_before_he_has_seen_what_a_new_month_offers()
    {
        // One tick is missing to the full month, so the first one that passes on the road brings
        // the draw.
        using var game = new HubFixture(life => life.Progress.Calendar.TicksElapsed = GameConstants.TicksPerMonth - 1);
        game.Life.Map.Traveller.WalkTo(game.Life.Map.FindPlace(PlaceIds.KiteCliffs)!);
        for (var frame = 0; frame < 20; frame++)
            game.Game.Stage.Advance(.1f);

        Assert.IsType<TalentDrawLayout>(game.Game.Stage.Panels.Top);
        // Exactly the month, and not a tick more: the rest of the twenty steps must not move the
        // calendar once the draw is open.
        Assert.Equal(GameConstants.TicksPerMonth, game.Life.Progress.Calendar.TicksElapsed);
    }

    [Fact]
    public void Whoever_has_paid_for_other_talents_reads_what_he_has_left()
    {
        // Fills up to 100 whatever he had: with 30 in hand, 70 are added.
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Jade, 100 - life.Progress.Stocks.Jade));
        game.Show(new TalentDrawLayout(game.Hub));
        game.Player.Press(TalentScreenTexts.Others);
        game.Player.Press("Yes");
        // Of the 100 jade 40 are left, so the other talents cost 60. The tag has to show the sum
        // after the payment, and Single also demands that there is just one tag.
        Assert.Equal(string.Format(FrameTexts.Held, 40), Assert.Single(game.Player.All<PriceTag>()).Tip?.Text);
    }

    [Fact]
    public void Whoever_is_found_in_the_yard_of_others_is_told_so_once()
    {
        using var game = new HubFixture(life =>
        {
            life.Factions.EnsureFaction(FactionIds.Founded);
            life.Factions.TransferMember(life.Hero, FactionIds.Founded);
            // Stamina and grain are far more than the scene can use up, so the training doesn't
            // end for want of either before he is found.
            life.Progress.Means.Stamina = 100_000;
            life.Progress.Stocks.Add(Stock.Grain, 10_000_000, ignoreCap: true);
            life.Progress.CurrentPlace = FactionIds.RollingDrum;
        });
        BattleData.StartBattle(game.Life, FactionIds.RollingDrum, BattleKind.FactionVisit);
        game.Player.Wait(2);
        game.Life.Messages.Broadcast(new OpenTraining(WithLore: false));
        game.Player.Wait(.5f);
        // Goes on in small waits until the training is no longer on top, since the moment at which
        // he is found is not fixed. Longer waits could run past the notice that is counted below.
        while (game.Game.Stage.Panels.Top is PastimeLayout)
            game.Player.Wait(.05f);

        game.Player.Wait(.3f);
        // Single fails on two notices as well as on none.
        Assert.Single(game.Game.Stage.Notices.Children);
    }

    [Fact]
    public void Slips_that_are_written_on_are_counted_no_longer()
    {
        const int Slips = 1000;

        using var game = new HubFixture(life => life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.ReadingSlip, Slips));
        BattleData.StartBattle(game.Life, FactionIds.RollingDrum, BattleKind.FactionVisit);
        game.Player.Wait(2);
        game.Life.Progress.CurrentPlace = FactionIds.RollingDrum;
        game.Life.Messages.Broadcast(new OpenInsight(1));
        // Looks after every wait of 5 whether there is something to learn, and gives up after 60
        // rounds. The press below then finds no button and the test fails.
        for (var hour = 0; hour < 60 && !game.Player.Shows(HouseTexts.InsightLearn); hour++)
            game.Player.Wait(5);

        var told = string.Format(PastimeTexts.InsightProspect, Slips);
        Assert.True(game.Player.Shows(told));

        game.Player.Press(HouseTexts.InsightLearn);
        game.Player.Wait(1);
        // The page must still be open; otherwise the next check would hold merely because nothing
        // is shown at all.
        Assert.IsType<InsightLayout>(game.Game.Stage.Panels.Top);
        Assert.False(game.Player.Shows(told));
    }

    [Fact]
    public void A_talk_waits_until_the_window_in_front_of_it_is_closed()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Grain, 50_000, ignoreCap: true));
        game.Life.Messages.Broadcast(new OpenTraining(WithLore: false));
        game.Player.Wait(1);
        game.Life.Dialogue.AddLine(null, "Somebody has been looking for you.");
        game.Life.Dialogue.Show();
        game.Player.Wait(2);
        // The talk has had time to begin, and only the training in front holds it back. It has to
        // be kept, not dropped, for the end of the scene to find it.
        Assert.False(game.Hub.IsTalking);

        game.Player.Press("That’s enough");
        game.Player.Press("Done");
        game.Player.Wait(.5f);
        Assert.True(game.Player.Shows("Somebody has been looking for you."));
    }

    [Fact]
    public void In_a_town_one_comes_waits_and_goes_without_a_question()
    {
        using var game = new HubFixture();
        // Read before he enters, so the sum below also proves that coming into the town takes no
        // time: one day of waiting is all that passes.
        var now = game.Life.Progress.Calendar.TicksElapsed;
        game.EnterTown();
        game.Player.Wait(1);
        game.Player.Press("Wait");
        game.Player.Press("Agreed");
        game.Player.Wait(5);
        Assert.Equal(now + GameConstants.TicksPerDay, game.Life.Progress.Calendar.TicksElapsed);

        game.Player.Press("Leave");
        // A town counts as a battle here. There is no wait after the press, so he has to be out at
        // once, with no question between.
        Assert.False(game.Life.IsInBattle);
    }

    [Fact]
    public void Nobody_sits_in_the_sun_while_somebody_marches_on_what_is_his()
    {
        using var game = new HubFixture(life =>
        {
            life.Hero.Rank = 1;
            // The wave comes after one day, in the midst of the month that he means to wait. All
            // sites of size 1 become his, so there is something of his to march on.
            life.Progress.Map.WaveCountdown = GameConstants.TicksPerDay;
            foreach (var site in life.Territory.SitesOfSize(1))
                life.Territory.StateOf(site).Owner = life.Hero.Faction;
        });
        game.EnterTown();
        game.Life.Messages.Broadcast(new OpenWaiting(new Waiting(game.Life, GameConstants.TicksPerMonth, () => { })));
        game.Player.Wait(5);

        // The calendar begins at zero, so it stands at one day where the waiting was broken off,
        // and at TicksPerMonth had he sat through it.
        Assert.Equal(GameConstants.TicksPerDay, game.Life.Progress.Calendar.TicksElapsed);
        Assert.Contains(game.Player.All<NewsSlip>(), slip => slip.News.IsAlarm);
    }

    [Fact]
    public void Nobody_sits_in_the_sun_while_somebody_wants_to_fight_him()
    {
        using var game = new HubFixture(life => (life.Hero.Rank, life.Progress.Lineage.RunCount) = (2, 2));
        game.EnterTown();
        var now = game.Life.Progress.Calendar.TicksElapsed;
        // The visitors are due in 6 ticks, well within the seven days of waiting.
        game.Life.Visitors.Announce(FactionIds.Outcasts, 6);
        game.Life.Messages.Broadcast(new OpenWaiting(new Waiting(game.Life, 7 * GameConstants.TicksPerDay, () => { })));
        game.Player.Wait(3);
        game.Player.Press(VisitorTexts.Fight);
        game.Player.Wait(3);

        Assert.Null(game.Game.Stage.Panels.Top);
        // The waiting ends on the very tick of their coming, and neither the question nor the
        // fight adds another.
        Assert.Equal(now + 6, game.Life.Progress.Calendar.TicksElapsed);
    }

    [Fact]
    public void A_walk_in_one_go_takes_as_long_as_any_other()
    {
        using var game = new HubFixture();
        game.Hub.GoTo("town.wending");
        game.Player.Hold("Walk there");
        // Hops and start are both read before the clock runs on. Each hop takes one tick, so 4
        // hops begun at tick 10 would end at 14.
        var hops = game.Life.Map.Traveller.HopsLeft;
        var start = game.Life.Progress.Calendar.TicksElapsed;
        // With a single hop, a walk in one go would be no different from a common one, and the
        // test would prove nothing.
        Assert.True(hops > 1);

        game.Player.Wait(5);
        Assert.Equal("town.wending", game.Life.Progress.CurrentPlace);
        Assert.Equal(start + hops, game.Life.Progress.Calendar.TicksElapsed);
    }

    /// <summary>He steps on a road just then, and can't think again before its middle.</summary>
    [Fact]
    public void Nobody_is_hurried_to_where_he_no_longer_wants_to_go()
    {
        using var game = new HubFixture();
        // He is already bound for the cliffs when the other goal is set, so a hurried walk would
        // carry him along the old road first.
        game.Life.Map.Traveller.WalkTo(game.Life.Map.FindPlace(PlaceIds.KiteCliffs)!);
        game.Hub.GoTo("town.wending");
        game.Player.Hold("Walk there");
        Assert.Null(game.Game.Stage.Panels.Top);
    }

    [Fact]
    public void A_notice_is_read_before_the_work_that_it_speaks_of()
    {
        using var game = new HubFixture(life =>
        {
            // Build also puts the lines of the work into the dialogue. They are cleared here, so
            // that only those of the second Build are heard below.
            var begun = life.Events.Build("work.hold-the-ladder")!;
            life.Progress.Tasks.Commissions[begun.Id] = begun;
            life.Dialogue.Clear();
        });
        game.Life.Events.Build("work.hold-the-ladder");
        game.Life.Dialogue.Show();
        game.Player.Wait(.3f);
        game.Player.Press("I’ll do it.");
        game.Player.Wait(3);
        Assert.True(game.Player.Shows("You have begun this already"));
        // All three ticks are left although time enough has gone by: the work must not run behind
        // the notice.
        Assert.Equal(3, game.Life.Events.Commissions["work.hold-the-ladder"].TicksLeft);

        game.Player.Press("Go on");
        game.Player.Wait(3);
        Assert.True(game.Player.Shows("Your left hand holds the ladder"));
    }
}
