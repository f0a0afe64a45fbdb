namespace Mistvale.Screens;

/// <summary>
/// A slip of paper with one lesson. It comes when the player has a moment, holds nothing up, and stays until he puts
/// it away, or has had time to read it twice. Whoever has gone elsewhere before he could read it is told again.
/// </summary>
public sealed class LessonSlip : Slip
{
    private const float SecondsOfCalm = 1;
    private const float SecondsBetween = 15;
    private const float SecondsToRead = 5;
    private const float SecondsAtMost = 25;

    private readonly MainHub hub;
    private readonly SlipTray tray;
    private Lesson? shown;
    private float calm;
    private float read;

    public LessonSlip(MainHub hub, SlipTray tray)
        : base("icons/menu.help")
    {
        this.hub = hub;
        this.tray = tray;
        Visible = false;
        Clicked = PutAway;
    }

    /// <summary>A lesson is on show.</summary>
    public bool IsSpeaking => shown is not null;

    /// <summary>It fades where it was read, wherever the next one will be.</summary>
    public bool IsLeaving => Visible && IsGoing;

    private HashSet<string> Heard => hub.Life.Progress.Milestones.LessonsHeard;

    /// <summary>The player can look at it now: nothing else wants an answer, and nothing moves. Heirs know it from their parents.</summary>
    private bool IsCalm =>
        hub.Life.Progress.Lineage.RunCount <= 1 && tray.IsInSight && Stage.Notices.Children.Count == 0 && !tray.HasNews
        && !hub.Life.Progress.Milestones.OpeningStoryPending
        && !IsOutOfPlace && (hub.Place is { } place ? place.Orders.IsAwaited : !hub.Life.Map.Traveller.IsWalking);

    /// <summary>Somebody says something on the field, which is more important; or the hero fights alone, and nothing is to be done.</summary>
    private bool IsOutOfPlace => hub.Place is { IsPeaceful: false } fight && (fight.Battle.Auto.IsOn || fight.Field.IsAnybodySpeaking);

    /// <summary>Called at every frame, for what is not seen has no frames.</summary>
    public void Update(float seconds)
    {
        if (shown is { } lesson)
        {
            // Only time in which it can be read counts, and there is some left when it comes back into sight.
            read = tray.IsInSight ? read + seconds : Math.Min(read, SecondsAtMost - SecondsToRead);
            var matters = lesson.Matters(hub) && !IsOutOfPlace;
            if (read > (matters ? SecondsAtMost : SecondsToRead))
                PutAway();
            else if (!matters)
                TakeAway();

            return;
        }

        calm = IsCalm ? calm + seconds : Math.Min(calm, 0);
        if (calm < SecondsOfCalm)
            return;

        calm = 0;
        if (Lesson.All.FirstOrDefault(next => !Heard.Contains(next.Id) && next.Matters(hub)) is { } due)
            Show(due);
    }

    protected override void PutAway()
    {
        Heard.Add(shown!.Id);
        TakeAway();
    }

    private void TakeAway()
    {
        shown = null;
        calm = -SecondsBetween;
        FadeOut(() => Visible = false);
    }

    private void Show(Lesson lesson)
    {
        shown = lesson;
        read = 0;
        Text = lesson.Text;
        Visible = true;
        FadeIn();
    }
}
