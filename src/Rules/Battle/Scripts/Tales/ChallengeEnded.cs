using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>A tale is over, whatever its end; somebody may want to hear another.</summary>
public sealed record ChallengeEnded : Message;
