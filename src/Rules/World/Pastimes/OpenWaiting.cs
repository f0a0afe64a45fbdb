using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The hero has decided to wait: let the player see time pass.</summary>
public sealed record OpenWaiting(Waiting Waiting) : Message;
