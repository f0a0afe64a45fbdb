using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Time runs past quickly: a bar, and a way out. A visitor on the road ends it.</summary>
public abstract class ProgressLayout : HoursLayout
{
    /// <summary>A long wait takes hardly longer than a short one.</summary>
    private const float LongestSeconds = 4;
    private const float SecondsPerStep = .16f;

    private readonly Label line = new("", TextStyle.Talk) { Fill = Fill.Width };
    private readonly ProgressBar bar = new() { Fill = Fill.Width };
    private readonly float pace;
    private float untilStep;

    protected ProgressLayout(MainHub hub, string title, int steps)
        : base(hub, title, "menu.travel")
    {
        pace = Math.Min(SecondsPerStep, LongestSeconds / Math.Max(1, steps));
        Story.Add(line, bar);
        Sheet.Margin = new(250, 0, 250, 24);
        Sum.Size = Vector2.Zero;
        Sum.Add(Stop);
    }

    protected abstract bool IsOver { get; }

    /// <summary>What is said above the bar, and how full it is.</summary>
    protected abstract (string Text, float Share) Progress { get; }

    protected abstract void Step();

    protected override void Refresh() => (line.Text, bar.Value) = Progress;

    protected override void OnStep()
    {
        if (Stage.Panels.Top != this)
            return;

        for (untilStep -= Stage.StepSeconds; untilStep <= 0 && !HasEnded; untilStep += pace)
            Step();

        if (HasEnded)
            Close();
        else
            Refresh();
    }

    protected override void End() => CloseWithSound();

    /// <summary>Whoever is about and does not come in keeps nobody from anything.</summary>
    private bool HasEnded => IsOver || Life.Visitors.AreHere;
}
