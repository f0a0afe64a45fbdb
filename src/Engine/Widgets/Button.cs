namespace Mistvale.Engine;

/// <summary>A button with words, an icon or both. The main one of a panel is red and stands at the right.</summary>
public class Button : Pressable
{
    private const float LeastWidth = 120;
    private const float UsualHeight = 40;
    private const float Sinks = 1.5f;

    private readonly Row content = new() { Anchor = Anchor.Centre, Spacing = 8, Padding = new(18, 0) };
    private readonly Label label = new("", TextStyle.Button) { MaxLines = 1 };
    private Picture? icon;

    public Button(string text = "", Action? clicked = null)
    {
        Clicked = clicked;
        label.Text = text;
        label.Visible = text != "";
        content.Add(label);
        Add(content);
    }

    public string Text
    {
        get => label.Text;
        set
        {
            if (IsOnStage && value != label.Text)
                ComeUp(Pointer.SecondsApart);

            label.Text = value;
            label.Visible = value != "";
        }
    }

    public bool IsMain { get; set; }

    /// <summary>It costs something or can't be undone, and nobody asks again. Enter, with which one reads on, leaves it alone.</summary>
    public bool IsDeliberate { get; set; }

    /// <summary>One of many in a column: while it can't be pressed, its words stand there without a board.</summary>
    public bool IsQuiet { get; set; }

    /// <summary>The id of a white picture, shown before the words.</summary>
    public string? Icon
    {
        get => icon?.Id;
        set
        {
            icon?.Remove();
            icon = value is null ? null : new(value) { Size = new(24), Order = -1 };
            if (icon is not null)
                content.Add(icon);
        }
    }

    public override string Says => label.Says;

    /// <summary>It may stand where another one was pressed, and the second half of a double click is for neither.</summary>
    protected override void OnShow() => ComeUp(Pointer.SecondsApart);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var needed = content.MeasureTight(room);
        return new(Text == "" ? Math.Max(UsualHeight, needed.X) : Math.Max(LeastWidth, needed.X), UsualHeight);
    }

    protected internal override void OnTouchChanged()
    {
        if (IsOnStage)
            content.MoveTo(0, IsPressed && IsEnabled ? Sinks : 0, .06f);
    }

    protected override void Draw(Painter painter)
    {
        var colour = !IsEnabled ? Palette.FaintInk : IsMain ? Palette.LightText : Palette.Ink;
        label.Colour = colour;
        if (icon is not null)
            icon.Tint = colour;
        if (IsEnabled || !IsQuiet)
            painter.Part(Look(), Bounds);
    }

    private KitPart Look() => (IsEnabled, IsMain, IsPressed, IsHovered) switch
    {
        (false, _, _, _) => Kit.ButtonDisabled,
        (_, true, true, _) => Kit.MainButtonPressed,
        (_, true, _, true) => Kit.MainButtonHover,
        (_, true, _, _) => Kit.MainButton,
        (_, _, true, _) => Kit.ButtonPressed,
        (_, _, _, true) => Kit.ButtonHover,
        _ => Kit.Button,
    };
}
