namespace Mistvale.Items;

/// <summary>One value that a worn piece raises, and by how much.</summary>
public readonly record struct GearBonus(GearStat Stat, int Amount);
