using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// In a corner where nothing is to be pressed: news that nobody has to answer, and lessons for newcomers. News stay in the
/// save until they have been read; they wait until nobody fights or talks, and long ones until the hero is out of doors.
/// </summary>
public sealed class SlipTray : Column
{
    private const int MostAtOnce = 4;
    private const int LongReport = 150;
    private const float AboveVisitBar = 92;
    private const float BelowFightButtons = 112;

    private readonly MainHub hub;

    public SlipTray(MainHub hub)
    {
        this.hub = hub;
        Spacing = 6;
        Lesson = Add(new LessonSlip(hub, this));
    }

    public LessonSlip Lesson { get; }

    /// <summary>The player has news to read, or will have in a moment. What lies there until he leaves doesn't count.</summary>
    public bool HasNews
    {
        get
        {
            foreach (var news in Untold)
            {
                if (HasTimeFor(news) && SlipOf(news) is not { WaitsForMap: true })
                    return true;
            }

            return false;
        }
    }

    /// <summary>Nothing lies over it.</summary>
    public bool IsInSight => Stage.Panels.Top is null && hub.Journey is null;

    /// <summary>Called at every frame, for what is not seen has no frames.</summary>
    public void Update(float seconds)
    {
        TakeBack();
        if (IsInSight && FindNext() is { } next)
            Show(next);

        Lesson.Update(seconds);
        if (!Lesson.IsLeaving)
            Hang();
    }

    private List<News> Untold => hub.Life.Progress.Untold;

    private void Hang()
    {
        var isFight = hub.Place is { IsPeaceful: false };
        Anchor = isFight ? Anchor.TopRight : Anchor.BottomRight;
        Margin = new(0, isFight ? BelowFightButtons : 0, 12, hub.Place is null ? 12 : AboveVisitBar);
    }

    private void Show(News news)
    {
        if (!news.WantsReading)
        {
            Add(new NewsSlip(hub, news));
            return;
        }

        Untold.Remove(news);
        hub.Tips.ShowTip(news.InFull);
    }

    /// <summary>
    /// What has not been read when a fight begins, or lies on half of the town, is shown again later, for as long as it still
    /// takes to read; what is no longer true, never.
    /// </summary>
    private void TakeBack()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not NewsSlip slip)
                continue;

            slip.Visible = HasTimeFor(slip.News);
            if (!Untold.Contains(slip.News))
                slip.FadeAway();
        }
    }

    /// <summary>An alarm finds room everywhere.</summary>
    private News? FindNext()
    {
        News? next = null;
        foreach (var news in Untold)
        {
            if (!HasTimeFor(news) || SlipOf(news) is not null)
                continue;

            if (news.IsAlarm)
                return news;

            next ??= news;
        }

        return next is not null && HasRoom ? next : null;
    }

    /// <summary>Asked at every frame, and so without a list.</summary>
    private NewsSlip? SlipOf(News news)
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is NewsSlip slip && slip.News == news)
                return slip;
        }

        return null;
    }

    /// <summary>Long news lie about one or two at a time, and leave most of the valley in sight.</summary>
    private bool HasRoom => Children.Count(child => child is NewsSlip { Visible: true }) < MostAtOnce && Bounds.Height < Stage.Size.Y / 2;

    private bool HasTimeFor(News news) => hub.Place is null || (hub.Place.IsPeaceful && (news.WantsReading || news.Text.Length < LongReport));
}
