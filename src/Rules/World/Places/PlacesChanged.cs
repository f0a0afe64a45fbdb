using Mistvale.Core;

namespace Mistvale.World;

/// <summary>Holders, sieges or tasks have changed; draw the places anew.</summary>
public sealed record PlacesChanged : Message;
