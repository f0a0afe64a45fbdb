/*
 * Covers what the hero shares with others: heirs, friends, companions, presents, the monthly
 * talent and the rewards of faction and goals. Most tests arrange the life in the fixture, open a
 * page through the menu or by a broadcast message, and press as a player would. What they check is
 * the life behind the page, often against an amount read just before the deciding press. Buttons
 * that appear several times with the same words are pressed through the helper at the end, so the
 * order on the page matters there.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Screens;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class HouseholdTests
{
    [Fact]
    public void One_child_is_the_heir()
    {
        using var game = new HubFixture(life =>
        {
            foreach (var name in (string[])["Heron", "Turnip"])
            {
                // The length of the name picks the unit: "Heron" gives child-5 and "Turnip"
                // child-6. Names of equal length would ask for the same unit twice.
                var child = life.Units.Create($"unit.vey-child-{name.Length}");
                child.GivenName = name;
                life.Factions.AddChild(child);
            }
        });
        game.Player.Press("More");
        game.Player.Press("Family");
        game.Player.Press("Children 2");

        game.Player.Press("Turnip");
        game.Player.Press("Make heir");

        // Fails on no heir as well as on two, so choosing one may not leave another standing.
        Assert.Equal("Turnip", Assert.Single(game.Life.Factions.Children, child => child.IsHeir).GivenName);
    }

    /// <summary>Nobody but a friend lends anything, and he has to be there.</summary>
    [Fact]
    public void A_page_says_whose_help_one_can_count_on()
    {
        using var game = new HubFixture();
        var (life, hero) = (game.Life, game.Life.Hero);
        var fellow = life.Factions.MembersOf(hero.Faction).First(unit => unit.AllyBonusKind > 0);
        fellow.Gender = hero.Gender;
        Assert.Null(UnitWords.HelpOf(life, fellow));

        life.Factions.AddFriend(fellow);
        Assert.Equal(PersonTexts.AtYourSide, UnitWords.HelpOf(life, fellow)!.Value.When);

        // Sent away he is still a friend: the help remains, but its condition changes from being
        // there to being a friend.
        life.Factions.SendAway(fellow);
        Assert.Equal(PersonTexts.AsAFriend, UnitWords.HelpOf(life, fellow)!.Value.When);

        // Belongs to the hero's faction like the fellow above, and yet an ancestor has no help to
        // give.
        var ancestor = life.Units.Create("unit.vey", hero.Faction);
        life.Factions.AddAncestor(ancestor);
        Assert.Null(UnitWords.HelpOf(life, ancestor));
    }

    [Fact]
    public void The_lamp_is_handed_on_from_the_menu_once_there_is_an_heir()
    {
        using var game = new HubFixture(life => life.Progress.Milestones.SuccessionEarned = true);
        game.Player.Press("More");
        game.Player.Press("Hand on");
        // Without an heir the menu only explains itself, and the same life goes on.
        Assert.Same(game.Life, game.Hub.Life);
        game.Player.Press("Go on");

        game.Life.Factions.AddChild(game.Life.Units.Create("unit.vey-child-1"));
        game.Player.Press("More");
        game.Player.Press("Hand on");
        game.Player.Press("Yes");
        game.Player.Wait(.5f);
        // Reads on until the hub has given way to the making of the next hero, at most ten times,
        // so that a farewell without end fails below instead of hanging.
        for (var line = 0; line < 10 && game.Game.Stage.Scene is MainHub; line++)
            game.Player.PressKey(Keys.Enter);

        Assert.IsType<HeroCreationLayout>(game.Game.Stage.Scene);
    }

    [Fact]
    public void A_door_that_leads_nowhere_yet_says_when_it_will_and_still_answers()
    {
        using var game = new HubFixture();
        game.Player.Press("More");
        Assert.True(game.Player.Shows("With your first rank"));
        game.Player.Press("Members");
        Assert.True(game.Player.Shows("you walk alone"));
        game.Player.Press("Go on");

        // The rank changes behind the menu's back, so it has to be opened again to show the door
        // without its condition.
        game.Life.Hero.Rank = 1;
        game.Player.Press("More");
        game.Player.Wait(.5f);
        Assert.False(game.Player.Shows("With your first rank"));
    }

    [Fact]
    public void Whoever_stays_with_the_hero_comes_along_until_his_places_are_taken()
    {
        using var game = new HubFixture(life =>
        {
            // Puts the hero one rank above all the others before anybody is asked.
            foreach (var member in life.Factions.MembersOf(life.Hero.Faction))
                member.Rank = 0;

            life.Hero.Rank = 1;
        });
        game.Player.Press("More");
        game.Player.Press("Members");

        PressFirst(game, "Ask");
        PressFirst(game, "+");
        Assert.True(game.Player.Shows("2 of 2 places taken"));
        // Both places are gone after "Ask" and "+", so this press may add nobody. The hero and two
        // stayers make 3 below; one too many would make 4.
        PressFirst(game, "Ask");

        var battle = new BattleData(PlaceIds.Roadside, BattleKind.Ambush);
        battle.AddHeroWithStayers(game.Life);
        Assert.Equal(3, battle.Teams[0].Count);
    }

    [Fact]
    public void A_present_is_handed_over_and_remembered()
    {
        using var game = new HubFixture(life => life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.LetterOfPraise, 1));
        var friend = game.Life.Factions.PlayerFaction!.Members[^1];
        friend.Gender = game.Life.Hero.Gender;
        game.Life.Hero.Rank = friend.Rank;
        game.Life.Messages.Broadcast(new OpenGifts(friend));
        game.Player.Wait(.5f);

        game.Player.Press("Give");
        // Nothing is given before the question is agreed to.
        Assert.Equal(0, friend.Goodwill);
        game.Player.Press("Agreed");

        Assert.Equal(300, friend.Goodwill);
        Assert.Null(game.Life.Hero.Inventory.Find(ItemIds.LetterOfPraise));
        game.Player.Wait(3);
        Assert.False(game.Player.Shows("Letter of Praise"));
    }

    [Fact]
    public void A_new_month_lets_one_talent_go_for_another()
    {
        using var game = new HubFixture();
        var old = game.Life.Progress.Bonuses.Offers.First(offer => offer.IsChosen);
        // A notice is put up first, so that the offer of talents has to wait behind it. No card
        // may show until Enter has put the notice away.
        game.Life.Prompts.Tip("Something else happened.");
        game.Life.Messages.Broadcast(new MonthTurned());
        game.Player.Wait(.5f);
        Assert.Empty(game.Player.All<TalentCard>());

        game.Player.PressKey(Keys.Enter);
        game.Player.Wait(.5f);
        // The first press marks the talent that is to go, and the last card is the one taken for
        // it. The wanted name is read in between, from the card then chosen.
        game.Player.Press(game.Player.All<TalentCard>()[0]);
        var wanted = game.Player.All<TalentCard>().First(card => card.IsChosen).Says;
        game.Player.Press(game.Player.All<TalentCard>()[^1]);

        var chosen = Assert.Single(game.Life.Progress.Bonuses.Offers, offer => offer.IsChosen);
        Assert.Equal(wanted, BonusWords.NameOf(chosen.Kind));
        Assert.DoesNotContain(old, game.Life.Progress.Bonuses.Offers);
    }

    [Fact]
    public void The_month_pays_by_the_place_of_the_faction_even_into_full_stores()
    {
        using var game = new HubFixture(life =>
        {
            life.Progress.Standings[life.Hero.Faction!].BasePower = 1_000_000;
            life.Progress.Notices[NoticeSlot.RankingReward] = true;
            // Without ignoreCap this fills the store only to its brim, so grain below is the most
            // it holds by ordinary means. The 9000 must come on top of that and not be cut off.
            life.Progress.Stocks.Add(Stock.Grain, int.MaxValue);
        });
        var grain = game.Life.Progress.Stocks.Grain;
        game.Player.Press("More");
        game.Player.Press("The seven");

        game.Player.Press("Collect the thanks");

        Assert.Equal(grain + 9000, game.Life.Progress.Stocks.Grain);
        Assert.False(game.Life.Progress.Notices[NoticeSlot.RankingReward]);
    }

    [Fact]
    public void A_goal_that_was_reached_pays_once()
    {
        using var game = new HubFixture(life => life.Goals.Report(GoalKind.Rank, 1));
        // Read after the goal was reported, so the 200 can only come from collecting.
        var jade = game.Life.Progress.Stocks.Jade;
        game.Player.Press("More");
        game.Player.Press("Goals");

        PressFirst(game, "Collect");

        Assert.Equal(jade + 200, game.Life.Progress.Stocks.Jade);
        // A button may stay on the page, but none that says "Collect" can still be pressed.
        Assert.DoesNotContain(game.Player.All<Button>(), button => button.Says == "Collect" && button.IsEnabled);
    }

    /// <summary>The uppermost of several that say the same.</summary>
    private static void PressFirst(HubFixture game, string says) =>
        game.Player.Press(game.Player.All<Button>().First(button => button.Says == says));
}
