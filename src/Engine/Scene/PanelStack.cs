namespace Mistvale.Engine;

/// <summary>The open panels. Only the top one hears clicks and keys; Escape closes it.</summary>
public sealed class PanelStack
{
    private readonly Stage stage;
    private readonly Node layer;
    private readonly List<Panel> open = [];

    internal PanelStack(Stage stage, Node layer)
    {
        this.stage = stage;
        this.layer = layer;
    }

    public Panel? Top => open.Count > 0 ? open[^1] : null;

    /// <summary>From the lowest to the top.</summary>
    public IReadOnlyList<Panel> Open => open;

    /// <summary>The last one that is more than a note: what the player reads, whatever is asked above it.</summary>
    public Panel? Leading => open.FindLast(panel => panel.Format != PanelFormat.Note);

    /// <summary>Shows the panel above all others; one that is open already comes to the top.</summary>
    public T Show<T>(T panel) where T : Panel
    {
        LetGo();
        if (open.Remove(panel))
        {
            open.Add(panel);
            panel.Parent!.Order = layer.Children[^1].Order + 1;
            ShowWhatIsRead();
            return panel;
        }

        open.Add(panel);
        layer.Add(new Sheet(panel) { Order = layer.Children.Count > 0 ? layer.Children[^1].Order : 0 }).Rise();
        ShowWhatIsRead();
        panel.TellOpened();
        return panel;
    }

    public void CloseAll()
    {
        while (Top is { } panel)
            panel.Close();
    }

    /// <summary>Takes them all away without asking or telling anybody: something in them is broken.</summary>
    public void DropAll()
    {
        open.Clear();
        layer.Clear();
    }

    internal void Close(Panel panel)
    {
        var sheet = (Sheet)panel.Parent!;
        Forget(panel);
        sheet.Sink();
    }

    internal void Forget(Panel panel)
    {
        if (!open.Remove(panel))
            return;
        LetGo();
        ShowWhatIsRead();
        panel.TellClosed();
    }

    /// <summary>Nothing is seen below the leading panel, and of the notes above it only the last: no sheet lies on a sheet.</summary>
    private void ShowWhatIsRead()
    {
        var first = open.FindLastIndex(panel => panel.Format != PanelFormat.Note);
        for (var i = 0; i < open.Count; i++)
            ((Sheet)open[i].Parent!).IsCovered = i < first || (i > first && i < open.Count - 1);
    }

    // Whoever hears clicks and keys has changed.
    private void LetGo()
    {
        stage.Pointer.LetGo();
        stage.Keyboard.Focus = null;
    }

    /// <summary>Holds one panel while it comes and goes, so that the panel's own place stays untouched.</summary>
    private sealed class Sheet : Node
    {
        private const float Way = 14;
        private readonly Panel panel;
        private bool isCovered;

        public Sheet(Panel panel)
        {
            this.panel = panel;
            Fill = Fill.Both;
            Add(panel);
        }

        /// <summary>Another panel has taken its place for now.</summary>
        public bool IsCovered
        {
            set
            {
                if (isCovered == value)
                    return;
                isCovered = value;
                FadeTo(value ? 0 : 1, .12f);

                // A question may have come up below a notice.
                if (!value && panel.Format == PanelFormat.Note)
                    panel.TellInSight();
            }
        }

        public void Rise()
        {
            Opacity = 0;
            Scale = new(.98f);
            Position = new(0, Way);
            FadeTo(1, .18f, Ease.CubicOut).ScaleTo(1, .18f).MoveTo(0, 0, .18f);
        }

        public void Sink() =>
            FadeTo(0, .12f, Ease.CubicIn).ScaleTo(.98f, .12f, Ease.CubicIn).MoveTo(0, Way, .12f, Ease.CubicIn).Then(Remove);

        protected override void Draw(Painter painter)
        {
            if (panel.DimsBehind)
                painter.Rectangle(Bounds.Shrink(-40), Palette.Ink * .35f);
        }
    }
}
