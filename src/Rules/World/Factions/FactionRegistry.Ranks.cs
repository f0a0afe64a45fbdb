using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>Ranks, moves between factions, and the hero's own people.</content>
public sealed partial class FactionRegistry
{
    public const int MostAncestors = 18;
    public const int MostChildren = 18;
    public const int MostFriends = 10;

    /// <summary>How many members hold rank 5, 4, 3 and 2; all others hold rank 1.</summary>
    private static readonly int[] RankPlaces = [1, 3, 3, 3];

    /// <summary>Sorts the members by power and hands out the ranks again. Nobody leads beside a hero who does.</summary>
    public void Rerank(string faction)
    {
        if (FindFaction(faction) is not { } found)
            return;

        SortBy(found.Members, unit => unit.RawPower);
        AssignRanks(found.Members, hasLeader: !IsLedByHero(faction));
    }

    /// <summary>The hero has come to lead the faction: the old leader and everybody after him move down.</summary>
    public void RerankPlayerFactionAsLeader()
    {
        if (PlayerFaction is { } faction && IsLedByHero(faction.Id))
            AssignRanks(faction.Members, hasLeader: false);
    }

    /// <summary>Gives every hall a leader that has lost its own.</summary>
    public void FillEmptyChairs()
    {
        foreach (var hall in Factions.Where(hall => IsMainFaction(hall.Id) && !IsLedByHero(hall.Id) && !hall.Members.Exists(IsLeader)).ToList())
            Rerank(hall.Id);
    }

    /// <summary>Moves the unit to another faction; both hand out their ranks anew.</summary>
    public void Move(Unit unit, string faction)
    {
        Leave(unit, faction);
        Insert(EnsureFaction(faction).Members, unit);
        Rerank(faction);
    }

    /// <summary>Moves the unit as <see cref="Move"/> does, but leaves the ranks alone where no hall hands them out.</summary>
    public void TransferMember(Unit unit, string faction)
    {
        Leave(unit, faction);

        // The hero stands on no list: he is the one who reads it.
        if (!unit.IsHero)
            Insert(EnsureFaction(faction).Members, unit);
        if (IsMainFaction(faction))
            Rerank(faction);
    }

    /// <summary>
    /// Sends the unit to another main faction and answers which. It stays with the hero no more, and whoever bears him a
    /// grudge is no friend of his.
    /// </summary>
    public string SendAway(Unit unit)
    {
        realm.Progress.Retinue.Stayers.Remove(unit.Id);
        if (unit.Goodwill < 0)
            Friends.Remove(unit);

        var target = RandomMainFactionExcept(unit.Faction);
        Move(unit, target);
        return target;
    }

    public void AddAncestor(Unit unit)
    {
        unit.IsAncestor = true;
        Ancestors.Add(unit);
        if (Ancestors.Count > MostAncestors)
            Ancestors.RemoveAt(0);
    }

    /// <summary>The first child becomes the heir.</summary>
    public void AddChild(Unit unit)
    {
        if (Children.Count >= MostChildren)
            return;

        Children.Insert(0, unit);
        if (!Children.Exists(child => child.IsHeir))
            unit.IsHeir = true;
    }

    public void AddFriend(Unit unit)
    {
        if (Friends.Count >= MostFriends)
            return;

        if (Friends.Exists(friend => friend.Id == unit.Id))
        {
            realm.Prompts.Tip(string.Format(FactionTexts.AlreadyFriends, unit.DisplayName));
            return;
        }

        Friends.Insert(0, unit);
        realm.Progress.Notices[NoticeSlot.Friends] = true;
        realm.Prompts.Tip(string.Format(FactionTexts.NewFriend, unit.DisplayName));
    }

    /// <summary>Hands out the ranks from the strong end, as the members stand.</summary>
    internal static void AssignRanks(IReadOnlyList<Unit> members, bool hasLeader)
    {
        var next = members.Count - 1;
        for (var i = hasLeader ? 0 : 1; i < RankPlaces.Length; i++)
        {
            for (var place = 0; place < RankPlaces[i] && next >= 0; place++)
                members[next--].Rank = GameConstants.TopRank - i;
        }

        while (next >= 0)
            members[next--].Rank = 1;
    }

    private static bool IsLeader(Unit unit) => unit.Rank >= GameConstants.TopRank;

    private bool IsLedByHero(string faction) => IsPlayerFaction(faction) && realm.IsHeroLeader;

    /// <summary>The others move up. A hall that the hero led has a leader again once he belongs elsewhere.</summary>
    private void Leave(Unit unit, string? goal = null)
    {
        var home = unit.IsHero ? PlayerFaction : Factions.Find(faction => faction.Members.Remove(unit));
        unit.Faction = goal ?? unit.Faction;
        if (home is not null)
            Rerank(home.Id);
    }

    /// <summary>Before the first stronger member. Nobody walks in above the leader.</summary>
    private static void Insert(List<Unit> members, Unit unit)
    {
        var index = members.FindIndex(member => unit.RawPower < member.RawPower);
        members.Insert(index < 0 ? Math.Max(0, members.Count - 1) : index, unit);
    }
}
