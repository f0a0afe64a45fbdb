namespace Mistvale.World;

/// <summary>Places that rules know by name.</summary>
public static class PlaceIds
{
    public const string NineBridges = "town.nine-bridges";
    public const string Ropewalk = "town.ropewalk";
    public const string Saltstair = "town.saltstair";
    public const string Wending = "town.wending";
    public const string Hayloft = "town.hayloft";
    public const string Evenlamp = "town.evenlamp";
    public const string Duckford = "town.duckford";

    /// <summary>Bouts one by one.</summary>
    public const string NoonStone = "place.noon-stone";

    /// <summary>All against all.</summary>
    public const string AnvilFair = "place.anvil-fair";

    /// <summary>One carries the mark.</summary>
    public const string MagpieWood = "place.magpie-wood";

    public const string BountyBarn = "place.bounty-barn";
    public const string OldLampHouse = "place.old-lamp-house";

    /// <summary>Seat of the Unlit.</summary>
    public const string SnuffedHall = "place.snuffed-hall";

    /// <summary>The ladder.</summary>
    public const string TwentySteps = "place.twenty-steps";

    /// <summary>Where masters call the hero out.</summary>
    public const string HalfwayInn = "place.halfway-inn";

    /// <summary>Anywhere on the way; never stored as the place where the hero is.</summary>
    public const string Roadside = "place.roadside";

    public const string PracticeYard = "place.practice-yard";
    public const string OpenRoad = "place.open-road";

    public const string ScarecrowField = "site.scarecrow-field";
    public const string BentOrchard = "site.bent-orchard";
    public const string EelStairs = "site.eel-stairs";
    public const string MushroomCourt = "site.mushroom-court";
    public const string LeaningPines = "site.leaning-pines";
    public const string KiteCliffs = "site.kite-cliffs";
    public const string RimeSteps = "site.rime-steps";
    public const string GiantsDoorstep = "site.giants-doorstep";
    public const string Ironsown = "site.ironsown";
}
