namespace Mistvale.Engine;

/// <summary>A small red mark with a number, laid over a corner of what it belongs to. At 0 it is gone.</summary>
public class Badge : NinePatch
{
    private readonly Label label = new("", TextStyle.Badge) { Anchor = Anchor.Centre, Margin = new(6, 0) };
    private int count;

    public Badge(int count = 0) : base(Kit.Badge)
    {
        Height = 20;
        Add(label);
        this.count = -1;
        Count = count;
    }

    public int Count
    {
        get => count;
        set
        {
            if (count == value)
                return;
            count = value;
            label.Text = value > 99 ? "99+" : value.ToString();
            Visible = value > 0;
        }
    }

    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Max(base.MeasureContent(room), new(20));
}
