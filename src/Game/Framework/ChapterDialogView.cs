using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// Reads a conversation: one line at a time, faces behind the sheet, answers at its right. A click anywhere,
/// Enter or Space goes on. Escape skips what is said up to the next question, or to the blue line that says what to do; of
/// the answers it picks the one that says goodbye. Numbers pick any.
/// </summary>
public sealed class ChapterDialogView : BaseLayout
{
    /// <summary>Whoever reads on presses about once a second. What costs something waits so long after a talk.</summary>
    public const float SecondsToLookUp = 1;

    // Beside the words there is room for so many answers; more of them stand in two columns, if they are short.
    private const int FewAnswers = 4;
    private const int ShortAnswer = 40;
    private const float AnswersWidth = 390;
    private const float ShortAnswersWidth = 330;
    private const float LongAnswersWidth = 600;

    // With the last words of a life, the heir takes the lamp from the ground.
    private const float SecondsToTakeIt = .7f;
    private static readonly Vector2 ToTheHeir = new(-78, -52);

    private readonly DialogueQueue queue;
    private readonly TalkingFace guest = new(Anchor.BottomLeft, looksRight: true);
    private readonly TalkingFace host = new(Anchor.BottomRight, looksRight: false);
    private readonly Label name = new("", TextStyle.Speaker) { MaxLines = 1 };
    private readonly Label role = new("", TextStyle.Note) { MaxLines = 1, Colour = Palette.SoftInk, Margin = new(0, -5, 0, 0) };
    private readonly Picture seal = new("") { Size = new(48) };
    private readonly Row heading = new() { Spacing = 14, Align = Align.Centre };
    private readonly Label words = new("", TextStyle.Talk) { Fill = Fill.Width };

    /// <summary>Always at the same spot at the foot, where the words leave room for it.</summary>
    private readonly Row hint = new() { Anchor = Anchor.BottomRight, Margin = new(0, 0, 80, 42), Spacing = 26 };
    private readonly Pressable skip;
    private readonly Node footLine = new() { Height = 14 };

    private readonly Row answers = new AnswerRoom { Spacing = 14, Align = Align.Start };
    private readonly List<AnswerRow> choices = [];
    private readonly PaperSheet offer = new() { Anchor = Anchor.BottomRight, Width = 480, Padding = new(30, 26, 30, 30), Margin = new(0, 0, 40, 8), Visible = false };
    private readonly TaskCard card;

    /// <summary>The one that is handed on.</summary>
    private readonly OldLamp lamp = new() { Scale = new(.36f) };
    private HoursScene? lastEvening;
    private DialogueEntry? shown;
    private Action? pendingTap;
    private bool isWaiting;

    public ChapterDialogView(MainHub hub)
        : base(hub)
    {
        queue = Life.Dialogue;
        Format = PanelFormat.Spread;
        Size = Vector2.Zero;
        Fill = Fill.Both;
        CanClose = false;
        heading.Add(seal, new Column { Children = [name, role] });
        skip = new Pressable { Clicked = Skip, CanFocus = false, Children = [new Label(FrameTexts.Skip, TextStyle.Note) { Colour = Palette.SoftInk, IsUnderlined = true }] };
        hint.Add(skip, new Label(FrameTexts.GoOn, TextStyle.Note) { Colour = Palette.SoftInk });
        card = offer.Add(new TaskCard(hub) { Fill = Fill.Width });
        var sheet = new SpeechSheet
        {
            LeastHeight = 226,
            Align = Align.End,
            Children =
            [
                new Column { Fill = Fill.Both, Spacing = 8, Children = [heading, words, footLine] },
                answers,
            ],
        };

        // However high the sheet grows, whoever talks stands behind its upper edge.
        Add(new Column { Fill = Fill.Both, Children = [new Node { Fill = Fill.Both, Children = [guest, host, offer] }, sheet] }, hint);
        queue.Shown += Begin;
        queue.Resumed += GoOn;
        Life.Messages.Subscribe<PanelHidden>(_ => hub.After(0, ComeIn));
    }

    /// <summary>Whether an answer is awaited; a click then does nothing.</summary>
    public bool AwaitsAnswer => shown is DialogueChoice;

    /// <summary>Shows what comes next, or ends the conversation.</summary>
    public void Advance()
    {
        if (AwaitsAnswer)
            return;

        // What a line leaves behind may add lines, ask a question or open a panel.
        if (pendingTap is { } tap)
        {
            pendingTap = null;
            tap();
            if (!IsOpen || AwaitsAnswer)
                return;
        }

        switch (queue.First)
        {
            case DialogueLine line:
                queue.Remove(line);
                Say(line);
                break;
            case DialogueChoice choice:
                Offer(choice);
                break;
            default:
                shown = null;
                Close();
                break;
        }
    }

    protected override void Refresh()
    {
    }

    /// <summary>Something else has been agreed upon meanwhile, and nobody asks any more.</summary>
    protected override void OnFrame(float seconds)
    {
        if (shown is DialogueChoice asked && !queue.Contains(asked))
            GoOn();
    }

    protected override void OnClick() => Advance();

    protected override bool OnKey(KeyPress key)
    {
        if (key.Key != Keys.Escape)
            return AnswerRow.Press(key.Key, Advance, choices);

        if (shown is DialogueChoice { Leave: { } leave } choice)
            choice.Pick(leave);
        else if (!AwaitsAnswer)
            Skip();

        return true;
    }

    protected override void Draw(Painter painter) => painter.Rectangle(Bounds, Hub.Daylight.Now.Veil);

    private void Begin()
    {
        // Nobody talks across a panel that is being read, or worked at.
        isWaiting = !queue.IsEmpty && !IsOpen && Hub.Stage.Panels.Open.Any(panel => panel is BaseLayout);
        if (queue.IsEmpty || IsOpen || isWaiting)
            return;

        shown = null;
        pendingTap = null;
        guest.Portrait = host.Portrait = null;
        if (lastEvening is null && Life.Successor is { } heir)
            lastEvening = Add(MakeLastEvening(heir));

        Open();
        Advance();
    }

    /// <summary>The lamp is handed on at home, and not on a map.</summary>
    private HoursScene MakeLastEvening(Unit heir)
    {
        const float SizeOfChild = 1.15f;
        var home = new HoursScene(Hub, Life.Hero.Faction) { Order = -1 };
        home.Show(heir, HoursScene.Left, SizeOfChild, face: Faces.Of(Life, heir));
        home.Show(Life.Hero, HoursScene.Right);
        home.PutDown(lamp);
        return home;
    }

    private void ComeIn()
    {
        if (isWaiting)
            Begin();
    }

    private void GoOn()
    {
        shown = null;
        ClearAnswers();
        if (IsOpen)
            Advance();
        else
            Begin();
    }

    /// <summary>Whatever the lines leave behind still happens.</summary>
    private void Skip()
    {
        do
            Advance();
        while (IsOpen && Stage.Panels.Top == this && shown is DialogueLine { IsHighlighted: false });

        // Nobody can have read yet where it has stopped.
        if (IsOpen)
            ComeUp(SecondsToLookUp);
    }

    private void Say(DialogueLine line)
    {
        shown = line;
        ComeUp(Pointer.SecondsApart);
        pendingTap = line.Dismissed;
        ClearAnswers();
        offer.Visible = false;
        hint.Visible = footLine.Visible = true;
        skip.Visible = queue.First is DialogueLine;
        ShowSpeaker(line);
        words.Text = line.Text;
        if (lastEvening is not null && queue.IsEmpty)
            lamp.MoveBy(ToTheHeir.X, ToTheHeir.Y, SecondsToTakeIt);

        PlaySound("panel-open");

        // A question stands beside its answers, unless the line has something to do first.
        if (pendingTap is null && queue.First is DialogueChoice choice)
            Offer(choice);
        else if (line.IsHighlighted)
            ComeUp(SecondsToLookUp);
    }

    private void Offer(DialogueChoice choice)
    {
        shown = choice;
        ComeUp();
        hint.Visible = footLine.Visible = false;
        if (choice is TaskOffer { Task: var task })
        {
            // What is asked lies on the table while the hero thinks it over.
            card.Show(task, wasExplained: true);
            offer.Visible = true;
            host.Portrait = null;
        }

        ClearAnswers();
        choices.AddRange(AnswerRow.RowsOf(choice));
        var areMany = choices.Count > FewAnswers;
        var areShort = choice.Options.All(answer => answer.Length <= ShortAnswer);
        var width = !areMany ? AnswersWidth : areShort ? ShortAnswersWidth : LongAnswersWidth;
        foreach (var column in choices.Chunk(areMany && areShort ? (choices.Count + 1) / 2 : choices.Count))
            answers.Add(new Column { Width = width, Spacing = 6, Children = column });
    }

    private void ClearAnswers()
    {
        choices.Clear();
        answers.Clear();
    }

    /// <summary>Of all who have a part in the talk, the one whom the narrator names.</summary>
    private Speaker? ToldOf(DialogueLine line) => line.Company
        .Where(id => id != Life.Hero.Id)
        .Select(id => Speaker.Find(Life, id))
        .FirstOrDefault(other => other is not null && line.Text.Contains(other.Name, StringComparison.Ordinal));

    /// <summary>
    /// The hero stands at the right, whoever talks to them at the left, and they look at each other. Of whom the narrator tells
    /// stands there, too, and listens.
    /// </summary>
    private void ShowSpeaker(DialogueLine line)
    {
        var speaker = Speaker.Find(Life, line.Speaker);
        heading.Visible = speaker is not null;
        name.Text = speaker?.Name ?? "";
        role.Text = speaker?.Role ?? "";
        seal.Id = speaker?.Faction is { } faction ? "seals/" + faction : "";
        seal.Visible = seal.Id != "";
        if (speaker is null)
        {
            host.Portrait = null;
            guest.Portrait = ToldOf(line)?.Portrait;
            guest.Speaks = false;
            return;
        }

        var isHero = line.Speaker == Life.Hero.Id;
        host.Portrait = Life.Hero.Portrait;
        if (!isHero)
            guest.Portrait = speaker.Portrait;

        (host.Speaks, guest.Speaks) = (isHero, !isHero);
    }

    /// <summary>A longer text lets the sheet grow upwards, and the answers stay where the lowest sheet has them.</summary>
    private sealed class AnswerRoom : Row
    {
        private const float LeastHeight = 176;

        protected override Vector2 MeasureContent(Vector2 room) => Vector2.Max(base.MeasureContent(room), new(0, LeastHeight));
    }
}
