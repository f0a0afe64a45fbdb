using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Rises a little, stays long enough to be read, fades. Several stand below each other.</summary>
public sealed class RisingNotice : Row
{
    private const float Line = 44;
    private const float Longest = 700;

    public RisingNotice(string text)
    {
        Anchor = Anchor.Centre;
        Padding = new(22, 8);
        Add(new Label(text, TextStyle.Button) { Align = Align.Centre, Margin = 0 });
        Width = text.Length > 70 ? Longest : 0;
    }

    protected override void OnEnter()
    {
        var above = Parent!.Children.OfType<RisingNotice>().Count(other => other != this);
        var height = -120 + (above * Line);
        Position = new(0, height + 12);
        Opacity = 0;
        FadeTo(1, .15f).MoveTo(0, height, .15f);
        After(1.75f, () => FadeTo(0, .25f).Then(Remove));
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
}
