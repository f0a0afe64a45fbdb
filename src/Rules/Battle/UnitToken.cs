using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody who stands at the place and can be spoken to while nobody fights.</summary>
public sealed class UnitToken(Unit unit) : IEventGiver
{
    public Unit Unit => unit;

    public string Speaker => unit.Id;

    /// <summary>What was offered and not yet taken on; the next talk comes back to it.</summary>
    public GameEvent? OfferedEvent { get; set; }

    public StandingSpot? Spot { get; internal set; }

    public bool IsShown { get; internal set; }

    public void EventAccepted() => OfferedEvent = null;
}
