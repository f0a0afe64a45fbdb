namespace Mistvale.Screens;

public sealed class HitNumber : FloatingText
{
    private readonly object? cause;
    private readonly Label number;
    private readonly Label note;
    private int amount;

    /// <param name="amount">Lost points are negative.</param>
    /// <param name="word">What was special about it.</param>
    /// <param name="isCritical">It found the very spot.</param>
    /// <param name="cause">What went on when it happened: numbers of the same cause belong together.</param>
    public HitNumber(int amount, string word, bool isCritical, object? cause)
        : this(
            amount, cause, word != "",
            new Label("", TextStyle.Shout) { TextScale = isCritical ? 1.05f : .84f, Outline = Palette.LightText },
            new Label(word, TextStyle.Note) { Colour = Palette.Red, Outline = Palette.LightText, Margin = new(0, -8, 0, 0) })
    {
    }

    private HitNumber(int amount, object? cause, bool hasWord, Label number, Label note)
        : base(hasWord ? 66 : 46, 1.3f, new Column { Align = Align.Centre, Children = [number, note] })
    {
        (this.amount, this.cause, this.number, this.note) = (amount, cause, number, note);
        GoesAlong = true;
        Write();
    }

    /// <summary>Answers whether it has taken the other one in.</summary>
    public bool Takes(HitNumber other)
    {
        if (cause is null || other.cause != cause || other.Over != Over || Math.Sign(amount) * Math.Sign(other.amount) < 0)
            return false;

        amount += other.amount;
        number.TextScale = Math.Max(number.TextScale, other.number.TextScale);
        if (other.note.Text != "")
            note.Text = other.note.Text;
        Write();
        PopAgain();
        return true;
    }

    private void Write()
    {
        number.Text = amount > 0 ? $"+{amount}" : $"−{-amount}";
        number.Colour = amount > 0 ? Palette.Jade : amount < 0 ? Palette.Red : Palette.SoftInk;
        note.Visible = note.Text != "";
    }
}
