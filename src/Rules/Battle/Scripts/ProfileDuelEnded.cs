using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>The hero is back from another player's hero whom he has beaten.</summary>
public sealed record ProfileDuelEnded : Message;
