using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>Another faction has a guest who talks. The hero goes there and answers.</summary>
public sealed class UninvitedGuest : EventKind
{
    /// <summary>Of the guest and those who feel bound to stand by him.</summary>
    public const int AtOnce = 5;

    private const string Guest = "unit.pond-king";
    private const int Hosts = 8;

    public override string Id => EventIds.UninvitedGuest;

    public override Deed? Deed => World.Deed.BeatGuest;

    /// <summary>He has talked himself into better shape with every life.</summary>
    public static Unit MakeGuest(Realm realm)
    {
        var life = realm.Progress.Lineage.RunCount;
        var guest = realm.Units.Create(Guest);
        guest.LevelUpTo(life < 2 ? 1 : (2 * life) + 1);
        return guest;
    }

    public static List<Unit> HostsOf(Realm realm, string faction) => realm.Factions.MembersUpToRank(faction, realm.Hero.Rank, Hosts);

    public override void Build(EventBuild build)
    {
        var rank = build.Hero.Rank;
        build.Task.Variant = build.ComesAgain ? 1 : 2;
        build.Task.Place = build.NeighbourOfThePeriod();
        build.Task.Count = 1;
        build.Pay(RewardKind.FactionTask, 1);
        build.Pay(RewardKind.Herbs, (500 * rank) + 1500);
        build.Pay(RewardKind.Merit, (500 * rank) + 1500);
        build.Pay(RewardKind.Lore, (150 * rank) + 500);
        build.Offer();
    }
}
