using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Life;

/// <content>Time outside the game. A server may set it; without one, or while it is silent, the clock runs by itself.</content>
public sealed partial class Playthrough
{
    private Task<ServiceReply<long>>? question;
    private bool hasExpired;

    /// <summary>What daily offers go by.</summary>
    public ServerClock Clock => host.Clock;

    /// <summary>Asks the server for the time, if there is one. The answer is taken at a later frame.</summary>
    public void SyncClock()
    {
        if (host.Time is { IsSet: true } service)
            question ??= service.AskAsync();
    }

    private void TakeServerTime()
    {
        if (question is not { IsCompleted: true })
            return;

        var reply = question.Result;
        question = null;
        if (reply.IsGood)
        {
            Clock.Set(reply.Value);
            SaveSoon();
        }
        else if (reply.Fault == ServiceFault.SignInExpired && !hasExpired)
        {
            hasExpired = true;
            host.Profile.RememberedSignIn = null;
            Prompts.Tip(LifeTexts.SignInExpired);
        }
    }
}
