using Mistvale.Roster;

namespace Mistvale.World;

/// <content>Ranks, moves between factions, and the hero's own people.</content>
public sealed partial class FactionRegistry
{
    /// <summary>Sorts the members by power and hands out the ranks again.</summary>
    public void Rerank(string faction) => throw new NotImplementedException();

    /// <summary>Hands out ranks 4 and below again when the hero leads the faction.</summary>
    public void RerankPlayerFactionAsLeader() => throw new NotImplementedException();

    /// <summary>Moves the unit to a faction that exists, and ranks both anew.</summary>
    public void Move(Unit unit, string faction) => throw new NotImplementedException();

    /// <summary>Moves the unit to a faction that may not exist yet; only a main faction is ranked anew.</summary>
    public void TransferMember(Unit unit, string faction) => throw new NotImplementedException();

    /// <summary>Sends the unit to another main faction and answers which.</summary>
    public string MoveToRandomMainFaction(Unit unit) => throw new NotImplementedException();

    public void AddAncestor(Unit unit) => throw new NotImplementedException();

    /// <summary>The first child becomes the heir.</summary>
    public void AddChild(Unit unit) => throw new NotImplementedException();

    public void AddFriend(Unit unit) => throw new NotImplementedException();
}
