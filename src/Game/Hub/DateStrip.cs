using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Year, day and the light of the hour.</summary>
public sealed class DateStrip : Row
{
    private static readonly string[] Hours =
        [HubTexts.Night, HubTexts.Night, HubTexts.Dawn, HubTexts.Dawn, HubTexts.Morning, HubTexts.Morning, HubTexts.Noon, HubTexts.Afternoon, HubTexts.Afternoon, HubTexts.Dusk, HubTexts.Dusk, HubTexts.Night];

    private readonly MainHub hub;
    private readonly Label date = new("", TextStyle.Button);
    private readonly Label hour = new("", TextStyle.Note) { Colour = Palette.SoftInk };
    private int shown = -1;

    public DateStrip(MainHub hub)
    {
        this.hub = hub;
        Anchor = Anchor.TopRight;
        Margin = new(0, 12, 12, 0);
        Padding = new(18, 8);
        Spacing = 12;
        Align = Align.Centre;
        Add(new Picture("icons/sign.time") { Size = new(24), Tint = Palette.Ink }, date, hour);
    }

    /// <summary>Another one tells when the lamps are lit.</summary>
    public bool IsSilent { get; init; }

    /// <summary>"Year 1, day 12".</summary>
    public static string DateOf(int ticks)
    {
        const int daysPerYear = GameConstants.TicksPerYear / GameConstants.TicksPerDay;
        var day = ticks / GameConstants.TicksPerDay;
        return string.Format(HubTexts.Date, (day / daysPerYear) + 1, (day % daysPerYear) + 1);
    }

    public static bool IsNight(int ticks) => Hours[HourOf(ticks)] == HubTexts.Night;

    /// <summary>0 to 11, from midnight. Every life begins at dusk.</summary>
    public static int HourOf(int ticks) => (ticks + 9) % GameConstants.TicksPerDay;

    protected override void OnFrame(float seconds)
    {
        var ticks = hub.Life.Progress.Calendar.TicksElapsed;
        if (ticks == shown)
            return;

        // Somebody lights the lamps along the road. Whoever lets days go by hears nothing of it.
        if (!IsSilent && ticks == shown + 1 && Hours[HourOf(ticks)] == HubTexts.Dusk && hour.Text != HubTexts.Dusk)
            PlaySound("lamp");

        shown = ticks;
        date.Text = DateOf(ticks);
        hour.Text = Hours[HourOf(ticks)];
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
}
