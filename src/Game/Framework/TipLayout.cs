using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// The notice that a player closes. What is said while one is up is added to it; questions lie above it.
/// </summary>
public sealed class TipLayout : Panel
{
    private const int ShortText = 60;

    private readonly Stage stage;
    private readonly Label message = new() { Fill = Fill.Width };
    private readonly List<Action> whenClosed = [];
    private readonly Queue<string> waiting = [];

    public TipLayout(Stage stage)
    {
        this.stage = stage;
        IsFramed = HasCloseButton = false;
        KeepsItsFoot = IsOnlyRead = true;
        Content.Add(new ScrollView(message));
        Footer.Add(new Button(FrameTexts.Good, CloseWithSound) { IsMain = true });
    }

    /// <summary>A plain notice.</summary>
    public void ShowTip(string text) => ShowInfo("", text);

    public void ShowInfo(string title, string text)
    {
        // Whatever takes this one away has not read what came meanwhile.
        if (IsOpen && !CanClose)
        {
            waiting.Enqueue(text);
            return;
        }

        if (IsOpen)
        {
            Say($"{message.Text}\n\n{text}");
            return;
        }

        Title = title;
        Say(text);
        stage.Panels.Show(this);
        PlaySound("notice");
    }

    /// <summary>Only the program closes it, once what it waits for is done.</summary>
    public void ShowWaiting(string text)
    {
        ShowTip(text);
        CanClose = Footer.Visible = false;
    }

    /// <summary>Comes up after the notice that is on show, and calls back when the player has closed it.</summary>
    public void ShowThen(string text, Action? closed)
    {
        if (closed is not null)
            whenClosed.Add(closed);

        if (IsOpen)
            waiting.Enqueue(text);
        else
            ShowTip(text);
    }

    public void AskConfirm(string question, Action? yes, Action? no = null, string? yesCaption = null, string? noCaption = null) =>
        stage.Panels.Show(new ChoicePrompt(question, yesCaption ?? FrameTexts.Yes, noCaption ?? FrameTexts.No, yes, no));

    /// <summary>Takes the notice away as if it had been read.</summary>
    public void HideTip()
    {
        CanClose = Footer.Visible = true;
        Close();
    }

    /// <summary>What comes up after it waits until it has been read.</summary>
    protected override void OnFrame(float seconds)
    {
        if (stage.Panels.Top != this && IsOpen)
            stage.Panels.Show(this);
    }

    protected override void OnClose()
    {
        if (!CanClose)
            return;

        if (waiting.TryDequeue(out var next))
        {
            ShowTip(next);
            return;
        }

        var told = whenClosed.ToArray();
        whenClosed.Clear();
        foreach (var closed in told)
            closed();
    }

    private void Say(string text)
    {
        message.Text = text;
        message.Align = text.Length > ShortText || text.Contains('\n') ? Align.Start : Align.Centre;
    }
}
