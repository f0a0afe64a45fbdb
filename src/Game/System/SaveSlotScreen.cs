/*
 * Shows the saved life and offers to continue, delete or restore it, and to exchange copies with
 * an archive where one is set. Refresh rebuilds the whole content from the slot, on opening and
 * after a copy has been fetched. What would replace or delete the save asks for confirmation
 * first.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The one saved life: who it is, and what can be done with it.</summary>
public sealed class SaveSlotScreen : Panel
{
    private readonly MistvaleGame game;
    private readonly Row copies = new() { Spacing = 12 };
    private readonly Row person = new() { Fill = Fill.Width, Spacing = 18, Align = Align.Centre };
    /// <summary>
    /// Raised before each fetch, so the archive gets 1, then 2, and no number twice from this
    /// screen.
    /// </summary>
    private int fetched;

    public SaveSlotScreen(MistvaleGame game)
    {
        this.game = game;
        Title = AccountTexts.SavedLife;
        Seal = "menu.save";
        DimsBehind = true;
        Content.Add(new Column { Fill = Fill.Width, Spacing = 18, Children = [person, copies] });
    }

    protected override void OnOpen() => Refresh();

    private void Refresh()
    {
        // Null covers two cases, nothing saved and a save that cannot be read; HasSave tells them
        // apart below.
        var saved = game.Slot.Peek();
        person.Clear();
        if (saved is null)
        {
            person.Add(new Label(game.Slot.HasSave ? AccountTexts.CannotRead : FrameTexts.NoSave) { Fill = Fill.Width });
        }
        else
        {
            person.Add(new Portrait(saved.Hero.Portrait ?? "") { Size = new(110), Frame = FactionColours.Of(saved.Hero.Faction) });
            person.Add(new Column
            {
                Spacing = 4,
                Children =
                [
                    new Label(saved.Hero.DisplayName, TextStyle.Name),
                    new Label(string.Format(HubTexts.FactionAndLevel, FactionCatalogue.NameOf(saved.Hero.Faction!), saved.Hero.Level), TextStyle.Second),
                    new Label(DateStrip.DateOf(saved.Calendar), TextStyle.Second),
                ],
            });
        }

        // Refresh can run more than once on an open panel, and without clearing, the buttons would
        // stand there twice.
        Footer.Clear();
        copies.Clear();
        copies.Visible = game.Archive.IsSet;
        copies.Add(new Button(AccountTexts.Fetch, Fetch), new Button(AccountTexts.Send, Send) { WhyNot = saved is null ? FrameTexts.NoSave : null });

        // Asks only whether a save exists, not whether it could be read, so an unreadable one can
        // still be deleted.
        Footer.Add(new Button(AccountTexts.Delete, Delete) { WhyNot = game.Slot.HasSave ? null : FrameTexts.NoSave });
        Footer.Add(new Button(AccountTexts.Backup, RestoreBackup) { WhyNot = game.Slot.HasBackup ? null : AccountTexts.NoBackup });
        Footer.Add(new Button(FrameTexts.Continue, game.Continue) { IsMain = true, WhyNot = game.Slot.HasSave ? null : FrameTexts.NoSave });
    }

    /// <summary>
    /// Two questions in a row, and only the second yes deletes. If that fails, the panel stays open
    /// with a tip.
    /// </summary>
    private void Delete() => game.Tips.AskConfirm(AccountTexts.DeleteQuestion, () => game.Tips.AskConfirm(AccountTexts.DeleteAgain, () =>
    {
        if (!game.Slot.Delete())
        {
            game.Tips.ShowTip(FrameTexts.DeleteFailed);
            return;
        }

        Close();
        game.ShowTitle();
    }));

    private void RestoreBackup() => game.Tips.AskConfirm(AccountTexts.BackupQuestion, game.RestoreBackup);

    /// <summary>
    /// The restore begins inside the confirmed action, so nothing is requested before the player
    /// agrees.
    /// </summary>
    private void Fetch() => game.Tips.AskConfirm(AccountTexts.FetchQuestion, () => game.Server.Ask(AccountTexts.Fetching, game.Archive.RestoreAsync(++fetched), _ =>
    {
        Refresh();
        game.Tips.ShowTip(AccountTexts.Fetched);
    }));

    private void Send() => game.Server.Ask(AccountTexts.Sending, game.Archive.SendAsync(), _ => game.Tips.ShowTip(AccountTexts.Sent));
}
