/*
 * Keeps one line of text and two indexes, caret and mark, with the selection between them. Both
 * count the gaps between letters, from 0 to the length of the text, and must stay in that range.
 * Typing, pasting, cutting and erasing go through Insert, which hands the new line to Text; the
 * setter drops the laid-out block and runs Changed. Lay builds the block again when it is next
 * needed, and drawing and pointer both measure by it.
 */
namespace Mistvale.Engine;

/// <summary>One line to write in, with caret, selection, copy and paste.</summary>
public class TextBox : Node
{
    private const float Side = 12;
    private const float BlinkSeconds = .5f;

    private string text = "";
    private TextBlock? block;
    private int caret;

    // The other end of the selection; at the caret when nothing is selected.
    private int mark;
    /// <summary>
    /// How far the line is shifted to the left. Draw sets it and GapAt adds it, so a press is
    /// measured against the line as last drawn.
    /// </summary>
    private float scrolled;
    private double lastTouch;

    public TextBox(string text = "")
    {
        this.text = text;
        caret = mark = text.Length;
        TakesPointer = CanFocus = true;
    }

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;
            text = value.Length > Limit ? value[..Limit] : value;
            block = null;
            // The caret stays where it was if the new text is long enough; a selection is dropped.
            caret = mark = Math.Min(caret, text.Length);
            Changed?.Invoke(text);
        }
    }

    /// <summary>Shows a dot for each letter, and gives none away: for passwords.</summary>
    public bool IsHidden { get; init; }

    /// <summary>The most letters it takes.</summary>
    public int Limit { get; set; } = 200;

    /// <summary>Which letters it takes; none means all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>What stands there in soft ink while it is empty.</summary>
    public string Hint { get; set; } = "";

    public Action<string>? Changed { get; set; }

    /// <summary>Runs when Enter is pressed.</summary>
    public Action? Entered { get; set; }

    public string Selected => text[Math.Min(caret, mark)..Math.Max(caret, mark)];

    public override string Says => Written;

    public void SelectAll() => (mark, caret) = (0, text.Length);

    protected override Vector2 MeasureContent(Vector2 room) => new(220, 40);

    protected internal override void OnTouchChanged() => Touch();

    protected internal override void OnPress(Vector2 at)
    {
        // One click puts both ends here. A drag then moves the caret alone, and so selects from
        // this place.
        caret = GapAt(at);
        if (Stage.Pointer.Clicks == 1)
            mark = caret;
        else if (Stage.Pointer.Clicks == 2)
            (mark, caret) = (WordStart(caret), WordEnd(caret));
        else
            SelectAll();
        Touch();
    }

    protected internal override bool OnDragStart(Vector2 at) => true;

    protected internal override void OnDrag(Vector2 at, Vector2 moved)
    {
        caret = GapAt(at);
        Touch();
    }

    protected internal override void OnLetter(char letter) => Insert(letter.ToString());

    protected internal override bool OnKey(KeyPress key)
    {
        switch (key.Key)
        {
            case Keys.Left:
                // Without Shift or Control, an arrow first drops a selection by going to its near
                // end, and moves by a letter only when there is none.
                MoveCaret(key.Control ? WordStart(caret) : Selected != "" && !key.Shift ? Math.Min(caret, mark) : caret - 1, key.Shift);
                break;
            case Keys.Right:
                MoveCaret(key.Control ? WordEnd(caret) : Selected != "" && !key.Shift ? Math.Max(caret, mark) : caret + 1, key.Shift);
                break;
            case Keys.Home:
                MoveCaret(0, key.Shift);
                break;
            case Keys.End:
                MoveCaret(text.Length, key.Shift);
                break;
            case Keys.Back:
                Erase(key.Control ? WordStart(caret) : caret - 1);
                break;
            case Keys.Delete:
                Erase(key.Control ? WordEnd(caret) : caret + 1);
                break;
            // Without a handler Enter reaches the default case, which leaves the key to others.
            case Keys.Enter when Entered is not null:
                Entered();
                break;
            case Keys.A when key.Control:
                SelectAll();
                break;
            case Keys.C when key.Control:
                Copy();
                break;
            case Keys.X when key.Control:
                // Copy does nothing for hidden text, yet the selection is still removed.
                Copy();
                Insert("");
                break;
            case Keys.V when key.Control:
                Insert(Stage.Services.Clipboard.Text);
                break;
            default:
                // Letters come by themselves; nobody else may take their keys.
                return key is { Control: false, Key: >= Keys.Space and <= Keys.Z and not (Keys.Up or Keys.Down) };
        }

        Touch();
        return true;
    }

    protected override void Draw(Painter painter)
    {
        painter.Part(Kit.TextBox, Bounds);
        var room = Bounds.Shrink(new(Side, 6));
        var line = Lay();
        // Has to come before start is worked out, which depends on the new shift.
        ScrollToCaret(line, room.Width);
        var start = new Vector2(room.X - scrolled, (Bounds.Height - line.Size.Y) / 2);
        painter.PushClip(room.Shrink(new(-2, 0)));
        if (text == "" && Hint != "" && !HasFocus)
            painter.Text(new(Stage.Services.Fonts, Hint, TextLook.Of(TextStyle.Note)), start + new Vector2(0, 2), colour: Palette.FaintInk);
        if (HasFocus && Selected != "")
        {
            var (from, to) = (line.StartOf(Math.Min(caret, mark)), line.StartOf(Math.Max(caret, mark)));
            painter.Rectangle(new(start.X + from, room.Y, to - from, room.Height), Palette.ChosenRow);
        }

        painter.Text(line, start);
        // Counted from the last touch, so the caret shows at once: after .3 seconds the count is 0
        // and it is seen, after .7 it is 1 and it is not.
        if (HasFocus && (int)((Stage.Time - lastTouch) / BlinkSeconds) % 2 == 0)
            painter.Rectangle(new(start.X + line.StartOf(caret), room.Y + 2, 1.5f, room.Height - 4), Palette.Ink);
        painter.PopClip();
    }

    private string Written => IsHidden ? new string('•', text.Length) : text;

    /// <summary>
    /// Laid out from Written, so a hidden text is measured by its dots. There is one for each
    /// letter, which keeps the indexes valid.
    /// </summary>
    private TextBlock Lay() =>
        block ??= new(Stage.Services.Fonts, MarkedText.AsWritten(Written), TextLook.Of(TextStyle.Body), float.PositiveInfinity, 1);

    private int GapAt(Vector2 at) => Lay().GapAt(at.X - Side + scrolled);

    private void ScrollToCaret(TextBlock line, float room)
    {
        var at = line.StartOf(caret);
        // Moves no further than it must: with the caret at 500 and room for 196, a shift of 0
        // becomes 304, while 350 stays.
        scrolled = Math.Clamp(scrolled, at - room, at);
        // When the text has become shorter, this takes back the shift that would leave empty room
        // behind its end.
        scrolled = Math.Clamp(scrolled, 0, Math.Max(0, line.Size.X - room));
    }

    // The caret shows for a while after each touch.
    private void Touch() => lastTouch = IsOnStage ? Stage.Time : 0;

    private void MoveCaret(int to, bool selects)
    {
        caret = Math.Clamp(to, 0, text.Length);
        if (!selects)
            mark = caret;
    }

    private void Copy()
    {
        if (Selected != "" && !IsHidden)
            Stage.Services.Clipboard.Text = Selected;
    }

    private void Erase(int to)
    {
        // With nothing selected, the mark goes to the far side of what shall vanish, and the empty
        // Insert removes what lies between. At either end of the text the limit leaves both
        // together, and nothing happens.
        if (Selected == "")
            mark = Math.Clamp(to, 0, text.Length);
        Insert("");
    }

    /// <summary>Puts letters in place of what is selected, as many as there is room for.</summary>
    private void Insert(string letters)
    {
        var (from, to) = (Math.Min(caret, mark), Math.Max(caret, mark));
        // What is replaced gives its room back: with a Limit of 200, 198 letters and 5 of them
        // selected, 7 may come in.
        var free = Limit - text.Length + (to - from);
        // Control characters go first, so a pasted line break can't split the line. Refused
        // letters use up no room, because they are dropped before the counting.
        var taken = new string([.. letters.Where(letter => !char.IsControl(letter) && Accepts?.Invoke(letter) != false).Take(Math.Max(0, free))]);
        // An empty insert goes on when something is selected: that is how erasing and cutting
        // work.
        if (taken == "" && from == to)
            return;
        var changed = text[..from] + taken + text[to..];
        // Before Text is set, because its setter keeps this caret and runs Changed, whose handler
        // should find it in its new place.
        caret = mark = from + taken.Length;
        Text = changed;
    }

    /// <summary>
    /// Passes spaces first and then the word: from the end of "one two " it goes to 4.
    /// </summary>
    private int WordStart(int from)
    {
        while (from > 0 && text[from - 1] == ' ')
            from--;
        while (from > 0 && text[from - 1] != ' ')
            from--;
        return from;
    }

    /// <summary>
    /// The other way round, the rest of the word and then the spaces, so it ends where the next
    /// word begins: from 1 in "one two" it goes to 4.
    /// </summary>
    private int WordEnd(int from)
    {
        while (from < text.Length && text[from] != ' ')
            from++;
        while (from < text.Length && text[from] == ' ')
            from++;
        return from;
    }
}
