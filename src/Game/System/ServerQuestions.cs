using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Asks a server, says so meanwhile, and comes back to the screen's own time with the answer. Nobody has to wait for it.</summary>
/// <param name="giveUp">Makes sure that no late answer changes anything.</param>
public sealed class ServerQuestions(Stage stage, TipLayout tips, Action giveUp)
{
    private const float SecondsBetweenLooks = .1f;

    /// <param name="unheard">What to say when nobody answers; as a rule, that nobody does.</param>
    public void Ask<T>(string meanwhile, Task<ServiceReply<T>> question, Action<T> answered, string? unheard = null)
    {
        var isGivenUp = false;
        var wait = new Panel { Width = 420, IsFramed = false, CanClose = false, DimsBehind = true };
        wait.Content.Add(new Label(meanwhile) { Fill = Fill.Width, Align = Align.Centre });
        wait.Footer.Add(new Button(AccountTexts.StopWaiting, () =>
        {
            isGivenUp = true;
            giveUp();
            wait.CloseWithSound();
        }));
        stage.Panels.Show(wait);
        stage.Routines.Start(Wait());

        IEnumerable<float> Wait()
        {
            while (!question.IsCompleted)
                yield return SecondsBetweenLooks;

            if (isGivenUp)
                yield break;

            wait.Close();
            var reply = question.GetAwaiter().GetResult();
            if (reply.IsGood)
                answered(reply.Value!);
            else
                tips.ShowTip(reply.Fault == ServiceFault.Unreachable && unheard is not null ? unheard : WordsOf(reply.Fault, reply.Message));
        }
    }

    private static string WordsOf(ServiceFault fault, string message) => fault switch
    {
        ServiceFault.Unreachable => AccountTexts.Unreachable,
        ServiceFault.SignInExpired => AccountTexts.Expired,
        ServiceFault.Untrusted => AccountTexts.Untrusted,
        ServiceFault.Outdated => AccountTexts.Outdated,
        ServiceFault.Disk => string.Format(AccountTexts.NotKept, message),
        _ => message == "" ? AccountTexts.Refused : message,
    };
}
