using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// Who plays, when a server keeps the accounts. Without one nobody is asked: the guest of this machine plays at once.
/// </summary>
public sealed class SignInScreen : Panel
{
    private const int LongestEntry = 60;

    private readonly MistvaleGame game;
    private readonly TextBox account = new() { Limit = LongestEntry, Fill = Fill.Width, Hint = AccountTexts.Account };
    private readonly TextBox password = new() { Limit = LongestEntry, Fill = Fill.Width, Hint = AccountTexts.Password, IsHidden = true };

    public SignInScreen(MistvaleGame game)
    {
        this.game = game;
        Title = AccountTexts.WhoIsThere;
        Seal = "menu.hero";
        Width = 520;
        DimsBehind = true;
        CanClose = false;
        Content.Add(new Column { Fill = Fill.Width, Spacing = 12, Children = [new Label(AccountTexts.Explanation) { Fill = Fill.Width }, account, password] });
        Footer.Add(
            new Button(AccountTexts.Guest, () => Ask(game.Accounts.SignInAsGuestAsync())),
            new Button(AccountTexts.Register, Register),
            new Button(AccountTexts.SignIn, SignIn) { IsMain = true });
    }

    protected override void OnOpen()
    {
        if (game.Accounts.Remembered is not { } known)
            return;

        account.Text = known.Account;
        Ask(game.Accounts.SignInAgainAsync());
    }

    private void SignIn()
    {
        if (account.Text == "" || password.Text == "")
            game.Tips.ShowTip(AccountTexts.Incomplete);
        else
            Ask(game.Accounts.SignInAsync(account.Text, password.Text));
    }

    private void Register()
    {
        if (account.Text.Length < AccountService.ShortestName || password.Text.Length < AccountService.ShortestName)
            game.Tips.ShowTip(string.Format(AccountTexts.TooShort, AccountService.ShortestName));
        else
            Ask(game.Accounts.RegisterAsync(account.Text, password.Text));
    }

    private void Ask(Task<ServiceReply<SignIn>> question) => game.Server.Ask(AccountTexts.Knocking, question, known =>
    {
        Close();
        game.Welcome(known);
    });
}
