using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.Journey;

/// <summary>One of the party is to fight this one; the player picks who.</summary>
public sealed record RequestDuel(Team Opponent) : Message;
