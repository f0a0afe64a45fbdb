using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>How long something takes yet that goes on by itself: a long trip, work on an anvil. When it is over, a press sees to it.</summary>
public sealed class TravelTimerLayout : Pressable
{
    private readonly Label time = new("", TextStyle.Amount) { Position = new(44, 8), Width = 84 };
    private readonly Picture icon;

    public TravelTimerLayout(string icon, string tip, Action clicked)
    {
        Size = new(136, 40);
        Clicked = clicked;
        Tip = tip;
        CanFocus = TakesPointer = false;
        Name = tip;
        Add(this.icon = new Picture("icons/" + icon) { Size = new(28), Position = new(12, 6), Tint = Palette.Ink }, time);
    }

    /// <summary>There is something to wait for, or to fetch.</summary>
    public required Func<bool> IsRunning { get; init; }

    public required Func<TimeSpan> TimeLeft { get; init; }

    /// <summary>An empty spot explains nothing.</summary>
    protected override HoverTip? TipNow => time.Visible ? base.TipNow : null;

    public static string Words(TimeSpan left) => left.TotalHours >= 1 ? $"{(int)left.TotalHours}:{left:mm\\:ss}" : $"{left:m\\:ss}";

    protected override void OnFrame(float seconds)
    {
        var isRunning = IsRunning();
        time.Visible = icon.Visible = TakesPointer = isRunning;
        if (!isRunning)
            return;

        var left = TimeLeft();
        time.Text = left > TimeSpan.Zero ? Words(left) : PartyScreenTexts.Ready;
        time.Colour = left > TimeSpan.Zero ? null : Palette.Red;
    }

    protected override void Draw(Painter painter)
    {
        if (time.Visible)
            painter.Part(Kit.Strip, Bounds);
    }
}
