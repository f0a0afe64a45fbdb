/*
 * Makes an account from a name and a password typed twice, then signs in with them. Register
 * checks the entries on this machine before it asks the server through game.Server. A good answer
 * closes the panel and hands both words to the signIn delegate; any other leaves panel and entries
 * as they are.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A new account. The password is written twice, since nobody sees what he writes. Where the server refuses, all of it still stands there.</summary>
public sealed class RegisterScreen : Panel
{
    private readonly MistvaleGame game;
    private readonly Action<string, string> signIn;
    private readonly TextBox account = SignInScreen.NewEntry(AccountTexts.Account);
    private readonly TextBox password = SignInScreen.NewEntry(AccountTexts.Password, isHidden: true);
    private readonly TextBox again = SignInScreen.NewEntry(AccountTexts.PasswordAgain, isHidden: true);

    /// <param name="signIn">Lets the player in with his new name and password.</param>
    public RegisterScreen(MistvaleGame game, Action<string, string> signIn)
    {
        (this.game, this.signIn) = (game, signIn);
        Title = AccountTexts.Register;
        Seal = "menu.hero";
        Format = PanelFormat.Page;
        (Size, Anchor, Margin) = (new(520, 0), Anchor.Centre, default);
        DimsBehind = true;
        Content.Add(new Column { Fill = Fill.Width, Spacing = 12, Children = [account, password, again] });
        Footer.Add(new Button(AccountTexts.Register, Register) { IsMain = true });
    }

    private void Register()
    {
        // One minimum serves both name and password. Lengths are taken as typed, so spaces count.
        if (account.Text.Length < AccountService.ShortestName || password.Text.Length < AccountService.ShortestName)
        {
            game.Tips.ShowTip(string.Format(AccountTexts.TooShort, AccountService.ShortestName));
            return;
        }

        if (again.Text != password.Text)
        {
            game.Tips.ShowTip(AccountTexts.PasswordsDiffer);
            return;
        }

        // Copied because the answer comes later: the sign-in must use the very words that were
        // registered, whatever the boxes hold by then.
        var (name, word) = (account.Text, password.Text);
        game.Server.Ask(AccountTexts.Knocking, game.Accounts.RegisterAsync(name, word), _ =>
        {
            Close();
            signIn(name, word);
        });
    }
}
