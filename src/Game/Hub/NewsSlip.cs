using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One piece of news. Pressing it leads to where it happened.</summary>
public sealed class NewsSlip : Slip
{
    private const float SecondsAtLeast = 6;
    private const float LettersPerSecond = 14;

    private readonly MainHub hub;
    private float left;

    public NewsSlip(MainHub hub, News news)
        : base("icons/menu.notice")
    {
        this.hub = hub;
        News = news;
        Text = news.Text;
        left = SecondsAtLeast + (news.Text.Length / LettersPerSecond);
        Clicked = Follow;
    }

    public News News { get; }

    /// <summary>Somebody marches on what is the player's: it lies there until he has answered, or they are gone.</summary>
    public bool IsPressing => News is { IsAlarm: true, Place: { } place } && hub.Life.Territory.StateOf(place).IsContested;

    protected override string Chime => News.IsAlarm ? "alarm" : base.Chime;

    protected override void OnEnter() => FadeIn();

    /// <summary>Only time in which it can be read counts.</summary>
    protected override void OnFrame(float seconds)
    {
        if (Stage.Panels.Top is not null || IsHovered || IsPressing)
            return;

        left -= seconds;
        if (left < 0)
            PutAway();
    }

    protected override void PutAway()
    {
        hub.Life.Progress.Untold.Remove(News);
        Remove();
    }

    private void Follow()
    {
        PutAway();
        if (News.Badge is { } slot)
            HubMenuEntry.About(hub, slot).Open();
        else if (News.Place is { } place)
            hub.GoTo(place);
    }
}
