namespace Mistvale.Screens;

/// <summary>Rises a little, stays long enough to be read, fades. Several stand above each other, and all above an open question.</summary>
public sealed class RisingNotice : Row
{
    private const float Line = 44;
    private const float Longest = 700;
    private const int LettersPerLine = 70;
    private const float UsualGround = -76;
    private const float AboveRoofs = 112;
    private const float RisesBy = 12;
    private const float PerSecond = 80;
    private const float LeastSeconds = 1.9f;
    private const float LettersPerSecond = 22;

    private readonly int lines;
    private readonly float seconds;
    private int below;
    private float toRise = RisesBy;

    public RisingNotice(string text)
    {
        Anchor = Anchor.Top;
        Padding = new(22, 8);
        Add(new Label(text, TextStyle.Button) { Align = Align.Centre, Margin = 0 });
        seconds = Math.Max(LeastSeconds, text.Length / LettersPerSecond);
        lines = 1 + (text.Length / LettersPerLine);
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

    /// <summary>A sheet that fills the window has no room above it.</summary>
    private void Place()
    {
        var ground = (Stage.Size.Y / 2) + UsualGround;
        if (Stage.Panels.Leading is HoursLayout)
            ground = AboveRoofs;
        if (Stage.Panels.Top is { Format: PanelFormat.Note } question)
            ground = Math.Min(ground, question.ToStage(Vector2.Zero).Y);

        Position = new(0, Math.Max(0, ground - ((below + lines) * Line)) + toRise);
    }
}
