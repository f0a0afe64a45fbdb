/*
 * Asks who plays and brings him in: as a guest, by name and password, without a server, or by an
 * account remembered from before. All ways that need the server meet in Ask, which closes the
 * panel and welcomes the player once the answer is good. RegisterScreen gets SignIn as its
 * delegate, so a new account takes the same path.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// Who plays, when a server keeps the accounts. Without one nobody is asked: the guest of this machine plays at once.
/// Nor does anybody have to wait for one that sleeps.
/// </summary>
public sealed class SignInScreen : Panel
{
    private readonly MistvaleGame game;
    private readonly TextBox account = NewEntry(AccountTexts.Account);
    private readonly TextBox password = NewEntry(AccountTexts.Password, isHidden: true);

    public SignInScreen(MistvaleGame game)
    {
        this.game = game;
        Title = AccountTexts.WhoIsThere;
        Seal = "menu.hero";
        DimsBehind = true;
        // The panel goes away only through a good sign-in or through playing without a server.
        CanClose = false;
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 12,
            Children =
            [
                new Label(AccountTexts.Explanation) { Fill = Fill.Width },
                new Row
                {
                    Spacing = 12,
                    Children =
                    [
                        new Button(AccountTexts.Guest, () => Ask(game.Accounts.SignInAsGuestAsync())),
                        new Button(AccountTexts.WithoutServer, PlayAlone) { Tip = AccountTexts.WithoutServerTip },
                    ],
                },
                account,
                password,
            ],
        });
        Footer.Add(
            new Button(AccountTexts.Register, () => Stage.Panels.Show(new RegisterScreen(game, SignIn))),
            new Button(AccountTexts.SignIn, SignIn) { IsMain = true });
    }

    /// <summary>
    /// Shared with RegisterScreen, so entries on both panels have the same limit of 60.
    /// </summary>
    internal static TextBox NewEntry(string hint, bool isHidden = false) => new() { Limit = 60, Fill = Fill.Width, Hint = hint, IsHidden = isHidden };

    protected override void OnOpen()
    {
        // Nothing remembered means the panel just waits for a choice.
        if (game.Accounts.Remembered is not { } known)
            return;

        // Filled in before asking, so if the old sign-in no longer holds, only the password is
        // left to type.
        account.Text = known.Account;
        Ask(game.Accounts.SignInAgainAsync());
    }

    private void PlayAlone()
    {
        Close();
        game.PlayWithoutServer();
    }

    private void SignIn()
    {
        if (account.Text == "" || password.Text == "")
            game.Tips.ShowTip(AccountTexts.Incomplete);
        else
            SignIn(account.Text, password.Text);
    }

    private void SignIn(string name, string word) => Ask(game.Accounts.SignInAsync(name, word));

    /// <summary>
    /// Runs the callback for a good answer alone; after any other the panel is still open for
    /// another try.
    /// </summary>
    private void Ask(Task<ServiceReply<SignIn>> question) => game.Server.Ask(AccountTexts.Knocking, question, known =>
    {
        Close();
        game.Welcome(known);
    });
}
