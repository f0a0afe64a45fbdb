using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero sits in the sun, and in whatever comes after the sun.</summary>
public sealed class TimeProgressLayout : ProgressLayout
{
    private readonly Waiting waiting;
    private readonly News? heard;

    public TimeProgressLayout(MainHub hub, Waiting waiting)
        : base(hub, PastimeTexts.Waiting, waiting.TicksLeft)
    {
        this.waiting = waiting;
        heard = LastAlarm;
        var scene = Add(new HoursScene(hub) { Order = -1 });
        scene.Show(HoursScene.Yard + "supper");
        scene.Show(hub.Life.Hero, HoursScene.Right - HoursScene.FromTable).Sit();
    }

    /// <summary>Nobody sits on while somebody marches on what is his.</summary>
    protected override bool IsOver => waiting.IsOver || LastAlarm != heard;

    protected override (string Text, float Share) Progress =>
        (string.Format(PastimeTexts.WaitingLeft, Calendar.DurationText(waiting.TicksLeft)), waiting.Share);

    private News? LastAlarm => Life.Progress.Untold.FindLast(news => news.IsAlarm);

    protected override void Step() => waiting.Step();
}
