using Microsoft.Xna.Framework.Input;
using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// Reads a conversation: one line at a time, faces behind the sheet, answers at its right. A click anywhere,
/// Enter or Space goes on; numbers pick an answer.
/// </summary>
public sealed class ChapterDialogView : BaseLayout
{
    private const float SheetHeight = 226;
    private const float SheetBorder = 44;

    // So many answers fit beside the words; more of them stand closer, and the sheet grows.
    private const int FewAnswers = 4;
    private const float FaceSize = 330;
    private const float GuestSize = 250;
    private const float CardWidth = 480;

    private readonly DialogueQueue queue;
    private readonly Node faces = new() { Fill = Fill.Both };
    private readonly Node sheet = new() { Anchor = Anchor.Bottom, Fill = Fill.Width, Height = SheetHeight, Margin = new(40, 0, 40, 24) };
    private readonly Label name = new("", TextStyle.Speaker) { MaxLines = 1 };
    private readonly Label role = new("", TextStyle.Note) { MaxLines = 1, Colour = Palette.SoftInk, Margin = new(0, 6, 0, 0) };
    private readonly Picture seal = new("") { Size = new(48) };
    private readonly Row heading = new() { Spacing = 14, Position = new(38, 28), Align = Align.Centre };
    private readonly Label words = new("", TextStyle.Talk) { Position = new(44, 84), Width = 690 };
    private readonly Label hint = new(FrameTexts.GoOn, TextStyle.Note) { Anchor = Anchor.BottomLeft, Margin = new(44, 0, 0, 22), Colour = Palette.SoftInk };
    private readonly Node offer = new NinePatch(Kit.PlainPanel) { Anchor = Anchor.BottomRight, Width = CardWidth, Margin = new(0, 0, 40, SheetHeight + 32), Visible = false };
    private readonly TaskCard card;
    private readonly Column answers = new() { Anchor = Anchor.Right, Width = 390, Spacing = 6, Margin = new(0, 0, 38, 0) };
    private DialogueEntry? shown;
    private Action? pendingTap;
    private Speaker? other;
    private bool isWaiting;

    public ChapterDialogView(MainHub hub)
        : base(hub)
    {
        queue = Life.Dialogue;
        CanClose = false;
        IsFramed = false;
        Fill = Fill.Both;
        heading.Add(seal, name, role);
        sheet.Add(heading, words, hint, answers);
        card = offer.Add(new TaskCard(hub) { Fill = Fill.Width, Margin = new(30, 26, 30, 30) });
        Add(faces, offer, sheet);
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
                Life.Messages.Broadcast(new DialogueStepShown(false));
                break;
        }
    }

    protected override void Refresh()
    {
    }

    protected override void OnClick() => Advance();

    protected override bool OnKey(KeyPress key)
    {
        if (key.Key is Keys.Enter or Keys.Space)
        {
            Advance();
            return true;
        }

        var number = key.Key - Keys.D1;
        if (number < 0 || number >= answers.Children.Count)
            return false;

        ((Pressable)answers.Children[number]).Clicked?.Invoke();
        return true;
    }

    protected override void Draw(Painter painter)
    {
        painter.Rectangle(Bounds, Palette.MapPaper * .45f);
        painter.Part(Kit.Panel, sheet.Area);
        painter.Tile(Kit.Tile, sheet.Area.Shrink(3));
    }

    private void Begin()
    {
        // Nobody talks across a panel that is being read, or worked at.
        isWaiting = !queue.IsEmpty && !IsOpen && Hub.Stage.Panels.Open.Any(panel => panel is BaseLayout);
        if (queue.IsEmpty || IsOpen || isWaiting)
            return;

        shown = null;
        pendingTap = null;
        other = null;
        Open();
        Advance();
    }

    private void ComeIn()
    {
        if (isWaiting)
            Begin();
    }

    private void GoOn()
    {
        shown = null;
        answers.Clear();
        if (IsOpen)
            Advance();
        else
            Begin();
    }

    private void Say(DialogueLine line)
    {
        shown = line;
        pendingTap = line.Dismissed;
        answers.Clear();
        offer.Visible = false;
        hint.Visible = true;
        sheet.Height = SheetHeight;
        ShowSpeaker(line.Speaker);
        words.Width = Math.Max(690, Stage.Size.X - 168);
        words.Text = line.Text;
        words.Colour = line.IsHighlighted ? Palette.Blue : null;
        PlaySound("panel-open");
        Life.Messages.Broadcast(new DialogueStepShown(true));

        // A question stands beside its answers, unless the line has something to do first.
        if (pendingTap is null && queue.First is DialogueChoice choice)
            Offer(choice);
    }

    private void Offer(DialogueChoice choice)
    {
        shown = choice;
        hint.Visible = false;
        words.Width = 690;
        if (choice is TaskOffer { Task: var task })
            ShowCard(task);

        answers.Clear();
        var height = choice.Options.Count(option => option != "") > FewAnswers ? 36 : 44;
        for (var i = 0; i < choice.Options.Count; i++)
        {
            var number = i;
            if (choice.Options[i] != "")
                answers.Add(new AnswerRow(choice.Options[i]) { Height = height, Clicked = () => choice.Pick(number) });
        }

        sheet.Height = Math.Max(SheetHeight, (answers.Children.Count * (height + answers.Spacing)) + SheetBorder);
    }

    /// <summary>What is asked lies on the table while the hero thinks it over.</summary>
    private void ShowCard(GameEvent task)
    {
        card.Show(task);
        offer.Visible = true;
        if (faces.Children.Count > 1)
            faces.Children[1].Visible = false;
    }

    private void ShowSpeaker(string? id)
    {
        var speaker = Speaker.Find(Life, id);
        var isHero = id == Life.Hero.Id;
        if (speaker is not null && !isHero)
            other = speaker;

        heading.Visible = speaker is not null;
        words.Position = words.Position with { Y = speaker is null ? 44 : 84 };
        name.Text = speaker?.Name ?? "";
        role.Text = speaker?.Role ?? "";
        seal.Id = speaker?.Faction is { } faction ? "seals/" + faction : "";
        seal.Visible = seal.Id != "";

        faces.Clear();
        if (speaker is null)
            return;

        // Whoever speaks stands large at the left, whoever listens small at the right.
        AddFace(speaker.Portrait, FaceSize, Anchor.BottomLeft, 90, false);
        AddFace((isHero ? other : Speaker.Of(Life, Life.Hero))?.Portrait, GuestSize, Anchor.BottomRight, 60, true);
    }

    private void AddFace(string? portrait, float size, Anchor at, float aside, bool mirrored)
    {
        if (portrait is not null)
            faces.Add(new Picture("portraits/" + portrait) { Size = new(size), Anchor = at, Margin = new(aside, 0, aside, SheetHeight + 14), IsMirrored = mirrored });
    }
}
