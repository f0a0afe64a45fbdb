/*
 * Exercises the jade shop: the reward for waiting, the refilling of the shelves and the warning on
 * a book of too high a level. Each test acts through the screen and then checks either the shown
 * text or Progress, where the stocks and the DailyShop state are kept. The shop is reached through
 * the More menu or shown directly.
 */
using Mistvale.Core;
using Mistvale.Screens;

namespace Mistvale.Tests;

public sealed class DailyShopTests
{
    [Fact]
    public void A_moment_on_the_bench_is_worth_some_jade_once()
    {
        using var game = new HubFixture();
        var jade = game.Life.Progress.Stocks.Jade;
        game.Player.Press("More");
        game.Player.Press("Jade shop");
        game.Player.Press("Wait for jade");
        game.Player.Press("Yes");
        // Saying yes only starts the wait; the 15 jade arrive while the three seconds below pass.
        Assert.Equal(jade, game.Life.Progress.Stocks.Jade);

        // Whoever closed the game now would not have had his turn.
        Assert.True(game.Life.Progress.DailyShop.NextRewardTick < 0);

        game.Player.Wait(3);
        Assert.Equal(jade + 15, game.Life.Progress.Stocks.Jade);
        game.Player.Press("Go on");
        // A second try gives the remaining time instead of another wait.
        game.Player.Press("Wait for jade");
        Assert.True(game.Player.Shows("You can do that again in"));

        // One Enter closes the note. One too many buys nothing.
        for (var press = 0; press < 3; press++)
        {
            game.Player.Wait(.5f);
            game.Player.PressKey(Keys.Enter);
        }

        Assert.Equal(jade + 15, game.Life.Progress.Stocks.Jade);
    }

    [Fact]
    public void Whoever_stands_there_at_midnight_sees_the_shelves_filled()
    {
        using var game = new HubFixture();
        var shop = game.Life.Progress.DailyShop;
        // Restocked just now and with each good at 0, the shop opens on empty shelves instead of
        // filling them at once.
        shop.LastRestock = game.Life.Clock.Now;
        foreach (var good in game.Life.Catalogues.DailyGoods)
            shop.Stock[good.Id] = 0;

        game.Player.Press("More");
        game.Player.Press("Jade shop");
        Assert.True(game.Player.Shows("0 of 1 left"));

        // Moves the last restock back by 86,400, the seconds of a day. The shop stays open
        // meanwhile, so the screen has to notice by itself.
        shop.LastRestock -= 86_400;
        game.Player.Wait(.1f);
        Assert.False(game.Player.Shows("0 of 1 left"));
        Assert.True(game.Player.Shows("1 of 1 left"));
    }

    [Fact]
    public void Whoever_pays_for_a_book_that_he_cannot_read_yet_is_told()
    {
        // The added jade lets the purchase get as far as its question, where the level is what is
        // warned of.
        using var game = new HubFixture(life => life.Progress.Stocks.Add(Stock.Jade, 5000));
        game.Show(new DailyShopLayout(game.Hub));
        game.Player.Press("Book of Everybody Sit Down");
        game.Player.Press("Buy");

        // The sheet beside the counter says so, and so does the question.
        Assert.Equal(2, game.Player.Texts.Count(text => text.Contains("from level 70 on", StringComparison.Ordinal)));
    }
}
