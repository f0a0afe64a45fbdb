using Mistvale.Core;

namespace Mistvale.World;

/// <summary>
/// An heir comes with the same lamp, and is expected. Where the life before had lit the eighth, he has to hear why it is
/// dark again: there are eight halls, and lots are drawn for seven hearths.
/// </summary>
public sealed class SameLamp : OpeningTalk
{
    private const string Forgotten = "forgotten";
    private const string ForgottenAgain = "forgotten-again";
    private const string LostPromises = "lost-promises";
    private const string EmptyHook = "empty-hook";

    public override string Id => EventIds.SameLamp;

    public override IReadOnlyList<string> NeededTexts => [.. base.NeededTexts, Forgotten, ForgottenAgain, LostPromises, EmptyHook];

    protected override string TextFor(Lineage lineage) =>
        !HadLitTheEighth(lineage) ? base.TextFor(lineage)
        : lineage.NightLampsWon == 1 ? Forgotten
        : ForgottenAgain;

    /// <summary>What else the life before is known for comes up on the way to the soup.</summary>
    protected override void Tell(EventBuild build, Action ending) =>
        base.Tell(build, MemoryIn(build.Realm) is { } memory ? () => build.Talk(dismissed: ending, text: memory) : ending);

    private static bool HadLitTheEighth(Lineage lineage) => lineage.NightLampWonIn == lineage.RunCount - 1;

    private static string? MemoryIn(Realm realm) => realm.Factions.Ancestors.LastOrDefault() switch
    {
        _ when HadLitTheEighth(realm.Progress.Lineage) || realm.Progress.Lineage.LastPaidLife == realm.Progress.Lineage.RunCount - 1 => null,
        { IsKeeper: true } => LostPromises,
        { Faction: FactionIds.Outcasts } => EmptyHook,
        _ => null,
    };
}
