using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>The weapon that the smiths of Anvil Fair have chosen. It changes with the month and with each contest held.</summary>
public static class FeaturedWeapon
{
    private static readonly ItemKind[] Weapons =
        [ItemKind.Sabre, ItemKind.Maul, ItemKind.Lance, ItemKind.Bow, ItemKind.Chain, ItemKind.Fan];

    public static ItemKind Of(SaveData progress)
    {
        var seed = progress.Seed + (progress.Lineage.FreeForAllCount * 16) + (progress.Calendar.MonthsElapsed * 100);
        return new RandomSource(seed).Pick(Weapons);
    }

    /// <summary>The player's word for it: "Sabre".</summary>
    public static string NameOf(ItemKind weapon) => Words.Name($"style.{weapon.ToString().ToLowerInvariant()}");
}
