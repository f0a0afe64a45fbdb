namespace Mistvale.Items;

/// <summary>Used up, one a throw. It hits as hard as whoever it hits is strong.</summary>
public sealed class ThrownWeapon : Weapon
{
    public override bool GrowsWithCopies => false;

    public ThrownEffect Effect { get; init; }

    /// <summary>How strong an ailment it leaves.</summary>
    public int Dose { get; init; }

    /// <summary>What the first throw leaves, with the point that each one adds.</summary>
    public int FirstDose => Dose + 1;

    /// <summary>How much of the hit points it takes besides.</summary>
    public float HitPointShare { get; init; }
}
