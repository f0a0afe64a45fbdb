using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One piece of news. Pressing it leads to where it happened.</summary>
public sealed class NewsSlip : Slip
{
    private const float SecondsAtLeast = 6;
    private const float LettersPerSecond = 14;

    private readonly MainHub hub;
    private readonly News news;
    private float left;

    public NewsSlip(MainHub hub, News news)
        : base("icons/menu.notice")
    {
        this.hub = hub;
        this.news = news;
        Text = news.Text;
        left = SecondsAtLeast + (news.Text.Length / LettersPerSecond);
        Clicked = Follow;
    }

    protected override string Chime => news.IsAlarm ? "alarm" : base.Chime;

    protected override void OnEnter() => FadeIn();

    /// <summary>Only time in which it can be read counts.</summary>
    protected override void OnFrame(float seconds)
    {
        if (Stage.Panels.Top is not null || IsHovered)
            return;

        left -= seconds;
        if (left < 0)
            PutAway();
    }

    protected override void PutAway() => Remove();

    private void Follow()
    {
        PutAway();
        if (news.Badge is { } slot)
            HubMenuEntry.About(hub, slot).Open();
        else if (news.Place is { } place)
            hub.GoTo(place);
    }
}
