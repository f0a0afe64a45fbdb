using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Counts ticks. A day in the valley has twelve hours, and each is a tick.</summary>
public sealed class Calendar
{
    /// <summary>Every life begins at dusk, so that is when each of its days is over, and what it brought is counted.</summary>
    private const int Dusk = 9;

    private const int Dawn = 2;
    private const int DaysPerYear = GameConstants.TicksPerYear / GameConstants.TicksPerDay;

    private static readonly DayPart[] Parts =
    [
        DayPart.Night, DayPart.Night, DayPart.Dawn, DayPart.Dawn, DayPart.Morning, DayPart.Morning,
        DayPart.Noon, DayPart.Afternoon, DayPart.Afternoon, DayPart.Dusk, DayPart.Dusk, DayPart.Night,
    ];

    /// <summary>Ticks of this hero's life.</summary>
    public int TicksElapsed { get; set; }

    /// <summary>Ticks over all lives of the line.</summary>
    public int TicksTotal { get; set; }

    /// <summary>Ticks gathered toward the growth of places.</summary>
    public int GrowthTicks { get; set; }

    /// <summary>A month has ended and nobody has taken notice yet, as a battle was on.</summary>
    public bool IsMonthTurnDue { get; set; }

    /// <summary>How many times this month's talents were exchanged for others.</summary>
    public int TalentRedraws { get; set; }

    /// <summary>Whole months of this life.</summary>
    public int MonthsElapsed => TicksElapsed / GameConstants.TicksPerMonth;

    /// <summary>Dusks until the month is over.</summary>
    public int DaysLeftInMonth => (GameConstants.TicksPerMonth - (TicksElapsed % GameConstants.TicksPerMonth) + GameConstants.TicksPerDay - 1) / GameConstants.TicksPerDay;

    /// <summary>A whole day of this life has just passed.</summary>
    public bool IsDayOver => TicksElapsed % GameConstants.TicksPerDay == 0;

    /// <summary>A whole day at dusk itself.</summary>
    public int HoursToDusk => GameConstants.TicksPerDay - (TicksElapsed % GameConstants.TicksPerDay);

    /// <summary>0 to 11, from midnight.</summary>
    public int Hour => (TicksElapsed + Dusk) % GameConstants.TicksPerDay;

    public DayPart Part => Parts[Hour];

    /// <summary>What polite people say at this hour.</summary>
    public string Greeting => TextList.Words(EventTexts.Greetings)[(int)Part];

    /// <summary>From 1; it changes at dawn, as people have it.</summary>
    public int Day => (Mornings % DaysPerYear) + 1;

    public int Year => (Mornings / DaysPerYear) + 1;

    private int Mornings => (TicksElapsed + Dusk - Dawn) / GameConstants.TicksPerDay;

    /// <summary>"2 days 1 hour", for a number of ticks.</summary>
    public static string DurationText(int ticks)
    {
        var days = ticks / GameConstants.TicksPerDay;
        var rest = ticks % GameConstants.TicksPerDay;
        var daysText = days == 1 ? EventTexts.OneDay : string.Format(EventTexts.Days, days);
        var restText = rest == 1 ? EventTexts.OneHour : string.Format(EventTexts.Hours, rest);
        return (days, rest) switch
        {
            ( < 1, _) => restText,
            (_, < 1) => daysText,
            _ => string.Format(EventTexts.DaysAndHours, daysText, restText),
        };
    }

    public void Advance()
    {
        TicksElapsed++;
        TicksTotal++;
        GrowthTicks++;
    }
}
