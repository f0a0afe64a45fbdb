namespace Mistvale.Engine;

/// <summary>What stands where there is nothing to show yet: a small drawing, and a line that says how to change it.</summary>
public class EmptyNote : Column
{
    private readonly Picture drawing = new("") { Visible = false };
    private readonly Label label = new("", TextStyle.Note) { Colour = Palette.SoftInk, Align = Align.Centre };

    public EmptyNote(string drawing = "", string text = "")
    {
        Anchor = Anchor.Centre;
        Align = Align.Centre;
        Spacing = 14;
        Margin = new(24, 0);
        Add(this.drawing, label);
        Drawing = drawing;
        Text = text;
    }

    /// <summary>The id of a picture; none at all for a line alone.</summary>
    public string Drawing
    {
        set
        {
            drawing.Id = value;
            drawing.Visible = value != "";
        }
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }
}
