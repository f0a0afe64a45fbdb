namespace Mistvale.Screens;

/// <summary>The last three things that happened, newest on top. All go when nothing more does.</summary>
public sealed class BattleLog : Column
{
    private const int MostLines = 3;
    private const float Seconds = 3.6f;

    private float left;

    public BattleLog()
    {
        Width = 350;
        Spacing = 2;
    }

    /// <summary>Where it hangs. It changes sides only while there is nothing to read.</summary>
    public void Hang(bool atRight, float top)
    {
        if (Children.Count == 0)
            Anchor = atRight ? Anchor.TopRight : Anchor.TopLeft;

        Margin = new(20, top, 20, 0);
    }

    public void Write(string text)
    {
        left = Seconds;
        while (Children.Count >= MostLines)
            Children[^1].Remove();

        // The newest comes before all others.
        var first = Children.Count > 0 ? Children[0].Order : 0;
        var line = Add(new Label(text, TextStyle.Second) { Fill = Fill.Width, Align = Anchor == Anchor.TopRight ? Align.End : Align.Start, Outline = Palette.MapPaper, Colour = Palette.Ink, Order = first - 1 });
        if (!IsOnStage)
            return;

        line.Opacity = 0;
        line.FadeTo(1, .15f);
    }

    protected override void OnFrame(float seconds)
    {
        if (Children.Count == 0)
            return;

        left -= seconds;
        Opacity = Math.Clamp(left * 3, 0, 1);
        if (left <= 0)
            Clear();
    }
}
