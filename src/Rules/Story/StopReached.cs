using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Story;

/// <summary>The party has arrived.</summary>
public sealed record StopReached(RouteStop Stop) : Message;
