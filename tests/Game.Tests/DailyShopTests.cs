using Mistvale.Core;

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
        game.Player.Press("Sit a moment");
        game.Player.Press("Yes");
        Assert.Equal(jade, game.Life.Progress.Stocks.Jade);

        game.Player.Wait(3);
        Assert.Equal(jade + 15, game.Life.Progress.Stocks.Jade);
        game.Player.Press("Go on");
        game.Player.Press("Sit a moment");
        Assert.True(game.Player.Shows("The bench is taken"));
    }
}
