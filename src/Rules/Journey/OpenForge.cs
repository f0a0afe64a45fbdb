using Mistvale.Core;

namespace Mistvale.Journey;

/// <summary>A smith has a free anvil.</summary>
public sealed record OpenForge : Message;
