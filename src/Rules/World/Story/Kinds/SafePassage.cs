using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>A fellow member has something to carry through a town, and another faction minds.</summary>
public sealed class SafePassage : EventKind
{
    public const int AtOnce = 3;

    public override string Id => EventIds.SafePassage;

    /// <summary>Who would like to have the parcel: somebody of rank, and a beginner to carry it.</summary>
    public static List<Unit> FoesOf(Realm realm, GameEvent task) =>
        [.. realm.Factions.PickOfRank(task.FoeFaction!, 2, 1), .. realm.Factions.MembersUpToRank(task.FoeFaction!, 1, 1)];

    /// <summary>Who carries it, and fights for it beside the hero.</summary>
    public static Unit CarrierOf(Realm realm, GameEvent task) => realm.Factions.FindUnit(task.UnitId) ?? realm.Events.Fellow(2);

    public override string WarningFor(Realm realm, GameEvent task) =>
        Opposition.Of(FoesOf(realm, task), AtOnce).MetInCompany(realm, [CarrierOf(realm, task)]).Against(realm, ground: realm.Catalogues.EntranceTo(task.Place));

    public override void Build(EventBuild build)
    {
        var carrier = build.Fellow(2);
        build.Task.UnitId = carrier.Id;
        build.Task.Place = build.Realm.Territory.RandomTown();
        build.Task.FoeFaction = build.Realm.Factions.RandomMainFactionExcept(build.Hero.Faction);
        build.PayInFull(RewardKind.FactionTask, 1);
        build.PayInFull(RewardKind.Silver, 3000);
        build.PayInFull(RewardKind.Herbs, 800);
        build.PayInFull(RewardKind.Lore, 800);
        build.PayInFull(RewardKind.Merit, 600);
        build.PayInFull(RewardKind.Experience, 2000);
        build.TalkAndOffer(carrier);
    }
}
