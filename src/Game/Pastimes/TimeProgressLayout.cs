using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero sits in the sun, and in whatever comes after the sun.</summary>
public sealed class TimeProgressLayout : ProgressLayout
{
    private readonly Waiting waiting;

    public TimeProgressLayout(MainHub hub, Waiting waiting)
        : base(hub, PastimeTexts.Waiting, waiting.TicksLeft)
    {
        this.waiting = waiting;
        var scene = Add(new HoursScene(hub) { Order = -1 });
        scene.Show(HoursScene.Yard + "supper");
        scene.Show(hub.Life.Hero, HoursScene.Right - HoursScene.FromTable).Sit();
    }

    protected override bool IsOver => waiting.IsOver;

    protected override (string Text, float Share) Progress =>
        (string.Format(PastimeTexts.WaitingLeft, Calendar.DurationText(waiting.TicksLeft)), waiting.Share);

    protected override void Step() => waiting.Step();
}
