using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>What stands between a blow and the skin.</summary>
public sealed partial class Unit
{
    private const float DefenceScale = 1000f;

    /// <summary>What the wards that it wears leave of a blow.</summary>
    public int PassWards(int damage, ItemKind weapon) => (int)((1 - (Math.Min(GearTotal.Ward(weapon), 100) / 100f)) * damage);

    /// <summary>What so much defence leaves of a blow.</summary>
    public static int PassDefence(int damage, float defence) => (int)((1 - (defence / (defence + DefenceScale))) * damage);

    /// <summary>What a mishap comes to, with nobody behind it and nobody to dodge.</summary>
    public int PassOwnGuard(int damage)
    {
        damage = PassDefence(PassWards(damage, ItemKind.None), Defence);
        return Inventory.FirstShield is { } shield ? shield.Soften(shield.Pass(damage)) : damage;
    }
}
