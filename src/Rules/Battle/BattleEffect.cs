namespace Mistvale.Battle;

/// <summary>Marks that the screen shows at a unit for a moment. They mean something, but nobody waits for them.</summary>
public enum BattleEffect
{
    /// <summary>A guard took most of the blow.</summary>
    Guarded,

    /// <summary>A buckler threw the blow back.</summary>
    ThrownBack,

    /// <summary>A chain left the unit weak.</summary>
    Weakened,

    /// <summary>The ground itself struck the unit.</summary>
    GroundStruck,

    /// <summary>A skill struck the unit from afar.</summary>
    SkillStruck,

    /// <summary>The unit hurls others away.</summary>
    Scatters,

    /// <summary>The unit was hurled and lands.</summary>
    Landed,

    /// <summary>A new title was won.</summary>
    Promoted,
}
