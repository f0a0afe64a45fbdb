using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>The party has arrived.</summary>
public sealed record StopReached(RouteStop Stop) : Message;
