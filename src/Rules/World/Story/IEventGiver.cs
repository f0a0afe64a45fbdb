namespace Mistvale.World;

/// <summary>Somebody in a place who has something to ask of the hero.</summary>
public interface IEventGiver
{
    /// <summary>Id of the unit that speaks.</summary>
    string Speaker { get; }

    /// <summary>What was offered and not yet taken on; the next talk comes back to it.</summary>
    GameEvent? OfferedEvent { get; set; }

    /// <summary>The hero has taken it on; the giver goes back to his own business.</summary>
    void EventAccepted();
}
