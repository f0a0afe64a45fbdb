namespace Mistvale.Core;

/// <summary>Numbers that many rules share.</summary>
public static class GameConstants
{
    public const int TicksPerDay = 12;
    public const int TicksPerMonth = 360;
    public const int TicksPerYear = 4320;

    public const int MaxLevel = 120;
    public const int TopRank = 5;
    public const int MaxSkillLevel = 15;

    public const int MainFactionCount = 7;

    public const int BagLimit = 8;
    public const int FieldLimitPerSide = 3;
    public const int FieldLimit = 7;

    /// <summary>Defenders and treasures that one place can hold.</summary>
    public const int PlaceStockCap = 30;

    /// <summary>From this relation on, a faction counts as a friend.</summary>
    public const int FriendlyRelation = 600;
}
