using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>Anyone who lives in the valley or stands on a field: hero, member, foe, child, beast, door.</summary>
public sealed partial class Unit
{
    /// <summary>Identity in every list.</summary>
    public required string Id { get; init; }

    /// <summary>Row of the unit table that it was made from.</summary>
    public required string TemplateId { get; init; }

    /// <summary>The player's own figure.</summary>
    public bool IsHero { get; set; }

    public string? Faction { get; set; }

    /// <summary>Place in the faction, 0 to 5.</summary>
    public int Rank { get; set; }

    public int Level { get; set; } = 1;

    public Inventory Inventory { get; init; } = new();

    /// <summary>Skills that it knows, by category.</summary>
    public IReadOnlyList<List<Skill>> Learned { get; } = [[], [], [], []];

    /// <summary>Skills that it carries into a fight: three moves, one temper, one habit.</summary>
    public IReadOnlyList<List<Skill>> Equipped { get; } = [[], [], []];
}
