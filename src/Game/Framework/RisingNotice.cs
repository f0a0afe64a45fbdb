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
    private const float SecondsToCome = .15f;
    private const float SecondsToGo = .25f;

    private readonly int lines;
    private float left;
    private int below;
    private float toRise = RisesBy;

    public RisingNotice(string text)
    {
        Anchor = Anchor.Top;
        Padding = new(22, 8);
        left = SecondsToNotice + (text.Length / LettersPerSecond);
        lines = 1 + (text.Length / LettersPerLine);
        Add(new Label(text, TextStyle.Button) { Align = Align.Centre, Fill = lines > 1 ? Fill.Width : Fill.None, Margin = 0 });
        Width = lines > 1 ? Longest : 0;
    }

    /// <summary>No room is left above the others: its time hasn't come.</summary>
    private bool IsWaiting => below > 0 && Top < 0;

    /// <summary>Where a page has the window to itself, it stands beside the title, and further ones below it.</summary>
    private float Top
    {
        get
        {
            var height = (below + lines) * Line;
            var top = Stage.Panels.Leading is { Format: PanelFormat.Spread }
                ? BesideTitle + (below * Line)
                : (Stage.Size.Y / 2) + UsualGround - height;
            return Stage.Panels.Top is { Format: PanelFormat.Note } question ? Math.Min(top, question.ToStage(Vector2.Zero).Y - height) : top;
        }
    }

    protected override void OnEnter()
    {
        Opacity = 0;
        FindGap();
        Place();
    }

    protected override void OnFrame(float passed)
    {
        if (IsWaiting)
        {
            Opacity = 0;
            FindGap();
            return;
        }

        toRise = Math.Max(0, toRise - (passed * PerSecond));
        left -= passed;
        Opacity = left > 0 ? Math.Min(1, Opacity + (passed / SecondsToCome)) : Math.Max(0, 1 + (left / SecondsToGo));
        Place();
        if (left < -SecondsToGo)
            Remove();
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);

    private void Place() => Position = new(0, Math.Max(0, Top) + toRise);

    /// <summary>The lowest one between those that are seen, and after those that have waited longer.</summary>
    private void FindGap()
    {
        below = 0;
        var all = Parent!.Children.OfType<RisingNotice>().ToList();
        var others = all.Where((other, index) => other != this && (index < all.IndexOf(this) || !other.IsWaiting)).OrderBy(other => other.below);
        foreach (var other in others.TakeWhile(other => other.below < below + lines))
            below = Math.Max(below, other.below + other.lines);
    }
}
