namespace Mistvale.Skills;

/// <summary>A fighting style. Weapons and skills share these; the player reads the weapon's word for each.</summary>
public enum ActionKind
{
    /// <summary>Bare hands.</summary>
    Plain = 0,

    /// <summary>Palm.</summary>
    Strike = 1,

    /// <summary>Sabre.</summary>
    Leech = 2,

    /// <summary>Maul.</summary>
    Splash = 3,

    /// <summary>Chain.</summary>
    Drain = 4,

    /// <summary>Fan.</summary>
    Siphon = 5,

    /// <summary>Lance.</summary>
    Pierce = 6,

    /// <summary>Bow.</summary>
    Missile = 7,

    /// <summary>Dart.</summary>
    Throw = 8,
}
