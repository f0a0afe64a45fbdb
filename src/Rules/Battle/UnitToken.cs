using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody who stands at the place and can be spoken to while nobody fights.</summary>
public sealed class UnitToken(Unit unit) : IEventGiver
{
    public Unit Unit => unit;

    public StandingSpot? Spot { get; internal set; }

    public string Speaker => unit.Id;

    /// <summary>What it has asked of the hero, who has not agreed yet.</summary>
    public GameEvent? OfferedEvent { get; set; }

    public void EventAccepted() => throw new NotImplementedException();
}
