using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Time runs past quickly: the hero's face, a bar, and a way out. A visitor on the road ends it.</summary>
public abstract class ProgressLayout : BaseLayout
{
    /// <summary>A long wait takes hardly longer than a short one.</summary>
    private const float LongestSeconds = 4;
    private const float SecondsPerStep = .16f;

    private readonly Label line = new() { Fill = Fill.Width };
    private readonly ProgressBar bar = new() { Fill = Fill.Width };
    private readonly float pace;
    private float untilStep;

    protected ProgressLayout(MainHub hub, string title, int steps)
        : base(hub)
    {
        pace = Math.Min(SecondsPerStep, LongestSeconds / Math.Max(1, steps));
        Title = title;
        Seal = "menu.travel";
        DimsBehind = true;
        CanClose = false;
        Content.Add(new Row
        {
            Fill = Fill.Width,
            Spacing = 20,
            Children =
            [
                new Portrait(hub.Life.Hero.Portrait ?? "") { Size = new(84), Frame = FactionColours.Of(hub.Life.Hero.Faction) },
                new Column { Fill = Fill.Width, Spacing = 10, Children = [line, bar] },
            ],
        });
        Footer.Add(new Button(PastimeTexts.Stop, CloseWithSound) { IsMain = true });
        ListenTo<TimedEventDue>(_ => Close());
    }

    protected abstract bool IsOver { get; }

    /// <summary>What is said beside the bar, and how full it is.</summary>
    protected abstract (string Text, float Share) Progress { get; }

    protected abstract void Step();

    protected override void Refresh() => (line.Text, bar.Value) = Progress;

    protected override void OnStep()
    {
        if (Stage.Panels.Top != this)
            return;

        for (untilStep -= Stage.StepSeconds; untilStep <= 0 && IsOpen && !IsOver; untilStep += pace)
            Step();

        if (IsOpen && IsOver)
            Close();
        else
            Refresh();
    }

    protected override bool OnKey(KeyPress key)
    {
        if (key.Key != Keys.Escape)
            return false;

        CloseWithSound();
        return true;
    }
}
