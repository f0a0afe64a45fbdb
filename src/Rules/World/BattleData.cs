using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>One battle before it is fought: where, about what, and who comes.</summary>
public partial class BattleData(string battleName, BattleKind kind)
{
    /// <summary>Id of the place.</summary>
    public string BattleName => battleName;

    public BattleKind Kind { get; set; } = kind;

    /// <summary>The hero's team first, then the others.</summary>
    public List<List<Unit>> Teams { get; } = [];

    /// <summary>Who lives at the place.</summary>
    public List<Unit> Crowd { get; } = [];

    /// <summary>Who stands about and can be spoken to.</summary>
    public List<Unit> Bystanders { get; } = [];

    /// <summary>Speaks for the place.</summary>
    public Unit? LeadUnit { get; protected set; }

    /// <summary>Template of the crowd's leader.</summary>
    public string? LeaderName { get; protected set; }

    /// <summary>Hidden in the areas when the battle is set up.</summary>
    public List<Item> FieldItems { get; } = [];

    public void AddTeam(IEnumerable<Unit> units) => Teams.Add([.. units]);
}
