namespace Mistvale.Screens;

/// <summary>Rises a little, stays long enough to be read, fades. None covers another, or an open question.</summary>
public sealed class RisingNotice : Row
{
    private const float Line = 44;
    private const float Longest = 700;
    private const int LettersPerLine = 70;
    private const float UsualGround = -76;
    private const float BesideTitle = 58;
    private const float RisesBy = 12;
    private const float PerSecond = 80;
    private const float SecondsToNotice = 1.5f;
    private const float LettersPerSecond = 20;

    private readonly int lines;
    private readonly float seconds;
    private int below;
    private float toRise = RisesBy;

    public RisingNotice(string text)
    {
        Anchor = Anchor.Top;
        Padding = new(22, 8);
        seconds = SecondsToNotice + (text.Length / LettersPerSecond);
        lines = 1 + (text.Length / LettersPerLine);
        Add(new Label(text, TextStyle.Button) { Align = Align.Centre, Fill = lines > 1 ? Fill.Width : Fill.None, Margin = 0 });
        Width = lines > 1 ? Longest : 0;
    }

    protected override void OnEnter()
    {
        var others = Parent!.Children.OfType<RisingNotice>().Where(other => other != this).OrderBy(other => other.below);
        foreach (var other in others.TakeWhile(other => other.below < below + lines))
            below = Math.Max(below, other.below + other.lines);

        Opacity = 0;
        Place();
        FadeTo(1, .15f);
        After(seconds, () => FadeTo(0, .25f).Then(Remove));
    }

    protected override void OnFrame(float passed)
    {
        toRise = Math.Max(0, toRise - (passed * PerSecond));
        Place();
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);

    /// <summary>Where a page has the window to itself, it stands beside the title, and further ones below it.</summary>
    private void Place()
    {
        var height = (below + lines) * Line;
        var top = Stage.Panels.Leading is { Format: PanelFormat.Spread }
            ? BesideTitle + (below * Line)
            : (Stage.Size.Y / 2) + UsualGround - height;
        if (Stage.Panels.Top is { Format: PanelFormat.Note } question)
            top = Math.Min(top, question.ToStage(Vector2.Zero).Y - height);

        Position = new(0, Math.Max(0, top) + toRise);
    }
}
