using Mistvale.Core;

namespace Mistvale.World;

/// <summary>
/// One of the Twelve Lost Books was seen on the road, and four factions send a champion. Mostly it is a copy; the
/// third time at the latest it is not.
/// </summary>
public sealed class LostBook : EventKind
{
    public const int Sightings = 3;

    private const int StrengthOfTheOwnLeader = 2;

    public override string Id => EventIds.LostBook;

    public override void Build(EventBuild build)
    {
        var seen = build.Realm.Progress.Contests.LostBooksSought;
        build.Task.Variant = seen + 1;
        build.Task.Place = build.Realm.Territory.RandomTierPlace();
        build.PayByRecord(seen);
        if (seen < Sightings)
            build.TalkAndOffer(build.Fellow(1));
    }

    /// <summary>The hero has kept a real book. At home it comes up, and the leader keeps it from then on.</summary>
    internal static void ReportIfDue(Realm realm)
    {
        if (realm.Progress.Contests.PendingDuel is not { ReportDue: true } duel)
            return;

        var leader = realm.Factions.RandomOfRank(realm.Hero.Faction!, GameConstants.TopRank);
        duel.ReportDue = false;
        duel.MasterId = leader.Id;
        duel.Strength = StrengthOfTheOwnLeader;
        var report = new GameEvent { Id = EventIds.LostBook };
        realm.Dialogue.AddTalk(realm.Events.Words.Get(report, "report"), new Cast { { "giver", leader.Id }, { "hero", realm.Hero.Id } });
    }
}
