using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>A line said on the field, for as long as it takes to read.</summary>
public sealed class SpeechBubble : Row
{
    private const float Wide = 250;
    private readonly float seconds;

    public SpeechBubble(BattleUnit unit, string text)
    {
        seconds = Math.Max(2, text.Length * .05f);
        Padding = new(16, 10);
        Add(new Label(text, TextStyle.Second) { Colour = Palette.Ink, Width = text.Length > 34 ? Wide : 0 });
        Position = new(Math.Clamp(unit.Position.X - (Wide / 2), 10, 1000), unit.Position.Y - 250);
    }

    protected override void OnEnter()
    {
        Opacity = 0;
        FadeTo(1, .12f);
        After(seconds, () => FadeTo(0, .25f).Then(Remove));
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Plate, Bounds);
}
