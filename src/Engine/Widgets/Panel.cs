namespace Mistvale.Engine;

/// <summary>
/// A sheet of paper above the scene: title, content, a row of buttons at its foot. Show it with
/// <c>stage.Panels.Show(panel)</c>. Without a height it is as high as its content.
/// </summary>
public class Panel : Node
{
    private const float Side = 32;
    private const float BelowTitle = 90;
    private const float Foot = 20;
    private const float FooterHeight = 40;
    private const float SecondsToBegin = .45f;
    private const float LettersASecond = 100;
    private const float LongestReading = 2;
    private const float LowestSpread = 360;
    private const float HighestSpread = 684;
    private const float FootBelowMiddle = 86;
    private const float RoomForNotices = 176;

    private static readonly Vector2 NoteSize = new(560, 0);
    private static readonly Vector2 PageSize = new(562, 646);
    private static readonly Vector2 SpreadSize = new(1120, 0);

    private readonly Label title = new("", TextStyle.PanelTitle) { Position = new(86, 25), Visible = false, MaxLines = 1 };
    private readonly Picture seal = new("") { Position = new(29, 19), Size = new(48), Visible = false };
    private readonly NinePatch stroke = new(Kit.TitleStroke) { Position = new(Side, 71), Size = new(260, 12), Visible = false };
    private readonly Button closeButton;
    private PanelFormat format;
    private double inSightFrom;
    private bool wasReadOn;
    private bool canClose = true;
    private bool hasCloseButton = true;

    public Panel()
    {
        TakesPointer = true;
        Format = PanelFormat.Note;
        closeButton = new Button("", CloseWithSound)
        {
            Name = "close",
            Icon = "icons/sign.close",
            Size = new(38, 36),
            Anchor = Anchor.TopRight,
            Margin = new(0, 24, 24, 0),
            Sound = null,
            CanFocus = false,
        };
        Add(title, seal, stroke, Content, Footer, closeButton);
        Arrange();
    }

    /// <summary>
    /// Its size and its place. Anything larger than a note takes the place of the panel from which it was opened;
    /// that one comes back when it closes.
    /// </summary>
    public PanelFormat Format
    {
        get => format;
        set
        {
            format = value;
            (Size, Anchor, Margin) = value switch
            {
                // Below the date, down to the edge.
                PanelFormat.Page => (PageSize, Anchor.Right, new(0, 54, 18, 0)),
                PanelFormat.Spread => (SpreadSize, Anchor.Centre, default),
                _ => (NoteSize, Anchor.Centre, default(Insets)),
            };
        }
    }

    /// <summary>Its foot stands where that of the last one stood, so the next question has its buttons there too. Only a long one grows downwards.</summary>
    public bool KeepsItsFoot { get; init; }

    /// <summary>What the panel shows, between title and foot.</summary>
    public Node Content { get; } = new() { Fill = Fill.Both };

    /// <summary>Buttons at the foot, from the right.</summary>
    public Row Footer { get; } = new() { Anchor = Anchor.BottomRight, Spacing = 12, Margin = new(Side, 0, Side, Foot) };

    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            title.Visible = stroke.Visible = value != "";
            Arrange();
        }
    }

    /// <summary>The id of the seal beside the title, as in "menu.companions".</summary>
    public string Seal
    {
        get => seal.Id;
        set
        {
            seal.Id = value == "" ? "" : "seals/" + value;
            seal.Visible = value != "";
            Arrange();
        }
    }

    /// <summary>Whether the player may close it: by its button or by Escape.</summary>
    public bool CanClose
    {
        get => canClose;
        set
        {
            canClose = value;
            closeButton.Visible = value && hasCloseButton;
        }
    }

    /// <summary>Small panels whose foot says how to go on need no button in the corner.</summary>
    public bool HasCloseButton
    {
        get => hasCloseButton;
        set
        {
            hasCloseButton = value;
            closeButton.Visible = value && canClose;
        }
    }

    /// <summary>It asks nothing. Space closes it too, which reads talks on.</summary>
    public bool IsOnlyRead { get; init; }

    /// <summary>With a ruled frame, or plain for small ones.</summary>
    public bool IsFramed { get; set; } = true;

    /// <summary>Darkens what lies behind: for questions that must be answered first.</summary>
    public bool DimsBehind { get; set; }

    /// <summary>Runs when somebody presses what the panel leaves in sight.</summary>
    public Action? PressedBeside { get; set; }

    public bool IsOpen { get; private set; }

    /// <summary>Runs once it is closed, by whomever.</summary>
    public event Action? Closed;

    public override string Says => title.Says;

    /// <summary>Closes without a sound. It may be shown again.</summary>
    public void Close()
    {
        if (IsOpen)
            Stage.Panels.Close(this);
    }

    public void CloseWithSound()
    {
        PlaySound("panel-close");
        Close();
    }

    /// <summary>It came up: the moment to fill it anew.</summary>
    protected virtual void OnOpen()
    {
    }

    protected virtual void OnClose()
    {
    }

    protected internal override bool OnKey(KeyPress key)
    {
        if (key.Key == Keys.Enter || (key.Key == Keys.Space && IsOnlyRead))
            return PressMainButton();
        if (key.Key != Keys.Escape || !CanClose)
            return false;
        CloseWithSound();
        return true;
    }

    /// <summary>Enter says yes, but whoever reads on by it says nothing to a question that he can't have read yet.</summary>
    private bool PressMainButton()
    {
        var buttons = Footer.Children.OfType<Button>().Where(button => button.IsShown).ToList();
        if (buttons.FindLast(button => button.IsMain) is not { } main)
            return false;
        var isQuestion = format == PanelFormat.Note && buttons.Count > 1;
        if (!main.IsDeliberate && (!isQuestion || !wasReadOn || Stage.Watched - inSightFrom >= TimeToRead()))
            main.Press();
        return true;
    }

    private float TimeToRead() =>
        SecondsToBegin + Math.Min(LongestReading, Content.Walk().OfType<Label>().Where(label => label.IsShown).Sum(label => label.Text.Length) / LettersASecond);

    protected override void Draw(Painter painter) => painter.Sheet(Bounds, IsFramed);

    protected override void OnLeave()
    {
        if (IsOpen)
            Stage.Panels.Forget(this);
    }

    internal void TellOpened()
    {
        IsOpen = true;
        TellInSight();
        OnOpen();
    }

    /// <summary>Nobody can have read it before this moment.</summary>
    internal void TellInSight()
    {
        (inSightFrom, wasReadOn) = (Stage.Watched, Stage.Keyboard.IsInUse);
        ComeUp();
    }

    internal void TellClosed()
    {
        IsOpen = false;
        OnClose();
        Closed?.Invoke();
    }

    /// <summary>
    /// However much it has to say, its foot stays in sight. What scrolls may grow while it is read, so a large sheet that
    /// holds such a thing is always as high as can be.
    /// </summary>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        var needed = base.MeasureContent(room);
        if (format == PanelFormat.Spread)
            needed.Y = Math.Clamp(Content.Walk().Any(node => node.Clips) ? HighestSpread : needed.Y, Width < SpreadSize.X ? 0 : LowestSpread, HighestSpread);

        return Vector2.Min(needed, new(float.PositiveInfinity, room.Y - (2 * Foot)));
    }

    protected override void ArrangeContent()
    {
        Arrange();
        if (KeepsItsFoot)
            Position = new(0, Math.Max(FootBelowMiddle - (Bounds.Height / 2), Math.Min(0, RoomForNotices + ((Bounds.Height - Stage.Size.Y) / 2))));

        base.ArrangeContent();
    }

    private void Arrange()
    {
        var hasTitle = title.Visible || seal.Visible;
        var hasFooter = Footer.Children.Count > 0;
        Content.Margin = new(Side, hasTitle ? BelowTitle : Side, Side, hasFooter ? Foot + FooterHeight + 12 : Side);

        // Whatever needs no title begins with a picture, which has a corner to spare.
        closeButton.Margin = hasTitle ? new(0, 24, 24, 0) : new(0, Side + 8, Side + 8, 0);
        title.Position = title.Position with { X = seal.Visible ? 86 : Side };
    }
}
