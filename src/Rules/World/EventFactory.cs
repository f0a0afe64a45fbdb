namespace Mistvale.World;

/// <summary>Makes events from their ids, tells the talk that belongs to them and offers them to the player.</summary>
public sealed class EventFactory
{
    /// <summary>
    /// Builds the event, queues its talk and offers it, or files it at once. Whoever calls shows the dialogue.
    /// An event that is offered again is passed as <paramref name="existing"/>.
    /// </summary>
    public GameEvent? Build(
        string? id,
        IEventGiver? giver = null,
        IPlaceScene? scene = null,
        GameEvent? existing = null,
        bool fileDirectly = false) => throw new NotImplementedException();
}
