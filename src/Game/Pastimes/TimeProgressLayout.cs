using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero lets time go by.</summary>
public sealed class TimeProgressLayout(MainHub hub, Waiting waiting) : ProgressLayout(hub, PastimeTexts.Waiting, waiting.TicksLeft)
{
    protected override bool IsOver => waiting.IsOver;

    protected override (string Text, float Share) Progress =>
        (string.Format(PastimeTexts.WaitingLeft, Calendar.DurationText(waiting.TicksLeft)), waiting.Share);

    protected override void Step() => waiting.Step();
}
