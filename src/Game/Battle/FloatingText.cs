using Mistvale.Battle;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Something short that pops up over a figure, follows it sideways, rises and fades: a number, the name of a move, a find.</summary>
public class FloatingText : Node
{
    private const float Wide = 300;
    private const float RisesBy = 46;
    private const float RiseSeconds = 1.1f;
    private const float FadeSeconds = .3f;
    private const float HardlySeen = .06f;
    private const float Aside = 38;

    private readonly float seconds;
    private float age;
    private float lift;
    private float liftNow;

    protected FloatingText(float height, float seconds, Node content)
    {
        this.seconds = seconds;
        Size = new(Wide, height);
        content.Anchor = Anchor.Centre;
        Add(content);
    }

    internal FigureView? Over { get; set; }

    /// <summary>What a blow cost or a remedy gave. A critical one is a quarter larger.</summary>
    public static FloatingText Number(int amount, string word, bool isCritical)
    {
        var number = new Label(amount > 0 ? $"+{amount}" : $"−{-amount}", TextStyle.Shout)
        {
            TextScale = isCritical ? 1.05f : .84f,
            Colour = amount > 0 ? Palette.Jade : amount < 0 ? Palette.Red : Palette.SoftInk,
            Outline = Palette.LightText,
        };
        var note = new Label(word, TextStyle.Note) { Colour = Palette.Red, Outline = Palette.LightText, Visible = word != "", Margin = new(0, -8, 0, 0) };
        return new FloatingText(word == "" ? 46 : isCritical ? 74 : 64, 1.3f, new Column { Align = Align.Centre, Children = [number, note] });
    }

    public static FloatingText Line(string text, TextTone tone) =>
        new(26, 1.6f, new Label(text, TextStyle.Button) { Colour = ColourOf(tone), Outline = Palette.LightText, MaxLines = 1 });

    /// <summary>A move is used: its name in light letters on a stroke of ink.</summary>
    public static FloatingText Move(string name) => new(38, 1.8f, new InkedName(name));

    /// <summary>Makes room for a newer one.</summary>
    public void Lift(float by)
    {
        lift += by;
        if (age < HardlySeen)
            liftNow = lift;
    }

    protected override void OnEnter()
    {
        Follow();
        Scale = new(1.5f);
        ScaleTo(1, .12f, Ease.BackOut);
    }

    protected override void OnFrame(float passed)
    {
        age += passed;
        liftNow += (lift - liftNow) * Math.Min(1, passed * 20);
        Opacity = Math.Clamp((seconds - age) / FadeSeconds, 0, 1);
        Follow();
        if (age >= seconds)
            Remove();
    }

    private void Follow()
    {
        if (Over is not { } figure)
            return;

        // All rise alike, so that none catches up with the one above.
        var left = 1 - Math.Min(1, age / RiseSeconds);
        var rise = (RisesBy * (1 - (left * left))) + liftNow;
        // Two who stand face to face each have their own column.
        Position = new(figure.Top.X - (Wide / 2) + (figure.Unit.FacesRight ? -Aside : Aside), figure.Top.Y - Height - rise);
    }

    private sealed class InkedName : Row
    {
        public InkedName(string name)
        {
            Padding = new(26, 4, 30, 6);
            Add(new Label(name, TextStyle.Button) { Colour = Palette.LightText, MaxLines = 1 });
        }

        protected override void Draw(Painter painter) => painter.Picture("effects/skill-stroke", Bounds);
    }

    private static Color ColourOf(TextTone tone) => tone switch
    {
        TextTone.Heal => Palette.Jade,
        TextTone.Damage => Palette.Red,
        TextTone.Miss => Palette.SoftInk,
        TextTone.Skill => Palette.Blue,
        _ => Palette.Ink,
    };
}
