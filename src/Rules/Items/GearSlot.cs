namespace Mistvale.Items;

/// <summary>Where a piece is worn; one of each.</summary>
public enum GearSlot
{
    Sash = 0,
    Bracer = 1,
    Pendant = 2,
}
