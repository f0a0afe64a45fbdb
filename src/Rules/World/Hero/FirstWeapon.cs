using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>What the hero draws when a fight begins.</summary>
public static class FirstWeapon
{
    /// <summary>What he held last, or something of its kind; else the first that one of his moves is for.</summary>
    public static Weapon? Of(IReadOnlyCollection<Weapon> carried, IEnumerable<Skill> moves, Weapon? last) =>
        carried.FirstOrDefault(weapon => weapon.Id == last?.Id)
        ?? carried.FirstOrDefault(weapon => weapon.Style == last?.Style)
        ?? carried.FirstOrDefault(weapon => moves.Any(move => move.Style == weapon.Style))
        ?? carried.FirstOrDefault();
}
