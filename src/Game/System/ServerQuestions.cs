using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Asks a server, says so meanwhile, and comes back to the screen's own time with the answer.</summary>
public sealed class ServerQuestions(Stage stage, TipLayout tips)
{
    private const float SecondsBetweenLooks = .1f;

    public void Ask<T>(string meanwhile, Task<ServiceReply<T>> question, Action<T> answered)
    {
        tips.ShowWaiting(meanwhile);
        stage.Routines.Start(Wait());

        IEnumerable<float> Wait()
        {
            while (!question.IsCompleted)
                yield return SecondsBetweenLooks;

            tips.HideTip();
            var reply = question.GetAwaiter().GetResult();
            if (reply.IsGood)
                answered(reply.Value!);
            else
                tips.ShowTip(WordsOf(reply.Fault, reply.Message));
        }
    }

    /// <summary>A server's own words are shown as they are, without marks.</summary>
    private static string WordsOf(ServiceFault fault, string message) => fault switch
    {
        ServiceFault.Unreachable => AccountTexts.Unreachable,
        ServiceFault.SignInExpired => AccountTexts.Expired,
        ServiceFault.Untrusted => AccountTexts.Untrusted,
        ServiceFault.Outdated => AccountTexts.Outdated,
        _ => message == "" ? AccountTexts.Refused : MarkedText.Escape(message),
    };
}
