using Mistvale.Engine;
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// In a corner where nothing is to be pressed: news that nobody has to answer, and lessons for newcomers. News wait in the
/// save until nobody fights or talks.
/// </summary>
public sealed class SlipTray : Column
{
    private const int MostAtOnce = 4;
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

    /// <summary>The player has news to read, or will have in a moment.</summary>
    public bool HasNews => Untold.Count > 0 || Children.Count > 1;

    /// <summary>Called at every frame, for what is not seen has no frames.</summary>
    public void Update(float seconds)
    {
        var isFight = hub.Place is { IsPeaceful: false };
        Anchor = isFight ? Anchor.TopRight : Anchor.BottomRight;
        Margin = new(0, isFight ? BelowFightButtons : 0, 12, hub.Place is null ? 12 : AboveVisitBar);
        if (IsQuiet && Children.Count <= MostAtOnce && Untold is [var news, ..])
        {
            Untold.RemoveAt(0);
            Show(news);
        }

        Lesson.Update(seconds);
    }

    private List<News> Untold => hub.Life.Progress.Untold;

    private void Show(News news)
    {
        if (news.WantsReading)
            hub.Tips.ShowTip(news.Text);
        else
            Add(new NewsSlip(hub, news));
    }

    private bool IsQuiet => Stage.Panels.Top is null && hub.Journey is null && hub.Place is null or { IsPeaceful: true };
}
