namespace Mistvale.World;

/// <summary>What one calls an hour by its light.</summary>
public enum DayPart
{
    Night,
    Dawn,
    Morning,
    Noon,
    Afternoon,
    Dusk,
}
