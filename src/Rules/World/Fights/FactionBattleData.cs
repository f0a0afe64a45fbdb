using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>A battle at a faction's seat: its crowd and bystanders are the members.</summary>
public sealed class FactionBattleData(Faction faction, BattleKind kind) : BattleData(faction.Id, kind)
{
    /// <summary>Of those who defend their seat, and of those who besiege one.</summary>
    public const int DefendersAtOnce = 4;
    public const int BesiegersAtOnce = 3;

    private const int LeastMembers = 7;
    private const int MostMembersInSight = 8;
    private const int RecruitsInSight = 4;
    private const int RecruitsAtTheGate = 12;

    public Faction Faction => faction;

    /// <summary>Who defends the seat of a faction: all its members, and whoever learns there.</summary>
    public static Opposition DefendersOf(Realm realm, string faction)
    {
        var members = realm.Factions.MembersOf(faction);
        var recruits = RecruitsAtTheGate + Math.Max(0, LeastMembers - members.Count);
        var all = Opposition.Of([.. members, realm.Factions.MakeOrdinaryMember(faction)], DefendersAtOnce);
        return all with { Count = members.Count + recruits, AtOnce = DefendersAtOnce };
    }

    /// <summary>Who may besiege the hero's own: the members of any other faction.</summary>
    public static Opposition BesiegersOf(Realm realm)
    {
        var halls = realm.Factions.Factions.Where(faction => faction.Id != realm.Hero.Faction && faction.Members.Count > 0).ToList();
        var strongest = Opposition.Of([.. halls.SelectMany(hall => hall.Members)], BesiegersAtOnce);
        return strongest with { Count = halls.Max(hall => hall.Members.Count) };
    }

    /// <summary>Foes of the brawl that a promotion ends with: the hero's fellows up to his rank, and recruits.</summary>
    public IReadOnlyList<Unit> PromotionOpponents(Realm realm)
    {
        var count = (2 * realm.Hero.Rank) + 3;
        var fellows = (realm.Factions.PlayerFaction?.Members ?? [])
            .AsEnumerable()
            .Reverse()
            .Where(unit => unit.Rank <= realm.Hero.Rank)
            .Take(count)
            .Reverse()
            .ToList();
        return [.. Recruits(realm, count - fellows.Count), .. fellows];
    }

    protected override void Populate(Realm realm)
    {
        LeadUnit = realm.Hero.Faction == faction.Id && realm.IsHeroLeader ? realm.Hero : faction.Members.LastOrDefault();

        if (Kind == BattleKind.FactionTask)
        {
            FillCrowd(realm, UninvitedGuest.HostsOf(realm, faction.Id));
            return;
        }

        var members = faction.Members.ToList();
        Random.Shuffle(members);
        members.AddRange(Recruits(realm, LeastMembers - members.Count));
        Bystanders.AddRange(members.Take(MostMembersInSight).Concat(Recruits(realm, RecruitsInSight)));
        Random.Shuffle(Bystanders);

        if (Kind == BattleKind.FactionAssault)
            FillCrowd(realm, [.. Recruits(realm, RecruitsAtTheGate), .. members]);
    }

    private void FillCrowd(Realm realm, IReadOnlyList<Unit> members)
    {
        Crowd.AddRange(members);
        realm.Random.Shuffle(Crowd);
    }

    private List<Unit> Recruits(Realm realm, int count) =>
        [.. Enumerable.Range(0, Math.Max(0, count)).Select(_ => realm.Factions.MakeOrdinaryMember(faction.Id))];
}
