using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// A guard of the Night Lamp waits in a town at dusk, with everybody whom the Unlit have talked round. The women
/// among the guards are all named Ember, the men all Soot, and they take turns.
/// </summary>
public sealed class LastStand : EventKind
{
    public const string Ember = "unit.wick-ember";
    public const string Soot = "unit.wick-soot";

    public const int Recruits = 10;
    public const int AtOnce = 3;

    public override string Id => EventIds.LastStand;

    public override IReadOnlyList<string> NeededTexts => [.. base.NeededTexts, "waits"];

    /// <summary>Whose turn it is while so many guards are left.</summary>
    public static string GuardOf(int guardsLeft) => (guardsLeft & 1) == 1 ? Ember : Soot;

    /// <summary>The guard who waits. They have had all the time in the world to train.</summary>
    public static Unit MakeGuard(Realm realm, GameEvent task)
    {
        var guard = realm.Units.Create(task.UnitId ?? GuardOf(realm.Progress.Lineage.SeatGuardsLeft));
        guard.LevelUpTo(GameConstants.MaxLevel);
        return guard;
    }

    /// <summary>The recruits can't keep up with the others.</summary>
    public static Opposition OppositionIn(Realm realm, GameEvent task)
    {
        var strong = Opposition.Of([MakeGuard(realm, task), .. new Whispers(realm).Followers], AtOnce);
        return (strong with { Count = strong.Count + Recruits, AtOnce = AtOnce }).MetInCompany(realm);
    }

    /// <summary>Nobody guards a lamp that burns.</summary>
    public override bool IsPossible(Realm realm) => !realm.Progress.Milestones.SeatBattleWon;

    /// <summary>Late in a line all the guards may have gone home.</summary>
    public override bool IsPast(Realm realm) =>
        !IsPossible(realm) || (StorySchedule.AgeOf(realm.Progress.Lineage.RunCount) == 4 && realm.Progress.Lineage.SeatGuardsLeft < 1);

    public override string WarningFor(Realm realm, GameEvent task) => $"{OppositionIn(realm, task).Against(realm, ground: realm.Catalogues.EntranceTo(task.Place))} {EventTexts.TrainFirst}";

    public override void Build(EventBuild build)
    {
        build.Task.Place = build.Realm.Territory.RandomTown();
        build.Task.UnitId = GuardOf(build.Realm.Progress.Lineage.SeatGuardsLeft);
        build.PayInFull(RewardKind.Merit, 6000);
        build.PayInFull(RewardKind.Lore, 3000);
        build.PayInFull(RewardKind.Silver, 15000);
        build.PayInFull(RewardKind.Grain, 10000);
        build.PayInFull(RewardKind.Experience, 12000);
        build.PayInFull(RewardKind.Herbs, 6000);
        build.TalkAndOffer(build.Fellow(build.Hero.Rank - 1));
    }
}
