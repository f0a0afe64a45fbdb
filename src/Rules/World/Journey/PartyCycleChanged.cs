using Mistvale.Core;

namespace Mistvale.World;

/// <summary>All twelve halls were beaten, so many times now.</summary>
public sealed record PartyCycleChanged(int Cycle) : Message;
