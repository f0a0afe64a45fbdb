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

    private bool IsHeroLeader => realm.Hero.Rank >= GameConstants.TopRank;

    /// <summary>Sorts the members by power and hands out the ranks again. Nobody leads beside a hero who does.</summary>
    public void Rerank(string faction)
    {
        if (FindFaction(faction) is not { } found)
            return;

        SortBy(found.Members, unit => unit.RawPower);
        AssignRanks(found.Members, hasLeader: !(IsPlayerFaction(faction) && IsHeroLeader));
    }

    /// <summary>The hero has come to lead the faction: the old leader and everybody after him move down.</summary>
    public void RerankPlayerFactionAsLeader()
    {
        if (IsHeroLeader && PlayerFaction is { } faction)
            AssignRanks(faction.Members, hasLeader: false);
    }

    /// <summary>Moves the unit to another faction; both hand out their ranks anew.</summary>
    public void Move(Unit unit, string faction)
    {
        Leave(unit);
        unit.Faction = faction;
        Insert(EnsureFaction(faction).Members, unit);
        Rerank(faction);
    }

    /// <summary>Moves the unit as <see cref="Move"/> does, but leaves the ranks alone where no hall hands them out.</summary>
    public void TransferMember(Unit unit, string faction)
    {
        Leave(unit);
        unit.Faction = faction;

        // The hero stands on no list: he is the one who reads it.
        if (!unit.IsHero)
            Insert(EnsureFaction(faction).Members, unit);
        if (IsMainFaction(faction))
            Rerank(faction);
    }

    /// <summary>Sends the unit to another main faction and answers which.</summary>
    public string MoveToRandomMainFaction(Unit unit)
    {
        var target = RandomMainFactionExcept(unit.Faction);
        Move(unit, target);
        return target;
    }

    public void AddAncestor(Unit unit)
    {
        unit.IsKey = true;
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

    private void Leave(Unit unit)
    {
        if (Factions.Find(home => home.Members.Remove(unit)) is { } source)
            Rerank(source.Id);
    }

    /// <summary>Before the first stronger member. Nobody walks in above the leader.</summary>
    private static void Insert(List<Unit> members, Unit unit)
    {
        var index = members.FindIndex(member => unit.RawPower < member.RawPower);
        members.Insert(index < 0 ? Math.Max(0, members.Count - 1) : index, unit);
    }
}
