/*
 * Buys, sells and learns through the pages of shop, workshop and library, and compares what the
 * hero owns before and after. The fixture's lambda sets silver, merit, level or bag, so that only
 * the rule under test can stand in the way. Presses go by the words on the page; what he has is
 * then read from the life itself, and refusals from what the page shows.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Screens;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

public sealed class ShopTests
{
    [Fact]
    public void Several_can_be_bought_at_once_but_no_more_than_there_is_silver_for()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Restore(Stock.Silver, 300, 0));
        var town = game.Life.Catalogues.Places.Find(PlaceIds.Duckford)!;
        var (bag, price) = (game.Life.Hero.Inventory, game.Life.Catalogues.Items.Find("item.onion-broth")!.Price);
        // He may have some broth from the start, so the test counts from there, and from zero
        // where there is none.
        var before = bag.Find("item.onion-broth")?.Count ?? 0;
        game.Show(new PlaceShopLayout(game.Hub, town, ShopCounter.Goods));

        game.Player.Press("Onion Broth");
        game.Player.Press("Buy");
        game.Player.Press("+");
        game.Player.Press("Agreed");
        // The count begins at one and a single plus makes it two: at a price of 20, 300 silver
        // become 260.
        Assert.Equal((before + 2, 300 - (2 * price)), (bag.Find("item.onion-broth")!.Count, game.Life.Progress.Stocks.Silver));

        // One silver short of a single broth. Another thing is chosen in between, so that the
        // broth is chosen anew with the new sum.
        game.Life.Progress.Stocks.Restore(Stock.Silver, price - 1, 0);
        game.Player.Press("Crumb Cake");
        game.Player.Press("Onion Broth");
        Assert.True(game.Player.Shows($"That takes {price} silver."));
    }

    [Fact]
    public void Whoever_sells_also_buys()
    {
        using var game = new HubFixture(life =>
        {
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.onion-broth", 3);
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.goat-bell");
        });
        var (broth, silver) = (game.Life.Hero.Inventory.Find("item.onion-broth")!, game.Life.Progress.Stocks.Silver);
        var before = broth.Count;
        game.Show(new PlaceShopLayout(game.Hub, game.Life.Catalogues.Places.Find(PlaceIds.Duckford)!, ShopCounter.Goods));

        game.Player.Press("Sell yours");
        // The bell is in his bag, but this counter doesn't take it, so it isn't offered.
        Assert.False(game.Player.Shows("Goat Bell"));
        game.Player.Press("Onion Broth");
        game.Player.Press("Sell");
        game.Player.Press("Agreed");
        // A shop pays half the price, rounded down: 7 for a thing of 15. One of at least three is
        // sold, so the stack held in broth is still the one in the bag.
        Assert.Equal((before - 1, silver + (broth.Price / 2)), (broth.Count, game.Life.Progress.Stocks.Silver));
    }

    /// <summary>What lies at home is offered first, and the weapon of the next fight with a word of warning.</summary>
    [Fact]
    public void Nobody_sells_what_he_fights_with_by_a_slip()
    {
        using var game = new HubFixture(life =>
        {
            // The bag is emptied first, so that only the sabres and the fan can be offered.
            life.Hero.Inventory.Clear();
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.duckford-sabre", 2);
            life.Hero.Inventory.AddById(life.Catalogues.Items, "item.straw-fan");
            life.Hero.Inventory.MoveToStore(life.Hero.Inventory.Find("item.straw-fan")!);
        });
        game.Show(new SellingLayout(game.Hub, game.Life.Catalogues.Places.Find(PlaceIds.Duckford)!, ShopCounter.Goods));
        // Nothing has been chosen yet, so this sells whatever the page offers first, and that has
        // to be the fan from the store.
        game.Player.Press("Sell");
        Assert.True(game.Player.Shows("Sell Straw Fan?"));
        game.Player.Press("Rather not");

        game.Player.Press("Duckford Sabre");
        game.Player.Press("Sell");
        // He has two sabres, and the warning comes all the same.
        Assert.True(game.Player.Shows("Sell Duckford Sabre? You fight with it."));
    }

    [Fact]
    public void Whoever_looks_for_a_thing_hears_in_which_shop_it_lies()
    {
        using var game = new HubFixture();
        game.Show(new WorkshopLayout(game.Hub, isKitchen: true));
        game.Player.Press("Jar of Pickled Plums");
        game.Player.Press("Barleydown Apples");
        Assert.True(game.Player.Shows("At “Materials”"));
    }

    /// <summary>A founder has a fire, and nobody there keeps a shop.</summary>
    [Theory]
    [InlineData(FactionIds.CopperToll, true)]
    [InlineData(FactionIds.Founded, false)]
    public void The_workshop_speaks_of_the_halls_own_shop_where_there_is_one(string hall, bool isTold)
    {
        using var game = new HubFixture(life =>
        {
            // The hall has to exist before anybody can move into it, so this order matters.
            life.Factions.EnsureFaction(hall);
            life.Factions.TransferMember(life.Hero, hall);
        });
        game.Show(new WorkshopLayout(game.Hub, isKitchen: false));
        Assert.Equal(isTold, game.Player.Shows(EstateTexts.HalfAtTheHall));
    }

    /// <summary>What is learnt stays where it lies, so nothing else comes under the hand of whoever goes on pressing.</summary>
    [Fact]
    public void One_press_too_many_pays_for_nothing()
    {
        using var game = new HubFixture(life =>
        {
            // Merit and level are high enough that neither stands in the way of a lesson.
            life.Progress.Stocks.Add(Stock.Merit, 100000);
            life.Hero.Level = 50;
        });
        // Read before the page opens, to know the order and the costs from before the first
        // lesson.
        var offers = new HallLessons(game.Life, 1).Offers;
        var (known, merit) = (game.Life.Hero.LearnedCount, game.Life.Progress.Stocks.Merit);
        game.Show(new LibraryLayout(game.Hub, 1));
        game.Player.Press(offers[1].Skill.Name);
        game.Player.Press("Learn it");
        for (var press = 0; press < 3; press++)
        {
            // Presses where the pointer already is and not by a name, so it strikes whatever lies
            // there after the lesson.
            game.Game.Stage.Pointer.Press();
            game.Game.Stage.Pointer.Release();
            game.Player.Wait(.1f);
        }

        // One lesson and one payment, in spite of three more presses.
        Assert.Equal((known + 1, merit - offers[1].Cost), (game.Life.Hero.LearnedCount, game.Life.Progress.Stocks.Merit));

        // The extra presses must not have locked the shelf either: the next lesson can still be
        // had.
        game.Player.Press(offers[2].Skill.Name);
        game.Player.Press("Learn it");
        Assert.True(game.Life.Hero.Knows(offers[2].Skill.Id));
    }

    /// <summary>A lesson may end a step of the story. Then somebody has something to say, and no shelf stands before him.</summary>
    [Fact]
    public void Whoever_ends_a_step_of_the_story_by_a_lesson_leaves_the_shelf()
    {
        using var game = new HubFixture(life =>
        {
            life.Progress.Stocks.Add(Stock.Merit, 100000);
            life.Hero.Level = 50;
            life.Events.AddEvent(new GameEvent { Id = "story.report-home", Count = 1 });
        });
        var shelf = new LibraryLayout(game.Hub, 1);
        var lessons = new HallLessons(game.Life, 1);
        // Takes the first offer with neither a refusal nor a doubt, so that one press is enough to
        // learn it.
        var skill = lessons.Offers.First(offer => lessons.Refusal(offer) is null && lessons.Doubt(offer) is null).Skill;
        game.Show(shelf);
        game.Player.Press(skill.Name);
        game.Player.Press("Learn it");
        Assert.True(game.Life.Hero.Knows(skill.Id));
        // Asks the shelf itself and not the top of the stage, where something else may stand by
        // now.
        Assert.False(shelf.IsOpen);
    }

    [Fact]
    public void The_hall_says_from_which_level_on_it_teaches()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Merit, 100000));
        // Needs a hall with at least one lesson above his level; First throws where there is none.
        var offer = new HallLessons(game.Life, 1).Offers.First(offer => offer.RequiredLevel > game.Life.Hero.Level);
        game.Show(new LibraryLayout(game.Hub, 1));

        game.Player.Press(offer.Skill.Name);
        // The button stays on the page and gives its reason, which has to name the level.
        Assert.Contains($"{offer.RequiredLevel}", ((Button)game.Player.Find("Learn it")).WhyNot!);

        // The required level itself is enough: a lesson from level 10 on is taught at 10. The
        // level is set by hand, so the broadcast has to tell the open page of it.
        game.Life.Hero.Level = offer.RequiredLevel;
        game.Life.Messages.Broadcast(new HeroValuesChanged());
        game.Player.Wait(.1f);
        game.Player.Press(offer.Skill.Name);
        game.Player.Press("Learn it");
        Assert.True(game.Life.Hero.Knows(offer.Skill.Id));
    }
}
