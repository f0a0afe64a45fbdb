using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>The last three things that happened, newest first, gone when nothing more does.</summary>
public sealed class BattleLog : Column
{
    private const int MostLines = 3;
    private const float Seconds = 3.2f;
    private float left;

    public BattleLog()
    {
        Anchor = Anchor.TopLeft;
        Margin = new(20, 58, 0, 0);
        Width = 330;
        Spacing = 2;
    }

    public void Write(string line)
    {
        left = Seconds;
        Add(new Label(line, TextStyle.Second) { Fill = Fill.Width, Outline = Palette.MapPaper, Colour = Palette.Ink, Order = -(Children.Count > 0 ? -Children[0].Order + 1 : 1) });
        while (Children.Count > MostLines)
            Children[^1].Remove();
    }

    protected override void OnFrame(float seconds)
    {
        left -= seconds;
        Opacity = Math.Clamp(left * 3, 0, 1);
        if (left <= 0 && Children.Count > 0)
            Clear();
    }
}
