using Mistvale.Screens;

namespace Mistvale.Tests;

public class SaveSlotTests
{
    [Fact]
    public void TheSavedLifeIsDeletedOnlyAfterTwoQuestions()
    {
        using var game = new HubFixture();
        game.Game.Leave();
        game.Player.Wait(1);

        game.Player.Press("The saved life");
        game.Player.Wait(.5f);
        Assert.True(game.Player.Shows(game.Life.Hero.DisplayName));

        game.Player.Press("Delete");
        game.Player.Wait(.5f);
        game.Player.Press("Yes");
        game.Player.Wait(.5f);
        game.Player.Press("No");
        game.Player.Wait(.5f);
        Assert.True(game.Game.Slot.HasSave);

        game.Player.Press("Delete");
        game.Player.Wait(.5f);
        game.Player.Press("Yes");
        game.Player.Wait(.5f);
        game.Player.Press("Yes");
        game.Player.Wait(.5f);
        Assert.False(game.Game.Slot.HasSave);
        Assert.IsType<TitleScreen>(game.Game.Stage.Scene);
    }
}
