using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.Story;

/// <summary>Up to three of the party are to fight these; the player picks them.</summary>
public sealed record RequestTeamBattle(Team Foes) : Message;
