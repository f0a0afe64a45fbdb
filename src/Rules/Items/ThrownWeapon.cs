namespace Mistvale.Items;

/// <summary>Used up, one a throw. It hits as hard as whoever it hits is strong.</summary>
public sealed class ThrownWeapon : Weapon
{
    public ThrownEffect Effect { get; init; }
}
