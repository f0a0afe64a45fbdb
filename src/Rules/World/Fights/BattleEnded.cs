using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A battle is over and was not lost; the hub takes over again.</summary>
public sealed record BattleEnded : Message;
