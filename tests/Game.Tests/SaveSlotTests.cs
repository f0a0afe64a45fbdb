/*
 * Takes the saved life through crashes, full stops and changes of mind, with real files in the
 * data folder of the fixture's window. Most scenes leave for the title screen and go on by its
 * buttons, with short waits so that the next page can come up. Where a test touches the files
 * itself, it first calls Finish on the saves, so that no write is still under way.
 */
using Mistvale.Screens;

namespace Mistvale.Tests;

public class SaveSlotTests
{
    /// <summary>Nobody closes the window: the machine simply stops.</summary>
    [Fact]
    public void ACrashCostsNeitherNameNorSettings()
    {
        using var game = new HubFixture();
        game.Game.Profile.PlayerName = "Larkspur";
        game.Game.Profile.ReturnCount = 7;
        game.Life.Save();
        game.Game.Settings.SoundOn = false;
        game.Game.SaveSettings();

        // A second game opens the same folder while the first is still running, so nothing that is
        // written on closing can help.
        using var window = new GameHost(null, game.Game.Window.DataFolder);
        var after = new MistvaleGame(window);
        Assert.Equal(("Larkspur", 7, false), (after.Profile.PlayerName, after.Profile.ReturnCount, after.Settings.SoundOn));
        Assert.Equal(game.Game.Profile.AccountId, after.Profile.AccountId);
        window.Close();
    }

    [Fact]
    public void NobodyLeavesAnUnsavedLifeUnawares()
    {
        using var game = new HubFixture();
        game.Game.Lives.Saves!.Finish();
        var saves = Path.Combine(game.Game.Window.DataFolder, "saves");
        Directory.Move(saves, saves + ".away");
        // A plain file now bears the name of the folder, so nothing can be saved into it.
        File.WriteAllText(saves, "in the way");

        game.Game.Leave();
        game.Player.Wait(.5f);
        Assert.True(game.Player.Shows("could not be saved"));
        game.Player.Press("No");
        // The window refuses to close as long as the life is unsaved, and after the No he is still
        // in the hub.
        Assert.False(game.Game.Window.Close());
        Assert.IsType<MainHub>(game.Game.Stage.Scene);

        // There is room again: he has to be told nothing any more.
        File.Delete(saves);
        Directory.Move(saves + ".away", saves);
        Assert.True(game.Game.Window.Close());
        Assert.Null(game.Game.Lives.Saves.Fault);
    }

    /// <summary>Whoever thinks better of it while he chooses a name still has his old life.</summary>
    [Fact]
    public void ANewLifeTakesTheOldOnesPlaceOnlyWhenItBegins()
    {
        using var game = new HubFixture();
        game.Game.Leave();
        game.Player.Wait(1);
        game.Player.Press("New life");
        game.Player.Wait(.5f);
        game.Player.Press("Yes");
        game.Player.Wait(.5f);
        game.Player.Press("Yes");
        game.Player.Wait(.5f);
        Assert.IsType<HeroCreationLayout>(game.Game.Stage.Scene);

        // Goes back from the choice of a name without beginning, though both questions were
        // answered with Yes. The old save must still be there to continue.
        game.Game.ShowTitle();
        game.Player.Wait(1);
        game.Player.Press("Continue");
        game.Player.Wait(.5f);
        Assert.Equal(game.Life.Hero.DisplayName, game.Hub.Life.Hero.DisplayName);
    }

    [Fact]
    public void WhereTheLastSaveIsDamagedOnePressLeadsToTheOneBefore()
    {
        using var game = new HubFixture();
        game.Life.Save();
        // Two saves are needed, this one and the one that leaving makes, so that a whole one lies
        // behind the damaged one. Each has to be finished before the next step, or a late write
        // could replace the file that is cut off below.
        game.Game.Lives.Saves!.Finish();
        game.Game.Leave();
        game.Player.Wait(1);
        game.Game.Lives.Saves.Finish();
        var save = Path.Combine(game.Game.Window.DataFolder, "saves", "world.save");
        File.WriteAllBytes(save, File.ReadAllBytes(save)[..100]);

        game.Player.Press("The saved life");
        game.Player.Wait(.5f);
        // A damaged save must not pass for an empty slot.
        Assert.False(game.Player.Shows("Nobody has lived here yet."));

        game.Player.Press("Continue");
        game.Player.Wait(.5f);
        Assert.True(game.Player.Shows("The one before it is whole."));
        game.Player.Press("Yes");
        game.Player.Wait(.5f);
        Assert.Equal(game.Life.Hero.DisplayName, game.Hub.Life.Hero.DisplayName);
    }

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
        // The first round stops at the second question, and the save has to outlive it. Only the
        // round below, with two times Yes, deletes it.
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
