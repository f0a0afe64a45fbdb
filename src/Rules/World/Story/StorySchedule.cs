namespace Mistvale.World;

/// <summary>
/// The order in which the story is told. It differs in the four ages of a line: learning, remembering, following,
/// answering. The long road puts promotions, duties and contests between the steps.
/// </summary>
public sealed class StorySchedule
{
    /// <summary>Ids of events, one list an age.</summary>
    public required IReadOnlyList<IReadOnlyList<string>> ShortRoads { get; init; }

    public required IReadOnlyList<IReadOnlyList<string>> LongRoads { get; init; }

    /// <summary>The age, 1 to 4, that the hero of this number lives in.</summary>
    public static int AgeOf(int runCount) => runCount switch
    {
        0 or 1 => 1,
        2 => 2,
        3 or 4 => 3,
        _ => 4,
    };

    public IReadOnlyList<string> For(int age, bool longRoad) => (longRoad ? LongRoads : ShortRoads)[age - 1];
}
