using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>The hero was found with somebody of the house, by these.</summary>
public sealed record RaidVisit(IReadOnlyList<Unit> Guards) : Message;
