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

    /// <summary>As far as practice alone leads a skill.</summary>
    public const int PracticeSkillLevel = 12;

    public const int MainFactionCount = 7;

    public const int BagLimit = 8;
    public const int FieldLimitPerSide = 3;
    public const int FieldLimit = 7;

    /// <summary>Defenders and treasures that one place can hold.</summary>
    public const int PlaceStockCap = 30;

    /// <summary>From this relation on, a faction counts as a friend.</summary>
    public const int FriendlyRelation = 600;

    /// <summary>Wicks of the Night Lamp, each with a guard.</summary>
    public const int SeatGuards = 10;

    /// <summary>What each held place adds to a faction's power.</summary>
    public const float TerritoryFactor = 0.02f;

    public const int LibrarySize = 24;
    public const int LibraryExtra = 9;
    public const int PrizeSkillLimit = 5;

    /// <summary>Treasures that lie along the roads for one life to find.</summary>
    public const int StartTreasures = 300;

    /// <summary>Training ticks that one life has in it.</summary>
    public const int StartStamina = 120;

    public const int StartGearCapacity = 12;
    public const int StartAbsorbCharges = 50;

    /// <summary>What the hero takes in of somebody's strength.</summary>
    public const float AbsorbShare = 0.02f;

    /// <summary>The same, from somebody who gave him a bout at his own hall.</summary>
    public const float StrongAbsorbShare = 0.04f;

    /// <summary>The level that the hero needs to rise from this rank.</summary>
    public static int LevelForRank(int rank) => (15 * rank) + 10;

    /// <summary>The faction tasks that the hero must have done to rise from this rank.</summary>
    public static int TasksForRank(int rank) => (2 * rank) + 2;

    /// <summary>Places that a member's hall may hold for him. A leader's holds as many as he likes.</summary>
    public static int PlacesAllowed(int rank) => (2 * rank) + 1;

    /// <summary>Rank that opens a shelf of the hall's library, the lowest being 1.</summary>
    public static int RankForShelf(int shelf) => 2 * (shelf - 1);

    /// <summary>How many members stay with a hero of this rank.</summary>
    public static int StayersAllowed(int rank) => rank is >= 1 and <= TopRank ? 2 * rank : 0;
}
