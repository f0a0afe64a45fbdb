using Mistvale.Core;
using Mistvale.Journey;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// What is said on the road, at the foot of the screen. It waits: meanwhile the player may look into the bag, buy
/// something, or walk away from it. When nobody has anything to say, one looks round.
/// </summary>
public sealed class RoadTalk : Node
{
    private const float LeastHeight = 158;
    private const float Border = 46;
    private const float AnswerHeight = 36;
    private const float FaceSize = 112;

    /// <summary>Room for what the party can do by itself.</summary>
    private const float MenuHeight = 82;

    private const float AnswersWidth = 400;
    private const float ShortAnswersWidth = 300;
    private const float AnswersApart = 5;
    private const float NextWidth = 370;
    private const float AroundWords = 22;
    private const int FewAnswers = 3;
    private const int ShortAnswer = 30;

    private readonly PartyScreen screen;
    private readonly Portrait face = new("") { Size = new(FaceSize), Position = new(34, 23) };
    private readonly Label name = new("", TextStyle.Speaker) { MaxLines = 1, Height = 34 };
    private readonly Label words = new("", TextStyle.Talk);
    private readonly Label walkOn = new(PartyScreenTexts.OrWalkOn, TextStyle.Note) { Colour = Palette.SoftInk };
    private readonly Column speech;
    private readonly Row answers = new() { Anchor = Anchor.Right, Spacing = AnswersApart, Margin = new(0, 0, 30, 0), Align = Align.Start };
    private readonly List<AnswerRow> choices = [];
    private readonly Label hint = new(FrameTexts.GoOn, TextStyle.Note) { Anchor = Anchor.BottomRight, Margin = new(0, 0, 34, 18), Colour = Palette.SoftInk };
    private readonly Button go;
    private readonly RoadAims aims;
    private readonly Column next;

    /// <summary>What the answers take.</summary>
    private float leastHeight = LeastHeight;

    /// <summary>A line on show that leaves something behind. It stays in the queue until the player reads on.</summary>
    private DialogueLine? pending;

    public RoadTalk(PartyScreen screen)
    {
        this.screen = screen;
        Anchor = Anchor.Bottom;
        Fill = Fill.Width;
        Height = LeastHeight;
        Margin = new(16, 0, 16, MenuHeight);
        TakesPointer = true;
        speech = new Column { Spacing = 4, Children = [name, words, walkOn] };
        go = new Button("", GoOn) { IsMain = true, Size = new(260, 46) };
        aims = new RoadAims(screen);
        next = new Column { Anchor = Anchor.Right, Width = NextWidth, Align = Align.Centre, Spacing = 8, Margin = new(0, 0, 30, 0), Children = [go, aims] };
        Add(face, speech, answers, hint, next);
    }

    private PartyJourney Game => screen.Game;

    private DialogueQueue Queue => Game.Dialogue;

    /// <summary>Someone waits for the player to read on; a press anywhere here does it.</summary>
    private bool HasMore => Queue.First is DialogueLine;

    /// <summary>What there is to see, before anybody speaks.</summary>
    public void Greet() => Say(null, StopWords.AboutIt(screen.Hub.Life.Catalogues, Game.Stop));

    /// <summary>Halls fall, and wins are counted.</summary>
    public void Refresh() => aims.Refresh();

    /// <summary>Shows what comes next. A question stands beside its answers, unless the line has something to do first.</summary>
    public void Read()
    {
        if (Queue.First is DialogueLine line)
        {
            Say(line.Speaker, line.Text);
            pending = line.Dismissed is null ? null : line;
            if (pending is null)
                Queue.Remove(line);
        }

        choices.Clear();
        answers.Clear();
        leastHeight = LeastHeight;
        if (Queue.First is DialogueChoice choice)
            Offer(choice);

        // Answers come up where one looked around, and the next look around where the answers were.
        ComeUp(HasMore ? Pointer.SecondsApart : Pointer.DoubleClickSeconds);
    }

    /// <summary>Enter and Space go on, numbers pick an answer, and Escape skips what is said up to the next question.</summary>
    public bool Press(KeyPress key)
    {
        if (!HasBeenSeen)
            return true;
        if (key.Key != Keys.Escape || !HasMore)
            return AnswerRow.Press(key.Key, ReadOn, choices);

        Skip();
        return true;
    }

    protected override void OnEnter()
    {
        Queue.Shown += Read;
        Queue.Resumed += Read;
    }

    protected override void OnLeave()
    {
        Queue.Shown -= Read;
        Queue.Resumed -= Read;
    }

    protected override void OnClick() => Advance();

    protected override void OnFrame(float seconds)
    {
        hint.Visible = HasMore;
        next.Visible = Queue.IsEmpty;

        // Nobody has to do any of what he is asked for.
        walkOn.Visible = choices.Count > 0 && Game.Fight is null && Game.Team.Members.Count > 1;
        go.Text = Game.Fight is null ? PartyScreenTexts.LookRound : PartyScreenTexts.PickFighters;
        var left = face.Visible ? FaceSize + 62 : 40;
        speech.Width = Area.Width - left - (next.Visible ? NextWidth + 56 : choices.Count > 0 ? answers.Area.Width + 56 : 60);
        var high = speech.Area.Height;
        Height = Math.Max(leastHeight, high + (2 * AroundWords));
        speech.Position = new(left, name.Visible ? AroundWords - 4 : (Height - high) / 2);
    }

    protected override void Draw(Painter painter) => painter.Sheet(Bounds, isFramed: true);

    private void Advance()
    {
        if (!HasMore)
            return;

        // What a line leaves behind may open a panel or begin a fight. What it adds comes before the rest.
        if (pending is { Dismissed: { } then } line && line == Queue.First)
        {
            pending = null;
            line.Dismissed = null;
            then();
            Queue.Remove(line);
        }

        Read();
    }

    /// <summary>Whatever the lines leave behind still happens.</summary>
    private void Skip()
    {
        do
            Advance();
        while (HasMore && IsShown && Stage.Panels.Top is null);
    }

    private void ReadOn()
    {
        if (HasMore)
            Advance();
        else if (next.Visible)
            GoOn();
    }

    private void GoOn()
    {
        if (Game.Fight is not null)
        {
            screen.ShowFighters();
            return;
        }

        Greet();
        Game.Step();
    }

    private void Say(string? id, string text)
    {
        var life = screen.Hub.Life;
        var speaker = id is not null && Game.Team.Find(id) is { } friend ? Speaker.Of(life, friend) : Speaker.Find(life, id);
        name.Visible = speaker is not null;
        name.Text = speaker?.Name ?? "";
        face.Visible = speaker?.Portrait is not null;
        face.Id = speaker?.Portrait ?? "";
        words.Text = text;
    }

    private void Offer(DialogueChoice choice)
    {
        choices.AddRange(AnswerRow.RowsOf(choice));

        // Where they fit side by side, the sheet leaves the road free.
        var areInPairs = choices.Count > FewAnswers && choice.Options.All(option => option.Length <= ShortAnswer);
        var rows = areInPairs ? (choices.Count + 1) / 2 : choices.Count;
        foreach (var answer in choices)
            answer.Height = AnswerHeight;
        foreach (var column in choices.Chunk(rows))
            answers.Add(new Column { Width = areInPairs ? ShortAnswersWidth : AnswersWidth, Spacing = AnswersApart, Children = column });

        leastHeight = Math.Max(LeastHeight, (rows * (AnswerHeight + AnswersApart)) + Border);
    }
}
