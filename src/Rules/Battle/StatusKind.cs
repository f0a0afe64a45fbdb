namespace Mistvale.Battle;

/// <summary>The nine effects: five that ail, one that drives, three that ward.</summary>
public enum StatusKind
{
    /// <summary>Moves and attacks fail, remedies heal less.</summary>
    Cripple,

    /// <summary>Loses hit points at the end of each turn.</summary>
    Poison,

    /// <summary>Hits weaker, and its points come slowly.</summary>
    Weakness,

    /// <summary>Hurts itself, and strays.</summary>
    Confusion,

    /// <summary>Takes more damage, and its skills charge slowly.</summary>
    Exposure,

    /// <summary>Strikes harder, and whatever ails it ails it more.</summary>
    Frenzy,

    PoisonWard,

    /// <summary>Against <see cref="Cripple"/> and <see cref="Exposure"/>.</summary>
    CrippleWard,

    /// <summary>Against <see cref="Weakness"/> and <see cref="Confusion"/>.</summary>
    WeaknessWard,
}
