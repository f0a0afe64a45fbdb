namespace Mistvale.Engine;

/// <summary>Shows the tip of what the pointer has rested on for a moment.</summary>
internal sealed class HoverTipLayer : Node
{
    private const float Widest = 300;
    private const float WidestOverBar = 430;
    private const float FromPointer = 20;
    private const float Edge = 8;

    /// <summary>What is lower than this is a bar: its tips open above one of its ends, and those of a list at its side.</summary>
    private const float BarHeight = 160;

    private readonly Stage stage;
    private readonly Column lines = new() { Fill = Fill.Width, Padding = new(14, 9, 14, 12) };
    private readonly NinePatch box = new(Kit.Tip) { Visible = false, Opacity = 0 };
    private readonly Attention attention = new();
    private Node? pointedAt;
    private HoverTip? shown;
    private float rested;

    public HoverTipLayer(Stage stage)
    {
        this.stage = stage;
        Fill = Fill.Both;
        box.Add(lines);
        Add(box);
    }

    protected override void OnFrame(float seconds)
    {
        var pointer = stage.Pointer;
        var now = pointer.Find(pointer.Place, static node => node.TakesPointer || node.TipNow is not null);

        // What has none of its own hides what lies behind it, and speaks for what it is a part of.
        while (now is { TipNow: null })
            now = now.Parent;
        if (now != pointedAt)
            (pointedAt, rested) = (now, 0);
        var isAsked = attention.IsOn(now, pointer);

        // Who has pressed here knows what it is, and looks at what came of it; unless it refused.
        if (pointer.RestsAfterPress && now?.TipNow is not { WhyNot: not "" })
            rested = float.NegativeInfinity;

        // Then he wants the reason, however often he has pressed here before.
        if (pointer.RestsAfterRefusal)
            (isAsked, rested) = (true, Math.Max(0, rested));
        if (isAsked)
            rested += seconds;
        var tip = rested >= HoverTip.Delay && now?.HasBeenSeen == true ? now.TipNow : null;
        if (tip != shown)
            Show(tip);
        if (shown is not null)
            box.Position = BesideFrame() ?? BesidePointer();
    }

    private void Show(HoverTip? tip)
    {
        shown = tip;
        box.Visible = tip is not null;
        if (tip is null)
            return;
        lines.Clear();
        var isShort = tip.Text == "" && tip.WhyNot == "";
        lines.Add(isShort
            ? new Label(tip.Heading, TextStyle.Second) { Colour = Palette.LightText }
            : new Label(tip.Heading, TextStyle.Tab) { Colour = Palette.TipHeading });
        if (!isShort)
            lines.Add(new NinePatch(Kit.TipLine) { Height = 6, Fill = Fill.Width, Margin = new(0, 0, 0, 2) });
        if (tip.Text != "")
            lines.Add(new Label(tip.Text, TextStyle.Second) { Colour = Palette.LightText });
        if (tip.WhyNot != "")
            lines.Add(new Label(tip.WhyNot, TextStyle.Note) { Colour = Palette.TipHeading, TextScale = .95f });
        // As wide as the longest line, up to a width that reads well; over a bar it rather lies low.
        var widest = Frame is { } frame && IsBar(frame) ? WidestOverBar : Widest;
        box.Width = 0;
        box.Width = Math.Min(widest, lines.MeasureTight(new(widest, float.PositiveInfinity)).X);
        box.Opacity = 0;
        box.FadeTo(1, .1f);
    }

    private Node? Frame
    {
        get
        {
            var frame = pointedAt;
            while (frame is { KeepsTipsOut: false })
                frame = frame.Parent;
            return frame;
        }
    }

    private static bool IsBar(Node frame) => frame.Bounds.Height < BarHeight;

    /// <summary>None where there is no frame that wants to be seen, or no room beside it.</summary>
    private Vector2? BesideFrame()
    {
        if (Frame is not { } frame)
            return null;

        var (from, to, size) = (frame.ToStage(Vector2.Zero), frame.ToStage(frame.Bounds.Size), box.Area.Size);
        var pointer = stage.Pointer.Place;
        if (IsBar(frame))
        {
            // At the end that is nearer, for in the middle is what everybody looks at.
            var x = pointer.X < stage.Size.X / 2 ? from.X : to.X - size.X;
            return from.Y - size.Y < Edge ? null : new(x, from.Y - size.Y);
        }

        var y = Math.Clamp(pointer.Y - (size.Y / 2), Edge, stage.Size.Y - size.Y - Edge);
        return to.X + size.X + Edge < stage.Size.X ? new(to.X + Edge, y)
            : from.X - size.X > Edge ? new(from.X - size.X - Edge, y)
            : null;
    }

    private Vector2 BesidePointer()
    {
        var at = stage.Pointer.Place + new Vector2(FromPointer);
        var size = box.Area.Size;
        if (at.X + size.X > stage.Size.X - 8)
            at.X = stage.Pointer.Place.X - size.X - 8;
        if (at.Y + size.Y > stage.Size.Y - 8)
            at.Y = stage.Pointer.Place.Y - size.Y - 8;
        return Vector2.Max(at, new(8));
    }
}
