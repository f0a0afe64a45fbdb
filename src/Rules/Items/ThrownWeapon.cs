namespace Mistvale.Items;

/// <summary>Used up, one a throw.</summary>
public sealed class ThrownWeapon : Weapon;
