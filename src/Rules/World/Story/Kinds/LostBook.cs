using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// One of the Twelve Lost Books was seen on the road, and four factions send a champion. Mostly it is a copy; the
/// third time at the latest it is not.
/// </summary>
public sealed class LostBook : EventKind
{
    public const int Sightings = 3;

    private const int StrengthOfTheFirstReader = 2;

    public override string Id => EventIds.LostBook;

    public override bool IsPast(Realm realm) =>
        realm.Progress.Contests is { LostBooksSought: >= Sightings } or { PendingDuel.IsFound: true };

    public override void Build(EventBuild build)
    {
        var seen = build.Realm.Progress.Contests.LostBooksSought;
        build.Task.Variant = seen + 1;
        build.Task.Place = build.Realm.Territory.RandomTierPlace();
        build.PayByRecord(seen);
        if (seen < Sightings)
            build.TalkAndOffer(build.Fellow(1));
    }

    /// <summary>
    /// The hero has kept a real book. At home it comes up, and the leader keeps it from then on. Where he leads himself,
    /// it is the next in rank who has the time to sit beside it.
    /// </summary>
    internal static void ReportIfDue(Realm realm)
    {
        if (realm.Progress.Contests.PendingDuel is not { ReportDue: true } duel)
            return;

        var keeper = realm.Events.Fellow(GameConstants.TopRank);
        duel.ReportDue = false;
        duel.MasterId = keeper.Id;
        duel.Strength = StrengthOfTheFirstReader;
        var report = realm.Events.Words.Get(new GameEvent { Id = EventIds.LostBook }, realm.IsHeroLeader ? "report-to-leader" : "report");
        realm.Dialogue.AddTalk(report, new Cast { { "giver", keeper.Id }, { "hero", realm.Hero.Id } });
    }

    /// <summary>Somebody who had a book may be gone. It has found another reader by then: the leader of another hall.</summary>
    internal static void FindNewReader(Realm realm)
    {
        if (realm.Progress.Contests.PendingDuel is not { MasterId: { } id } duel || realm.Factions.FindUnit(id) is not null)
            return;

        var leaders = realm.Factions.Factions.Where(hall => hall.Id != realm.Hero.Faction).SelectMany(hall => hall.Members).Where(unit => unit.Rank == GameConstants.TopRank);
        var reader = realm.Random.Pick([.. leaders])!;
        (duel.MasterId, duel.Strength) = (reader.Id, 1);
        realm.Prompts.Tip(string.Format(DuelTexts.BookHasMovedOn, reader.DisplayName, FactionCatalogue.NameOf(reader.Faction!)));
        realm.SaveSoon();
    }
}
