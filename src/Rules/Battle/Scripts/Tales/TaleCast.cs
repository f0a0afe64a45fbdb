using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Whom the hero meets in a tale, chapter by chapter, and how many of them stand there at once.</summary>
public sealed record TaleCast(int AtOnce, params IReadOnlyList<IReadOnlyList<string>> Chapters)
{
    /// <summary>They enter one after the other, whether the last one has fallen by then or not.</summary>
    public bool IsStaggered { get; init; }

    /// <summary>How hard a telling of the tale is, from 0 to 2.</summary>
    public Opposition In(Realm realm, int telling) =>
        Opposition.Of([.. Chapters.SelectMany(chapter => chapter).Select(id => ChallengeScript.Figure(realm, id, telling))], AtOnce) with { IsStaggered = IsStaggered };
}
