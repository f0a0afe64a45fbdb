using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>One faction of a running life: where it lives, who belongs to it, what it teaches.</summary>
public sealed class Faction(string id)
{
    public string Id => id;

    public string Name => FactionCatalogue.NameOf(id);

    /// <summary>Hearth of its seat.</summary>
    public string? HomePlace { get; set; }

    /// <summary>Sworn enemy.</summary>
    public string? Rival { get; set; }

    /// <summary>Weakest first, the leader last.</summary>
    public List<Unit> Members { get; } = [];

    /// <summary>Skills that it teaches, lowest grade first.</summary>
    public List<SkillId> Library { get; } = [];

    public override string ToString() => Name;
}
