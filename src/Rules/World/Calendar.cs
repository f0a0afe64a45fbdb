using Mistvale.Core;

namespace Mistvale.World;

/// <summary>Counts ticks, the twelfths of a day.</summary>
public sealed class Calendar
{
    /// <summary>Ticks of this hero's life.</summary>
    public int TicksElapsed { get; set; }

    /// <summary>Ticks over all lives of the line.</summary>
    public int TicksTotal { get; set; }

    /// <summary>Ticks gathered toward the growth of places.</summary>
    public int GrowthTicks { get; set; }

    /// <summary>Whole months of this life.</summary>
    public int MonthsElapsed => TicksElapsed / GameConstants.TicksPerMonth;

    public int Year => TicksElapsed / GameConstants.TicksPerYear;

    /// <summary>1 to 12.</summary>
    public int Month => (MonthsElapsed % 12) + 1;

    /// <summary>1 to 30.</summary>
    public int Day => (TicksElapsed % GameConstants.TicksPerMonth / GameConstants.TicksPerDay) + 1;

    /// <summary>Twelfth of the day, from 0.</summary>
    public int Twelfth => TicksElapsed % GameConstants.TicksPerDay;

    public void Advance()
    {
        TicksElapsed++;
        TicksTotal++;
        GrowthTicks++;
    }
}
