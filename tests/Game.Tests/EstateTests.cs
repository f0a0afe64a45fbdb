/*
 * Tests the house screen: extending it, its limits during a fight, and the way from a recipe to a
 * place on the map. Stocks are set first, buttons are pressed by name, and the outcome is read
 * from Progress, the map or the state of a control.
 */
using Mistvale.Core;
using Mistvale.Screens;

namespace Mistvale.Tests;

public sealed class EstateTests
{
    [Fact]
    public void The_builders_come_once_there_is_iron_for_them()
    {
        // One iron short of the price: at 499 the reason names 500. One more opens the button, and
        // building takes the iron to 0 and the cap on grain to 6,000.
        using var game = new HubFixture(life => life.Progress.Stocks.Restore(Stock.Iron, 499, 0));
        game.Player.Press("House");
        game.Player.Press("Extend");
        Assert.Contains("500", ((Button)game.Player.Find("build Grain")).WhyNot!);

        game.Life.Progress.Stocks.Add(Stock.Iron, 1);
        game.Player.Press("build Grain");
        game.Player.Press("Yes");
        Assert.Equal((0, 6000), (game.Life.Progress.Stocks.Iron, game.Life.Progress.Stocks.Cap(Stock.Grain)));
    }

    /// <summary>A bout ends whatever runs.</summary>
    [Fact]
    public void Nobody_slips_out_of_a_fight_through_his_house()
    {
        using var game = BattleScreenTests.Fight();
        game.Player.Press("menu");
        game.Player.Press("House");
        // The row for lots is still listed in a fight, but must not react to the pointer.
        Assert.False(game.Player.All<PurseRow>().Single(row => row.Name == Words.NameOf(Stock.Lots)).TakesPointer);
    }

    [Fact]
    public void What_a_recipe_lacks_leads_to_where_it_grows()
    {
        using var game = new HubFixture(life => life.Progress.Stocks.Restore(Stock.Silver, 5000, 0));
        game.Player.Press("House");
        game.Player.Press("Kitchen");
        game.Player.Press("Jar of Pickled Plums");
        Assert.False(((Button)game.Player.Find("Cook one")).IsEnabled);

        // The path goes from the missing ingredient to a place where it grows, and from there to
        // the walk, which sets the traveller's target.
        game.Player.Press("Barleydown Apples");
        game.Player.Press("Bent Orchard");
        game.Player.Press("Walk there");
        Assert.Equal("site.bent-orchard", game.Life.Map.Traveller.Target?.Id);
    }
}
