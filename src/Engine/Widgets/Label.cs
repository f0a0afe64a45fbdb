namespace Mistvale.Engine;

/// <summary>A text. It wraps where its room ends; for the marks that it may hold see <see cref="MarkedText"/>.</summary>
public class Label : Node
{
    private static readonly Vector2[] Around =
        [new(-1, -1), new(0, -1.4f), new(1, -1), new(-1.4f, 0), new(1.4f, 0), new(-1, 1), new(0, 1.4f), new(1, 1)];

    private string text;
    private TextStyle style;
    private float textScale = 1;
    private int maxLines;
    private bool isPlain;
    private Laid? measured;
    private Laid? shown;

    public Label(string text = "", TextStyle style = TextStyle.Body)
    {
        this.text = text;
        this.style = style;
    }

    public string Text
    {
        get => text;
        set => Change(ref text, value);
    }

    public TextStyle Style
    {
        get => style;
        set => Change(ref style, value);
    }

    /// <summary>Makes the style's letters larger or smaller.</summary>
    public float TextScale
    {
        get => textScale;
        set => Change(ref textScale, value);
    }

    /// <summary>What does not fit ends in an ellipsis. 0 allows any number.</summary>
    public int MaxLines
    {
        get => maxLines;
        set => Change(ref maxLines, value);
    }

    /// <summary>Shows brackets as they stand: for texts that players wrote.</summary>
    public bool IsPlain
    {
        get => isPlain;
        set => Change(ref isPlain, value);
    }

    /// <summary>None takes the style's.</summary>
    public Color? Colour { get; set; }

    public Align Align { get; set; }

    /// <summary>A rim around the letters, which makes them legible on a picture.</summary>
    public Color? Outline { get; set; }

    /// <summary>A soft dark copy below the letters.</summary>
    public bool HasShadow { get; set; }

    public bool IsUnderlined { get; set; }

    /// <summary>Whether an ellipsis stands for the rest; the whole text is then its hover tip.</summary>
    public bool IsCut => shown is { Block.IsCut: true };

    /// <summary>A page beside it tells the whole text, and no hover tip has to.</summary>
    public bool IsToldBeside { get; set; }

    /// <summary>Where its letters stand, which may be much less than the room that it has.</summary>
    public Box Letters
    {
        get
        {
            var size = shown?.Block.Size ?? Vector2.Zero;
            return new(new Vector2((Bounds.Width - size.X) * (int)Align, Bounds.Height - size.Y) / 2, size);
        }
    }

    public override string Says => isPlain ? text : MarkedText.Parse(text).Plain;

    protected internal override HoverTip? TipNow => Tip ?? (IsCut && !IsToldBeside ? new HoverTip(Says) : null);

    protected override Vector2 MeasureContent(Vector2 room) => (measured = Lay(room.X)).Block.Size;

    protected override void ArrangeContent() => shown = Lay(Bounds.Width);

    protected override void Draw(Painter painter)
    {
        if (shown is not { Block: var block } || text == "")
            return;
        var at = new Vector2(0, Letters.Y);
        if (HasShadow)
            painter.Text(block, at + new Vector2(0, 2), Bounds.Width, Align, Palette.Ink * .45f);
        if (Outline is { } rim)
        {
            foreach (var aside in Around)
                painter.Text(block, at + aside * 1.5f, Bounds.Width, Align, rim);
        }

        painter.Text(block, at, Bounds.Width, Align, Colour);
        if (!IsUnderlined)
            return;
        for (var line = 0; line < block.LineCount; line++)
        {
            var wide = block.Lines[line].Width;
            var x = (Bounds.Width - wide) * (int)Align / 2;
            painter.Rectangle(new(x, at.Y + block.BaselineOf(line) + 3, wide, 1.5f), Colour ?? block.Look.Colour);
        }
    }

    // Measuring asks for all kinds of widths; what is shown changes only when the label gets its place.
    private Laid Lay(float width)
    {
        if (shown?.Fits(width) == true)
            return shown;
        if (measured?.Fits(width) == true)
            return measured;
        var marked = isPlain ? MarkedText.AsWritten(text) : MarkedText.Parse(text);
        return new(new(Stage.Services.Fonts, marked, TextLook.Of(style).Scaled(textScale), width, maxLines > 0 ? maxLines : int.MaxValue), width);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        measured = shown = null;
        LayOutAgain();
    }

    private sealed record Laid(TextBlock Block, float Width)
    {
        /// <summary>A text laid for more room stays as it is as long as its widest line fits.</summary>
        public bool Fits(float width) => width <= Width && width >= Block.Size.X;
    }
}
