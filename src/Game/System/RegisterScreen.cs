using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A new account. The password is written twice, since nobody sees what he writes.</summary>
public sealed class RegisterScreen : Panel
{
    private readonly MistvaleGame game;
    private readonly Action<Task<ServiceReply<SignIn>>> ask;
    private readonly TextBox account = SignInScreen.NewEntry(AccountTexts.Account);
    private readonly TextBox password = SignInScreen.NewEntry(AccountTexts.Password, isHidden: true);
    private readonly TextBox again = SignInScreen.NewEntry(AccountTexts.PasswordAgain, isHidden: true);

    /// <param name="ask">Waits for the answer and lets the player in.</param>
    public RegisterScreen(MistvaleGame game, Action<Task<ServiceReply<SignIn>>> ask)
    {
        (this.game, this.ask) = (game, ask);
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

        Close();
        ask(game.Accounts.RegisterAsync(account.Text, password.Text));
    }
}
