using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>
/// A slip of paper with one lesson. It comes when the player has a moment, holds nothing up, and stays until he puts
/// it away, has gone elsewhere, or has had time to read it twice.
/// </summary>
public sealed class LessonSlip : Pressable
{
    private const float Wide = 600;
    private const float SecondsOfCalm = 1;
    private const float SecondsBetween = 15;
    private const float SecondsToRead = 3;
    private const float SecondsAtMost = 25;

    private readonly MainHub hub;
    private readonly Label text = new("", TextStyle.Second) { Fill = Fill.Width, Colour = Palette.Ink };
    private Lesson? shown;
    private float calm;
    private float read;

    public LessonSlip(MainHub hub)
    {
        this.hub = hub;
        Anchor = Anchor.Top;
        Margin = new(0, 78, 0, 0);
        Width = Wide;
        Visible = CanFocus = false;
        Clicked = PutAway;
        Add(new Row
        {
            Fill = Fill.Width,
            Padding = new(16, 9, 14, 10),
            Spacing = 14,
            Align = Align.Centre,
            Children =
            [
                new Picture("icons/menu.help") { Size = new(30), Tint = Palette.Red },
                text,
                new Picture("icons/sign.close") { Size = new(18), Tint = Palette.SoftInk },
            ],
        });
    }

    /// <summary>A lesson is on show.</summary>
    public bool IsSpeaking => shown is not null;

    private HashSet<string> Heard => hub.Life.Progress.Milestones.LessonsHeard;

    /// <summary>The player can look at it now: nothing else wants an answer, and nothing moves. Heirs know it from their parents.</summary>
    private bool IsCalm =>
        hub.Life.Progress.Lineage.RunCount <= 1 && Stage.Panels.Top is null && hub.Journey is null && Stage.Notices.Children.Count == 0
        && !hub.Life.Progress.Milestones.OpeningStoryPending
        && (hub.Place is { } place ? place.Orders.IsAwaited : !hub.Life.Map.Traveller.IsWalking);

    /// <summary>Called at every frame, for what is not seen has no frames.</summary>
    public void Update(float seconds)
    {
        if (shown is { } lesson)
        {
            read += seconds;
            if (read > (lesson.Matters(hub) ? SecondsAtMost : SecondsToRead))
                PutAway();

            return;
        }

        calm = IsCalm ? calm + seconds : Math.Min(calm, 0);
        if (calm < SecondsOfCalm)
            return;

        calm = 0;
        if (Lesson.All.FirstOrDefault(next => !Heard.Contains(next.Id) && next.Matters(hub)) is { } due)
            Show(due);
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Plate, Bounds);

    private void Show(Lesson lesson)
    {
        shown = lesson;
        read = 0;
        Heard.Add(lesson.Id);
        text.Text = lesson.Text;
        Visible = true;
        Opacity = 0;
        FadeTo(1, .25f);
        PlaySound("notice");
    }

    private void PutAway()
    {
        shown = null;
        calm = -SecondsBetween;
        Visible = false;
    }
}
