namespace Mistvale.Screens;

/// <summary>How many there are of something that a strip always shows: picture, number and name. What has come or gone stands in the name's place for a while.</summary>
public sealed class NamedAmount : Node
{
    public const float High = 40;

    private const float SecondsToSee = 5;

    private readonly string name;
    private readonly Func<int> amount;
    private readonly Label below;
    private int? seen;
    private int change;
    private float left;

    public NamedAmount(string icon, string name, Func<int> amount)
    {
        this.name = name;
        this.amount = amount;
        Fill = Fill.Both;
        Add(
            new Picture(icon) { Size = new(28), Position = new(0, 6) },
            new LiveAmount(amount) { Position = new(36, 0) },
            below = new Label(name, TextStyle.Second) { TextScale = .85f, Position = new(36, 20) });
    }

    protected override void OnFrame(float seconds)
    {
        var now = amount();
        if (now != (seen ?? now))
        {
            change += now - seen!.Value;
            left = SecondsToSee;
            Show();
        }

        seen = now;
        if (change == 0 || Stage.Panels.Top is not null)
            return;

        left -= seconds;
        if (left > 0)
            return;

        change = 0;
        Show();
    }

    private void Show()
    {
        below.Text = change == 0 ? name : change.ToString("+#,0;−#,0");
        below.Colour = change == 0 ? null : change > 0 ? Palette.Jade : Palette.Red;
    }
}
