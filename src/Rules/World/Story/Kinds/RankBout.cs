using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// A rank is worn by somebody, who has to be beaten for it: three fellow members, one after the other, each in a
/// neutral town. The other way out is to leave the faction.
/// </summary>
public sealed class RankBout : EventKind
{
    public const int Bouts = 3;

    public override string Id => EventIds.RankBout;

    /// <summary>Who wears the rank that the bout is about.</summary>
    public static Unit OpponentOf(Realm realm, GameEvent task) => realm.Events.Fellow(task.Rank);

    /// <summary>
    /// The Unlit take nobody who comes alone: somebody of his line has to go with him. Whoever has lit their lamp finds
    /// nobody in the dark to go to.
    /// </summary>
    public static bool MayLeaveHall(Realm realm) => realm.Factions.Ancestors.Count > 0 && !realm.Progress.Milestones.SeatBattleWon;

    public override bool IsPast(Realm realm) => realm.Progress.Contests.TownDuelsWon >= Bouts;

    public override string? NoteFor(Realm realm, GameEvent task) => MayLeaveHall(realm) ? EventTexts.MayLeaveHall : null;

    public override string WarningFor(Realm realm, GameEvent task) => Opposition.Of([OpponentOf(realm, task)], 1).Against(realm, ground: realm.Catalogues.EntranceTo(task.Place));

    public override void Build(EventBuild build)
    {
        var won = build.Realm.Progress.Contests.TownDuelsWon;
        build.Task.Variant = won + 1;
        build.Task.Rank = won + 2;
        build.Task.Place = build.Realm.Territory.RandomTown();
        build.PayInFull(RewardKind.FactionTask, 1);
        build.PayByRecord(won);
        if (won < Bouts)
            build.TalkAndOffer();
    }
}
