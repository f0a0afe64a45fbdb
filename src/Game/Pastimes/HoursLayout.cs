using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Hours pass: one sees where the hero spends them, and reads below what happens.</summary>
public abstract class HoursLayout : BaseLayout
{
    private bool isClosedByClick;

    protected HoursLayout(MainHub hub, string title, string seal)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Size = Vector2.Zero;
        Fill = Fill.Both;
        CanClose = false;
        Sheet.Add(Story, Sum);
        Stop = new Button(PastimeTexts.Stop, EndByClick);
        Story.Add(new Row
        {
            Spacing = 14,
            Align = Align.Centre,
            Children = [new Picture("seals/" + seal) { Size = new(48) }, new Label(title, TextStyle.Speaker) { MaxLines = 1 }],
        });

        Add(new DateStrip(hub) { IsSilent = true }, new Column { Fill = Fill.Both, Children = [new Node { Fill = Fill.Both }, Sheet] });
    }

    protected SpeechSheet Sheet { get; } = new();

    /// <summary>What happens, below the title.</summary>
    protected Column Story { get; } = new() { Fill = Fill.Width, Spacing = 6 };

    /// <summary>What it comes to, and the way out.</summary>
    protected Column Sum { get; } = new() { Width = 530, Height = 212, Spacing = 8, Align = Align.End };

    protected Button Stop { get; }

    /// <summary>The player has had enough.</summary>
    protected abstract void End();

    /// <summary>It may end by itself, and a press on its button come a moment late. Whoever has clicked there goes on to something else.</summary>
    protected override void OnClose()
    {
        base.OnClose();
        if (!isClosedByClick)
            Stage.Scene?.ComeUp();
    }

    protected override bool OnKey(KeyPress key)
    {
        if (key.Key != Keys.Escape)
            return false;

        End();
        return true;
    }

    private void EndByClick()
    {
        isClosedByClick = true;
        End();
        isClosedByClick = false;
    }

    /// <summary>Only the sheet is of paper.</summary>
    protected override void Draw(Painter painter)
    {
    }
}
