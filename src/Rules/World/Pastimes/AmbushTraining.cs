using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>The hero was found in a foreign training yard, by these.</summary>
public sealed record AmbushTraining(IReadOnlyList<Unit> Guards) : Message;
