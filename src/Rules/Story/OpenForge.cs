using Mistvale.Core;

namespace Mistvale.Story;

/// <summary>A smith has a free anvil.</summary>
public sealed record OpenForge : Message;
