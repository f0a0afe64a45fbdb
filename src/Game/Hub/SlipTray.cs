using Mistvale.Engine;
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// In a corner where nothing is to be pressed: news that nobody has to answer, and lessons for newcomers. It is the only
/// one who listens for news, and keeps them until nobody fights or talks.
/// </summary>
public sealed class SlipTray : Column
{
    private const int MostAtOnce = 4;
    private const float AboveVisitBar = 92;
    private const float BelowFightButtons = 112;

    private readonly MainHub hub;
    private readonly Queue<News> untold = [];

    public SlipTray(MainHub hub)
    {
        this.hub = hub;
        Spacing = 6;
        Lesson = Add(new LessonSlip(hub, this));
    }

    public LessonSlip Lesson { get; }

    /// <summary>The player has news to read, or will have in a moment.</summary>
    public bool HasNews => untold.Count > 0 || Children.Count > 1;

    public void Keep(News news) => untold.Enqueue(news);

    /// <summary>Called at every frame, for what is not seen has no frames.</summary>
    public void Update(float seconds)
    {
        var isFight = hub.Place is { IsPeaceful: false };
        Anchor = isFight ? Anchor.TopRight : Anchor.BottomRight;
        Margin = new(0, isFight ? BelowFightButtons : 0, 12, hub.Place is null ? 12 : AboveVisitBar);
        if (IsQuiet && Children.Count <= MostAtOnce && untold.TryDequeue(out var news))
            Show(news);

        Lesson.Update(seconds);
    }

    private void Show(News news)
    {
        if (news.WantsReading)
            hub.Tips.ShowTip(news.Text);
        else
            Add(new NewsSlip(hub, news));
    }

    private bool IsQuiet => Stage.Panels.Top is null && hub.Journey is null && hub.Place is null or { IsPeaceful: true };
}
