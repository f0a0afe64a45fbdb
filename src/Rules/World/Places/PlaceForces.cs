using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>Who stands in the hero's way at a place: those who live there, and whom the factions send that hold it or want it.</summary>
public sealed class PlaceForces(Realm realm, PlaceState state)
{
    /// <summary>Of those who live there, one more than of others.</summary>
    private const int CrowdAtOnce = GameConstants.FieldLimitPerSide + 1;

    /// <summary>Everybody who may come; none where nobody is.</summary>
    public Opposition? Opposition
    {
        get
        {
            if (realm.Events.StoryEvent is { Id: EventIds.LostBook } task && task.Place == state.Id)
                return AroundTheBook();

            Opposition?[] sides = [Crowd, .. Rivals.Select(FromFaction)];
            var those = sides.OfType<Opposition>().ToList();
            return those.Count == 0 ? null : those.Aggregate((some, others) => some + others).MetInCompany(realm, Guests);
        }
    }

    /// <summary>Rank of the one who leads the others. Even the lowest of the Unlit is taken seriously.</summary>
    private int LeaderRank => realm.IsHeroOutcast ? Math.Max(2, realm.Hero.Rank) : realm.Hero.Rank;

    private IEnumerable<Unit> Guests => realm.Events.GuestAt(state.Id) is { } guest ? [guest] : [];

    private bool IsOurs => realm.Territory.IsOwnedByPlayer(state.Id);

    /// <summary>Factions other than the hero's that hold the place or fight for it.</summary>
    private IEnumerable<string> Rivals => new[] { state.Owner, state.Attacker }.OfType<string>().Where(faction => faction != realm.Hero.Faction);

    private Opposition? Crowd
    {
        get
        {
            var count = state.IsOrdinary ? state.Defenders : BattleData.FullCrowd;
            if (state.Place is not { Crowd.Count: > 0 } place || count < 1)
                return null;

            var kinds = place.Crowd.Append(place.Leader).OfType<string>().Distinct().Select(kind => realm.Units.Create(kind)).ToList();
            if (state.IsOrdinary)
                kinds.ForEach(kind => place.Harden(kind));

            var (all, atOnce) = (Opposition.Of(kinds, CrowdAtOnce), Math.Min(count, CrowdAtOnce));
            var others = kinds.Where(kind => kind.TemplateId != place.Leader).Select(kind => kind.Power).DefaultIfEmpty(all.Strongest).Max();
            return all with { Count = count, AtOnce = atOnce, Together = all.Strongest + ((atOnce - 1) * others) };
        }
    }

    /// <summary>A lost book was seen here. Everybody steps in at once.</summary>
    private Opposition AroundTheBook()
    {
        var champions = Opposition.Of(new BookSighting(realm).Champions, GameConstants.FieldLimit);
        return Crowd is { } crowd
            ? (crowd + champions) with { AtOnce = Math.Min(crowd.Count, BookSighting.HostsAtOnce) + champions.Count }
            : champions;
    }

    /// <summary>Members of the faction, with a leader in front who is a match for the hero.</summary>
    public List<Unit> Gather(string faction) =>
    [
        realm.Factions.RandomOfRank(faction, LeaderRank),
        .. realm.Factions.MembersUpToRank(faction, LeaderRank - 1, FollowersOf(faction)),
    ];

    /// <summary>How many follow the one who leads: more at a place of their own, and always more with the hero.</summary>
    public int FollowersOf(string faction) => (2 * LeaderRank) + (faction == (IsOurs ? realm.Hero.Faction : state.Owner) ? 3 : 0);

    private Opposition FromFaction(string faction)
    {
        var leaders = realm.Factions.MembersOf(faction).Where(unit => unit.Rank == LeaderRank).ToList();
        var followers = realm.Factions.MembersUpToRank(faction, LeaderRank - 1, FollowersOf(faction));
        var strongest = Opposition.Of([.. leaders, .. followers, realm.Factions.MakeOrdinaryMember(faction)], GameConstants.FieldLimitPerSide);
        return strongest with { Count = followers.Count + 1, AtOnce = Math.Min(followers.Count + 1, GameConstants.FieldLimitPerSide) };
    }
}
