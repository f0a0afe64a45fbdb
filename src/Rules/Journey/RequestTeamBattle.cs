using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.Journey;

/// <summary>Up to three of the party are to fight these; the player picks them.</summary>
public sealed record RequestTeamBattle(Team Foes) : Message;
