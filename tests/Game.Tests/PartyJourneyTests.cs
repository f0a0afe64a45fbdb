/*
 * Plays the journey of the party through HubFixture: its shops, fights, prizes and long trips, and
 * the way there and back. The party has its own purse, bag, provisions and coins, and several
 * tests look at the valley's as well, to see that neither side pays for the other. A test gets to
 * the road by the buttons of the hub, by TellJourney, or by setting IsBeingTold before the hub is
 * entered, as a save from the road would. Strength, money and goods are given by hand where
 * earning them is not what is tested.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Screens;
using Mistvale.Texts;

namespace Mistvale.Tests;

public sealed class PartyJourneyTests
{
    /// <summary>
    /// The price is part of the words, so the button is found only while the entrance costs ten.
    /// </summary>
    private const string Entrance = "Begin with the first stage (10 coins)";
    private const string FirstFight = "Fight stage 1";

    /// <summary>The halls of the road send out people who stand above everybody at home.</summary>
    [Fact]
    public void Nobody_stands_higher_than_the_last_step()
    {
        using var game = new HubFixture();
        game.Show(new UnitDetailLayout(game.Hub, game.Life.Units.CreateChallenger("unit.andrin")));
        // A label without a tip gives null, which is not true, and so is passed over.
        Assert.Contains(game.Player.All<Label>(), label => label.Tip?.Text.StartsWith("Step 6 of 6", StringComparison.Ordinal) == true);
    }

    [Fact]
    public void From_the_valley_one_walks_to_a_shop_to_a_fight_and_home_again()
    {
        // Ten coins are just what the first stage costs.
        using var game = new HubFixture(life => life.Progress.Party.Coins = 10);
        var player = game.Player;
        // Kept to show that the shop on the road leaves the valley's silver alone.
        var silver = game.Life.Progress.Stocks.Silver;
        player.Press(HubTexts.More);
        player.Press(HubTexts.Journey);
        var party = game.Life.Party;
        Assert.Equal(3, party.Team.Members.Count);
        // The valley's calendar as the journey begins. It must read the same after the shop, the
        // walk and the fight.
        var hour = game.Life.Progress.Calendar.TicksElapsed;

        // A shop beside the first stop takes coppers, and nothing else.
        party.Team.AddMoney(1000);
        player.Press("General store");
        player.Wait(.3f);
        player.Press("Onion Broth");
        player.Press(ShopTexts.Buy);
        player.Press(FrameTexts.Confirm);

        // What came of it is said in passing, as in any town: he may want more.
        Assert.IsType<PeddlerStallLayout>(game.Game.Stage.Panels.Top);
        // The party starts with 200 and was given 1000, so anything below 1200 means that the
        // broth was paid for.
        Assert.True(party.Team.Money < 1200);
        Assert.Equal(silver, game.Life.Progress.Stocks.Silver);
        Assert.NotNull(party.Team.Inventory.Find("item.onion-broth"));
        game.Game.Stage.Panels.CloseAll();

        // The Noon Stone is four stops away, and always has somebody to fight.
        player.Press("Noon Stone");
        player.Press("Yes");
        // It sets out with 30 provisions and uses one for each stop on the way: 30 - 4 = 26.
        Assert.Equal((30 - 4, "Noon Stone"), (party.Team.Provisions, party.Stop.Name));
        ReadUntil(game, () => player.Shows(Entrance));
        player.Press(Entrance);
        ReadUntil(game, () => player.Shows(FirstFight));
        player.Press(FirstFight);
        ReadUntil(game, () => game.Game.Stage.Panels.Top is BattleSelectLayout);
        // Strong enough that the fight, which is left to run by itself further down, ends in a
        // win.
        foreach (var friend in party.Team.Members)
            friend.SetCoreStats(new CoreStats(50000, 9000, 9000, 9000, 9000));

        // Whoever rests and comes back stands behind the others, and the first of the list leads.
        party.ToggleFielded(party.Team.Leader!);
        party.ToggleFielded(party.Team.Leader!);
        var first = party.Friends.First();
        Assert.False(first.IsHero);
        player.Press(PartyScreenTexts.ToTheField);
        player.Wait(1);
        Assert.Equal(first.Id, game.Life.Battle.HeroUnit!.Unit.Id);
        // The journey is still there during a fight, but hidden behind it.
        Assert.False(game.Hub.Journey!.Visible);
        party.Team.Inventory.AddById(game.Life.Catalogues.Items, "item.masons-maul");

        // What he takes from the party's bag is in his hand in its next fight, and not in the hero's at home.
        game.Hub.Place!.Orders.Take(party.Team.Inventory.Find("item.masons-maul")!);
        Assert.Equal(("item.masons-maul", null), (game.Life.Progress.Party.WeaponInHand, game.Life.Progress.Means.WeaponInHand));

        // Road coins gather while somebody thinks about his next blow, too.
        var coins = party.Progress.Coins;
        // One coin comes every ten seconds, so ten seconds without a blow must bring exactly one.
        player.Wait(10);
        Assert.False(game.Hub.Journey.Visible);
        Assert.Equal(coins + 1, party.Progress.Coins);
        player.Press(BattleScreenTexts.Auto);
        // Stops as soon as the fight has closed its place, or after 200 seconds; the checks below
        // then tell whether it was won.
        for (var i = 0; i < 200 && game.Hub.Place is not null; i++)
            player.Wait(1);

        Assert.Equal(1, party.Team.Merit);
        Assert.True(game.Hub.Journey.Visible);

        player.Wait(.5f);
        game.Game.Stage.Panels.CloseAll();
        player.Press(PartyScreenTexts.Back);
        player.Wait(.5f);
        Assert.True(game.Hub.Map.IsShown);
        // No hour has passed in the valley, and its clock is free to run again.
        Assert.Equal((hour, false), (game.Life.Progress.Calendar.TicksElapsed, game.Life.IsClockHeld));
    }

    /// <summary>
    /// The first Escape drops the lines of the talk and stops at what is not a line, with the
    /// journey still open. Only the second one leaves it.
    /// </summary>
    [Fact]
    public void Escape_skips_a_talk_before_it_leads_home()
    {
        using var game = new HubFixture();
        game.Player.Press(HubTexts.More);
        game.Player.Press(HubTexts.Journey);
        game.Player.Wait(.5f);
        Assert.IsType<DialogueLine>(game.Life.Party.Dialogue.First);
        game.Player.PressKey(Keys.Escape);
        Assert.True(game.Hub.Journey is not null && game.Life.Party.Dialogue.First is not DialogueLine);

        game.Player.Wait(.5f);
        game.Player.PressKey(Keys.Escape);
        Assert.Null(game.Hub.Journey);
    }

    [Fact]
    public void Dear_soup_tells_its_whole_price()
    {
        using var game = new HubFixture();
        game.Player.Press(HubTexts.More);
        game.Player.Press(HubTexts.Journey);
        var team = game.Life.Party.Team;
        team.AddProvisions(500);
        // A leader of 4000 who has lost 3000 makes the soup dear, and its price long to write.
        team.Leader!.SetCoreStats(new CoreStats(4000, 50, 50, 50, 50));
        team.Leader.Wound(3000);
        game.Show(new BattleSelectLayout(game.Hub));
        // Looks at all the parts within each button, since the label may lie deeper inside.
        Assert.DoesNotContain(game.Player.All<Button>(), button => button.Walk().Any(part => part is Label { IsCut: true }));
    }

    [Fact]
    public void Whoever_comes_back_to_a_journey_without_its_road_is_not_kept_waiting_for_ever()
    {
        // The picture of the road is there as a file but never arrives, as there is no window to
        // draw it. After five seconds the game still waits; after eleven it has to open the
        // journey without the picture and take the view from afar away.
        using var game = new HubFixture(life => life.Progress.Party.IsBeingTold = true, picture: RingRoadLayout.Land);
        game.Player.Wait(5);
        Assert.Null(game.Hub.Journey);

        game.Player.Wait(6);
        Assert.Equal((true, 0), (game.Hub.Journey!.Visible, game.Player.All<ViewFromAfar>().Count));
    }

    [Fact]
    public void Nobody_is_called_out_of_a_town_to_hear_of_the_journey()
    {
        // The same picture that never comes, so the journey is still waiting when the hero goes
        // into the town.
        using var game = new HubFixture(picture: RingRoadLayout.Land);
        game.Player.Press(HubTexts.More);
        game.Player.Press(HubTexts.Journey);
        game.EnterTown();
        // Eleven seconds are enough for the journey to open without its picture, as the test above
        // shows. In a town it must not, and the valley's time must not be left standing either.
        game.Player.Wait(11);
        Assert.Equal((false, false), (game.Hub.Journey is not null, game.Life.IsTimeStopped));
    }

    [Fact]
    public void Prizes_are_handed_over_with_the_last_pick_and_a_new_telling_forgets_them()
    {
        using var game = new HubFixture(life => life.Progress.Party.Coins = 10);
        var player = game.Player;
        game.Hub.TellJourney();
        player.Wait(.3f);
        var party = game.Life.Party;
        // Moves the party away from its first stop, so that the new telling has a place to forget
        // as well.
        party.TravelTo(party.FindStop("place.noon-stone")!);
        // Two picks out of three prizes.
        game.Show(new AwardLayout(game.Hub, new AwardChoice(party, "Two", 2, [new("purse.coppers", 70), new("purse.lessons", 5), new("item.nails", 3)])));
        player.Press("Coppers");
        // Still the 200 of the start: the first pick is only noted. With the second both are paid
        // at once, 200 + 70 coppers and three nails, and the lessons that nobody picked stay at 0.
        Assert.Equal(200, party.Team.Money);
        player.Press("Nails");
        Assert.Equal((270, 0, 3), (party.Team.Money, party.Team.TrainingPoints, party.Team.Inventory.Find("item.nails")!.Count));
        player.Wait(.3f);

        game.Show(new JourneySettingsLayout(game.Hub));
        player.Press(PartyScreenTexts.TellAnew);
        player.Press("Yes");
        player.Press("Yes");
        player.Wait(.5f);
        // Everything is as at the start: the prize, the ten coins and the walk are gone, and three
        // people are in the party.
        Assert.Equal((200, 0, 3), (party.Team.Money, party.Progress.Coins, party.Team.Members.Count));
        Assert.True(player.Shows("Duckford"));
        Assert.True(player.Shows(JourneyTexts.FirstEvening));
    }

    /// <summary>Most of the row is what the trip brings.</summary>
    [Fact]
    public void A_long_trip_is_chosen_wherever_its_row_is_pressed()
    {
        using var game = new HubFixture();
        game.Show(new TimedTravelLayout(game.Hub));
        game.Player.Press("12 hours");
        // Single also makes sure that no second row stays chosen.
        Assert.Equal("12 hours", game.Player.All<ListRow>().Single(row => row.IsChosen).Says);
    }

    /// <summary>A long trip takes until tomorrow, and by then one may have forgotten it.</summary>
    [Fact]
    public void In_the_valley_one_hears_that_the_party_is_back()
    {
        using var game = new HubFixture();
        game.Life.Party.Trip.Start(0);
        Assert.Equal(0, NewsFromTheInn());

        // Set to the very second at which the trip ends, which already counts as back.
        game.Life.Clock.Set(game.Life.Progress.Party.TripEnd);
        Assert.Equal(1, NewsFromTheInn());
        Assert.True(game.Life.Party.Trip.Collect());
        Assert.Equal(0, NewsFromTheInn());

        // The corners are made anew at each call, so the number is the one of this moment. The
        // party's corner is the last in the list.
        int NewsFromTheInn() => HubCorner.All(game.Hub)[^1].News;
    }

    [Fact]
    public void Of_what_a_merchant_has_twice_the_cheaper_one_is_sold_first()
    {
        using var game = new HubFixture();
        game.Hub.TellJourney();
        game.Player.Wait(.3f);
        var party = game.Life.Party;
        party.Team.AddMoney(100_000);
        RoadStall stall;
        RoadWare[] same;
        // Draws new stalls until one has the same thing twice at different prices. The largest
        // group is taken, cheapest first; the length is checked before the second price, which a
        // group of one does not have.
        do
        {
            stall = RoadStall.OfMerchant(party);
            same = [.. stall.Wares.GroupBy(ware => ware.Item.Id).MaxBy(wares => wares.Count())!.OrderBy(ware => ware.Price)];
        }
        while (same.Length == 1 || same[0].Price == same[1].Price);

        game.Show(new PeddlerStallLayout(game.Hub, stall, "unit.weaver-knot"));
        game.Player.Press(ThingTile.NameOf(same[0].Item));
        game.Player.Press(ShopTexts.Buy);

        // The cheapest is gone and the rest is untouched: of 40 and 55, the 55 is left.
        Assert.Equal(same[1..], stall.Wares.Where(ware => ware.Item.Id == same[0].Item.Id).OrderBy(ware => ware.Price));
    }

    [Fact]
    public void Whoever_is_offered_something_on_the_road_reads_first_what_it_is_good_for()
    {
        using var game = new HubFixture();
        game.Hub.TellJourney();
        game.Player.Wait(.3f);
        var party = game.Life.Party;
        party.Team.AddMoney(1000);

        party.Sell("item.hornet-jars", 90);
        game.Player.Wait(1);
        // What the thing does has to be readable while the offer is still open, before anything is
        // paid.
        Assert.True(game.Player.Shows("Leaves Hobble 10"));
    }

    /// <summary>The same book gives the hero in the valley something for good.</summary>
    [Fact]
    public void A_book_on_the_road_promises_its_gains_only_to_whoever_leads()
    {
        using var game = new HubFixture();
        var book = (SkillBook)game.Life.Catalogues.Items.Make("book.shut-the-gate")!;

        // On the road a book helps through the bonuses of its skill, and only while its reader
        // leads. The skill's own description tells what it does at home, so it must not appear.
        Assert.Contains(string.Format(PartyScreenTexts.WhileLeading, book.Skill.Bonuses), RoadGoods.TextOf(book));
        Assert.DoesNotContain(book.Skill.Description, RoadGoods.TextOf(book));
    }

    [Fact]
    public void A_peddlers_weapons_are_as_strong_as_they_will_be()
    {
        using var game = new HubFixture();
        game.Hub.TellJourney();
        game.Player.Wait(.3f);
        // One of the two weapons on the stall is already in the party's bag, so the stall has to
        // tell the strength of one that is owned and of one that is not.
        game.Life.Party.Team.Inventory.AddById(game.Life.Catalogues.Items, "item.fence-maul");

        game.Show(new PeddlerStallLayout(game.Hub, RoadStall.OfPeddler(game.Life.Party, ["item.hedge-bow", "item.fence-maul"]), "unit.weaver-knot"));

        Assert.True(game.Player.Shows("+100"));
        Assert.True(game.Player.Shows("+84"));
    }

    /// <summary>One comes every ten seconds, whatever a hand is doing.</summary>
    [Fact]
    public void A_road_coin_takes_no_press_away()
    {
        using var game = new HubFixture(life => life.Progress.Party.Coins = 100);
        game.Hub.TellJourney();
        game.Player.Wait(.3f);
        game.Show(new ExchangeShopLayout(game.Hub));
        game.Player.PointAt("60 lessons");

        // The press is split in two so that the coin arrives while the button is held down. If the
        // page then put a new button under the pointer, the release would belong to nobody and the
        // press would be lost.
        game.Game.Stage.Pointer.Press();
        game.Life.Progress.Party.AddCoins(1);
        game.Player.Wait(.1f);
        game.Game.Stage.Pointer.Release();

        game.Player.Wait(.1f);
        // These words come only after the press has gone through.
        Assert.True(game.Player.Shows("somebody who can do it better"));
    }

    [Fact]
    public void Whoever_closed_the_game_on_the_road_wakes_up_there()
    {
        using var game = new HubFixture(life => life.Progress.Party.IsBeingTold = true);
        game.Player.Wait(1);

        Assert.True(game.Hub.Journey!.IsShown);
        Assert.False(game.Hub.Map.IsShown);
        game.Player.Press(PartyScreenTexts.Back);
        // Going back clears the mark as well, so the next start opens in the valley.
        Assert.False(game.Life.Progress.Party.IsBeingTold);
    }

    /// <summary>
    /// Goes on with a talk by Enter, at most thirty times, until something is so. It looks before
    /// each press, so a choice that is already there is not answered by accident.
    /// </summary>
    private static void ReadUntil(HubFixture game, Func<bool> isThere)
    {
        for (var i = 0; i < 30 && !isThere(); i++)
        {
            game.Player.PressKey(Keys.Enter);
            game.Player.Wait(.1f);
        }

        Assert.True(isThere());
    }
}
