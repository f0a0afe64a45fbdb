namespace Mistvale.Screens;

/// <summary>A line said on the field, for as long as it takes to read, or as somebody waits for an answer.</summary>
public sealed class SpeechBubble : Node
{
    private const float Wide = 260;
    private const int OneLine = 30;

    private readonly FigureView speaker;
    private readonly Func<bool> isStill;
    private readonly float seconds;

    public SpeechBubble(FigureView speaker, string text, Func<bool> isStill)
    {
        this.speaker = speaker;
        this.isStill = isStill;
        seconds = Math.Max(2, text.Length * .05f);
        Add(new Label(text, TextStyle.Second) { Colour = Palette.Ink, Width = text.Length > OneLine ? Wide : 0, Margin = new(16, 8) });
    }

    protected override void OnEnter()
    {
        Opacity = 0;
        FadeTo(1, .12f).Then().Wait(seconds).Then(FadeOnceAnswered);
    }

    protected override void OnFrame(float passed)
    {
        // Whoever has fallen has said enough.
        if (speaker.IsGone)
        {
            Remove();
            return;
        }

        Position = new(
            Math.Clamp(speaker.Top.X - (Bounds.Width / 2), 8, 1272 - Bounds.Width),
            Math.Max(70, speaker.Top.Y - Bounds.Height - 12));
    }

    private void FadeOnceAnswered()
    {
        if (isStill())
            After(.1f, FadeOnceAnswered);
        else
            FadeTo(0, .25f).Then(Remove);
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Plate, Bounds);
}
