using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>Something short that pops up over a figure, rises a little and fades: the name of a move, a find, "missed".</summary>
public class FloatingText : Node
{
    private const float Wide = 360;
    private const float RisesBy = 20;
    private const float RiseSeconds = .3f;
    private const float FadeSeconds = .3f;

    private readonly float seconds;
    private float age;
    private Vector2 place;
    private float high;
    private Vector2 stood;
    private Box atRest;
    private float liftNow;

    protected FloatingText(float height, float seconds, Node content)
    {
        this.seconds = seconds;
        Size = new(Wide, height);
        content.Anchor = Anchor.Centre;
        Add(content);
    }

    /// <summary>Over whom it stands.</summary>
    internal FigureView? Over { get; set; }

    /// <summary>Where that is.</summary>
    internal FieldView? Field { get; set; }

    /// <summary>What it covers once it has come to rest.</summary>
    internal Box Covers => atRest with { X = atRest.X + Way.X, Y = atRest.Y + Way.Y };

    /// <summary>It has nothing to do with the blow that was struck, and is read to its end.</summary>
    internal bool TakesItsTime { get; private protected init; }

    /// <summary>It is about the person, and not about the place where it happened.</summary>
    protected bool GoesAlong { get; init; }

    /// <summary>The victor steps into the place, and would be taken for the one whom it is about.</summary>
    private bool GoesWithTheFallen => Over is { Unit.IsDown: true };

    /// <summary>How far it has come since. Over whoever stands or falls at the edge of the field it keeps within what one sees.</summary>
    private Vector2 Way
    {
        get
        {
            if (Field?.Window is not { } window)
                return Vector2.Zero;

            var way = GoesAlong || GoesWithTheFallen ? Mark - stood : Vector2.Zero;
            var least = window.X - atRest.X;
            return way with { X = Math.Clamp(way.X, least, Math.Max(least, window.Right - atRest.Right)) };
        }
    }

    private float WidthOfWords => MeasureContent(new(Wide * 2, Height)).X;

    private Vector2 Mark => Vector2.Lerp(Over!.Feet, Over.Top, high);

    public static FloatingText Line(string text, TextTone tone) =>
        new(26, 1.6f, new Label(text, TextStyle.Button) { Colour = ColourOf(tone), Outline = Palette.LightText, MaxLines = 1 });

    /// <summary>It is to be read, whatever happens meanwhile.</summary>
    public static FloatingText Remark(string text) =>
        new(26, 2.6f, new Label(text, TextStyle.Button) { Outline = Palette.LightText, MaxLines = 1 }) { TakesItsTime = true };

    /// <summary>A move is used: its name in light letters on a stroke of ink.</summary>
    public static FloatingText Move(string name) => new(38, 1.8f, new InkedName(name));

    /// <summary>Finds its place: its lower edge stands in the middle over this point.</summary>
    /// <param name="point">Where that is now.</param>
    /// <param name="high">How far up that is from the feet: 1 over the head.</param>
    internal void StandAt(Vector2 point, float high = 1)
    {
        var wide = WidthOfWords;
        place = point - new Vector2(0, Height);
        this.high = high;
        stood = Mark;
        atRest = new(point.X - (wide / 2), place.Y, wide, Height);
        Follow();
    }

    /// <summary>Something else is about to be seen.</summary>
    internal void Hurry()
    {
        if (!TakesItsTime)
            age = Math.Max(age, seconds - FadeSeconds);
    }

    /// <summary>Makes room for a newer one.</summary>
    internal void Lift(float by)
    {
        place.Y -= by;
        liftNow -= by;
        atRest = atRest with { Y = place.Y };
    }

    /// <summary>It has more to say: seen anew.</summary>
    protected void PopAgain()
    {
        var wide = WidthOfWords;
        atRest = atRest with { X = atRest.Centre.X - (wide / 2), Width = wide };
        age = Math.Min(age, RiseSeconds);
        Scale = new(1.25f);
        ScaleTo(1, .12f, Ease.BackOut);
    }

    protected override void OnEnter()
    {
        Scale = new(1.5f);
        ScaleTo(1, .12f, Ease.BackOut);
    }

    protected override void OnFrame(float passed)
    {
        age += passed;
        liftNow -= liftNow * Math.Min(1, passed * 18);
        Opacity = Math.Min(Math.Clamp((seconds - age) / FadeSeconds, 0, 1), GoesWithTheFallen ? Over!.Opacity : 1);
        Follow();
        if (age >= seconds)
            Remove();
    }

    private void Follow()
    {
        var left = 1 - Math.Min(1, age / RiseSeconds);
        Position = Way + new Vector2(place.X - (Wide / 2), place.Y - liftNow + (RisesBy * left * left));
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
