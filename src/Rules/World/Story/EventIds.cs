namespace Mistvale.World;

/// <summary>Events that rules know by name.</summary>
public static class EventIds
{
    public const string ScarecrowThieves = "story.scarecrow-thieves";
    public const string LostJunior = "story.lost-junior";
    public const string SafePassage = "story.safe-passage";
    public const string RankBout = "story.rank-bout";
    public const string LostBook = "story.lost-book";
    public const string UninvitedGuest = "story.uninvited-guest";
    public const string LastStand = "story.last-stand";
    public const string FenCrossing = "story.fen-crossing";
    public const string HoldTheRoads = "story.hold-the-roads";
    public const string LargeFootprints = "story.large-footprints";
    public const string FourNames = "story.four-names";
    public const string HandOnTheLamp = "story.hand-on-the-lamp";

    /// <summary>The same at the end of the long road.</summary>
    public const string QuietEvening = "story.quiet-evening";

    /// <summary>On the long road a higher rank is a step of the story.</summary>
    public const string NextRank = "story.next-rank";
    public const string LeadersChair = "story.leaders-chair";
    public const string HouseDuties = "story.house-duties";

    /// <summary>Between two steps: go home and hear what comes next.</summary>
    public const string WayHome = "story.way-home";

    /// <summary>What is left for the founder of a faction.</summary>
    public const string SevenPromises = "story.seven-promises";

    /// <summary>What is left for whoever has turned to the Unlit.</summary>
    public const string WithoutALamp = "story.without-a-lamp";

    /// <summary>The first night at a hall, among boxes.</summary>
    public const string FirstNight = "event.first-night";

    /// <summary>The first night of an heir, who is expected.</summary>
    public const string SameLamp = "event.same-lamp";

    /// <summary>Comes with the first rank: the three contests are open, one after the other.</summary>
    public const string ThreeInvitations = "task.three-invitations";

    /// <summary>Somebody who travels along and draws ambushes.</summary>
    public const string Company = "task.company";
}
