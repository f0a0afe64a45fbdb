namespace Mistvale.Screens;

/// <summary>A slip of paper that says something and holds nothing up. Pressing it does what it is about, or just puts it away.</summary>
public abstract class Slip : Pressable
{
    private const float Wide = 372;
    private const float TextWide = 268;
    private const float SecondsToGo = .5f;

    private readonly Label text = new("", TextStyle.Second) { Width = TextWide, Colour = Palette.Ink };

    protected Slip(string icon)
    {
        Width = Wide;
        CanFocus = false;
        Add(new Row
        {
            Fill = Fill.Width,
            Padding = new(14, 9, 12, 10),
            Spacing = 12,
            Align = Align.Centre,
            Children =
            [
                new Picture(icon) { Size = new(28), Tint = Palette.Red },
                text,
                new CloseSign(this),
            ],
        });
    }

    protected string Text
    {
        get => text.Text;
        set => text.Text = value;
    }

    /// <summary>It is over, and only fades.</summary>
    protected bool IsGoing { get; private set; }

    protected virtual string Chime => "notice";

    protected abstract void PutAway();

    protected void FadeIn()
    {
        IsGoing = false;
        Opacity = 0;
        FadeTo(1, .25f);
        PlaySound(Chime);
    }

    /// <summary>It still takes whatever was meant for it. The map below would send the hero on his way.</summary>
    protected void FadeOut(Action then)
    {
        if (IsGoing)
            return;

        IsGoing = true;
        FadeTo(0, SecondsToGo).Then(then);
    }

    protected override void OnClick()
    {
        if (!IsGoing)
            base.OnClick();
    }

    protected override void Draw(Painter painter) => painter.Part(IsHovered ? Kit.RowHover : Kit.Plate, Bounds);

    private sealed class CloseSign : Pressable
    {
        private readonly Slip slip;

        public CloseSign(Slip slip)
        {
            this.slip = slip;
            Size = new(26);
            CanFocus = false;
            Clicked = slip.PutAway;
        }

        protected override void OnClick()
        {
            if (!slip.IsGoing)
                base.OnClick();
        }

        protected override void Draw(Painter painter) => painter.Picture("icons/sign.close", new(4, 4, 18, 18), IsHovered ? Palette.Red : Palette.SoftInk);
    }
}
