using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.Journey;

/// <summary>The player wants to know whom he is dealing with.</summary>
public sealed record ShowUnitProfile(Unit Unit) : Message;
