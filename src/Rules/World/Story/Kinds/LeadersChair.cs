/*
 * Sets the hero one promotion to win within his own faction, words a warning from its highest
 * members, and counts as past once he leads.
 */
using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>One rank is left, and somebody sits on it.</summary>
public sealed class LeadersChair : EventKind
{
    public const int Rivals = 6;
    public const int AtOnce = 2;

    public override string Id => EventIds.LeadersChair;

    public override Deed? Deed => World.Deed.Promoted;

    /// <summary>Who sits nearest to the chair, and on it.</summary>
    public static List<Unit> RivalsOf(Realm realm) => realm.Factions.MembersUpToRank(realm.Hero.Faction!, GameConstants.TopRank, Rivals);

    public override bool IsPast(Realm realm) => realm.IsHeroLeader;

    /// <summary>
    /// RivalsOf takes the hero's faction as given, so he must belong to one here.
    /// </summary>
    public override string WarningFor(Realm realm, GameEvent task) => Opposition.Of(RivalsOf(realm), AtOnce).Against(realm);

    public override void Build(EventBuild build)
    {
        // The rank he holds now, not the one he is after.
        build.Task.Rank = build.Hero.Rank;
        build.Task.Place = build.Hero.Faction;
        build.Task.Count = 1;
        build.Pay(RewardKind.Merit, 5000);
        build.TalkAndTakeOn();
    }
}
