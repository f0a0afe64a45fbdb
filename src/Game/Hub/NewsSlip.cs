using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One piece of news. Pressing it leads to where it happened.</summary>
public sealed class NewsSlip : Slip
{
    private const float SecondsAtLeast = 6;
    private const float SecondsToReach = 4;
    private const float LettersPerSecond = 14;

    private readonly MainHub hub;
    private float left;

    public NewsSlip(MainHub hub, News news)
        : base("icons/menu.notice")
    {
        this.hub = hub;
        News = news;
        Text = news.Holdings is null ? news.Text : $"{MapTexts.OtherHalls}\n{news.Text}";
        left = (SecondsAtLeast + (Text.Length / LettersPerSecond)) * (news.IsAlarm ? 2 : 1);
        Clicked = Follow;
    }

    public News News { get; }

    /// <summary>What becomes of the player's own places lies there until he is on the map, where he can do something about it.</summary>
    public bool WaitsForMap => News.IsAlarm && hub.Place is not null;

    protected override string Chime => News.IsAlarm ? "alarm" : base.Chime;

    protected override void OnEnter() => FadeIn();

    protected override void OnShow() => LeaveTimeToReach();

    /// <summary>Only time in which it can be read counts. Whoever points at it is still reading, but it may have come up under a hand that has just pressed "Leave".</summary>
    protected override void OnFrame(float seconds)
    {
        if (Stage.Panels.Top is not null)
        {
            LeaveTimeToReach();
            return;
        }

        if (IsGoing || (IsHovered && !Stage.Pointer.RestsAfterPress) || WaitsForMap)
            return;

        left -= seconds;
        if (left < 0)
            PutAway();
    }

    /// <summary>Nobody needs it any more.</summary>
    public void FadeAway() => FadeOut(Remove);

    protected override void PutAway()
    {
        hub.Life.Progress.Untold.Remove(News);
        FadeAway();
    }

    /// <summary>What comes back into sight doesn't vanish under the hand that reaches for it.</summary>
    private void LeaveTimeToReach() => left = Math.Max(left, SecondsToReach);

    private void Follow()
    {
        PutAway();
        if (News.Stores is not null)
            hub.Show(new EstateLayout(hub));
        else if (News.Badge is NoticeSlot.GoalsFirst or NoticeSlot.GoalsSecond or NoticeSlot.GoalsThird)
            hub.Show(new GoalRewardsLayout(hub, News.Badge));
        else if (News.Badge is { } slot)
            HubMenuEntry.About(hub, slot).Open();
        else if (News.Place is { } place)
            hub.GoTo(place);
    }
}
