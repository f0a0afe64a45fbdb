using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>Somebody who stands at the place and can be spoken to while nobody fights.</summary>
public sealed class UnitToken(Unit unit)
{
    public Unit Unit => unit;

    public StandingSpot? Spot { get; internal set; }
}
