using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>What the hero draws when a fight begins.</summary>
public static class FirstWeapon
{
    /// <summary>
    /// What he held last, or something of its kind; else the first that one of his moves is for. None where he would rather
    /// fight with his hands, or has nothing else.
    /// </summary>
    /// <param name="last">The id of what he held last, wherever that is now.</param>
    public static Weapon? Of(IReadOnlyCollection<Weapon> carried, IEnumerable<Skill> moves, string? last, ItemCatalogue items)
    {
        if (last == ItemIds.BareHand)
            return null;

        var style = last is null ? null : (items.Find(last) as Weapon)?.Style;
        return carried.FirstOrDefault(weapon => weapon.Id == last)
            ?? carried.FirstOrDefault(weapon => weapon.Style == style)
            ?? carried.FirstOrDefault(weapon => moves.Any(move => move.Style == weapon.Style))
            ?? carried.FirstOrDefault();
    }
}
