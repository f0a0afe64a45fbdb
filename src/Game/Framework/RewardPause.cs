using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A reward for which the player sits still for a moment.</summary>
public sealed class RewardPause(Stage stage, TipLayout tips) : IRewardOffers
{
    private const float Seconds = 2.5f;

    public void Ask(Action granted)
    {
        tips.ShowWaiting(FrameTexts.SitStill);
        stage.Routines.Start(Wait());

        IEnumerable<float> Wait()
        {
            yield return Seconds;
            tips.HideTip();
            granted();
        }
    }
}
