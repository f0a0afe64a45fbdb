using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>Another player's hero was beaten.</summary>
/// <param name="Difficulty">From 0 to 2.</param>
public sealed record ProfileDuelWon(int Score, int Difficulty) : Message;
