namespace Mistvale.Roster;

/// <summary>What sort of thing stands there. Everything after the beasts is an object.</summary>
public enum UnitKind
{
    Person = 0,

    /// <summary>Carries nothing, and counts for half its power.</summary>
    Beast = 1,

    Stone = 2,
    StrawMan = 3,
    Door = 4,
    BreathStone = 5,
}
