namespace Mistvale.Battle;

/// <summary>What a lost battle costs the hero.</summary>
public enum DefeatKind
{
    /// <summary>Carried home, and herbs, patience or the last save.</summary>
    Healing,

    /// <summary>Carried home.</summary>
    TheWayHome,

    /// <summary>He stays where he was, and may try again.</summary>
    None,
}
