/*
 * Keeps date, hour and month's end on show by looking at the calendar every frame. OnFrame does
 * nothing until the tick count differs from shown, then renews the texts and may play the lamp
 * sound.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Year, day and the light of the hour.</summary>
public sealed class DateStrip : Strip
{
    private readonly MainHub hub;
    private readonly Label date = new("", TextStyle.Button);
    private readonly Label hour = new("", TextStyle.Note) { Colour = Palette.SoftInk };
    /// <summary>
    /// No tick count to be expected, so the first frame fills in the texts.
    /// </summary>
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
    public static string DateOf(Calendar calendar) => string.Format(HubTexts.Date, calendar.Year, calendar.Day);

    protected override void OnFrame(float seconds)
    {
        var calendar = hub.Life.Progress.Calendar;
        if (calendar.TicksElapsed == shown)
            return;

        // The sound is judged before shown and the hour label change, as it compares with both.
        // Going from tick 41 to 42 into dusk plays it; 43, still dusk, doesn't, and neither does a
        // jump from 41 to 50.
        var light = NameOf(calendar.Part);
        // Somebody lights the lamps along the road. Whoever lets days go by hears nothing of it.
        if (!IsSilent && calendar.TicksElapsed == shown + 1 && calendar.Part == DayPart.Dusk && hour.Text != light)
            PlaySound("lamp");

        shown = calendar.TicksElapsed;
        date.Text = DateOf(calendar);
        // The count includes today, so 1 means the last day.
        Tip = calendar.DaysLeftInMonth == 1 ? HubTexts.MonthEndsToday : string.Format(HubTexts.MonthEnds, calendar.DaysLeftInMonth);
        hour.Text = light;
    }

    private static string NameOf(DayPart part) => part switch
    {
        DayPart.Dawn => HubTexts.Dawn,
        DayPart.Morning => HubTexts.Morning,
        DayPart.Noon => HubTexts.Noon,
        DayPart.Afternoon => HubTexts.Afternoon,
        DayPart.Dusk => HubTexts.Dusk,
        _ => HubTexts.Night,
    };
}
