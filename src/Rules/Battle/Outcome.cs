namespace Mistvale.Battle;

/// <summary>How a fight has ended, and all that there is to say about it.</summary>
/// <param name="Spoils">What the hero has more of than before the fight; none when nobody had time to fight.</param>
/// <param name="Lines">What came of it, a sentence or two each. Often there are none.</param>
/// <param name="LastBlows">What the hero took before he fell, the last one last.</param>
public sealed record Outcome(FightEnd End, Spoils? Spoils, IReadOnlyList<string> Lines, IReadOnlyList<Blow> LastBlows);
