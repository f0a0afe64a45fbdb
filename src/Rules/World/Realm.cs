using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>
/// What the rules of one running life share. A playthrough is a realm that also moves the clock,
/// saves, and fights; tests make a realm by itself.
/// </summary>
public class Realm
{
    public required MessageBus Messages { get; init; }

    public required IPrompts Prompts { get; init; }

    public required DialogueQueue Dialogue { get; init; }

    /// <summary>Draws that nobody has to be able to repeat. Part of the save.</summary>
    public required RandomSource Random { get; init; }

    public required SaveData Progress { get; init; }

    public Unit Hero => Progress.Hero;
}
