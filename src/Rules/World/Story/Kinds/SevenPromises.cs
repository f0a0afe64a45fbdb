using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>A founder has a hall and no oil. Each of the seven great ones has to promise him some.</summary>
public sealed class SevenPromises(TaskRow row) : TableEvent(row)
{
    /// <summary>"Promises of oil: 3 of 7"</summary>
    public static string PromisesTo(Realm realm) => string.Format(EventTexts.OilPromised, realm.Factions.SubduedCount, realm.Factions.SeatsToSubdue);

    /// <summary>No hall is led against another before its founder has made a name for himself.</summary>
    public override IReadOnlyList<string> PlacesFor(Realm realm, GameEvent task) => realm.IsHeroLeader
        ? [.. FactionIds.Main.Where(faction => !realm.Progress.Standings[faction].IsSubdued)]
        : realm.Progress.Contests.Missed;

    public override string? NoteFor(Realm realm, GameEvent task) => realm.IsHeroLeader
        ? null
        : string.Format(PlaceTexts.AssaultNeedsFame, FactionCatalogue.RankTitle(realm.Hero.Faction, GameConstants.TopRank));

    public override string HowFar(Realm realm, GameEvent task) => PromisesTo(realm);
}
