using Mistvale.Core;

namespace Mistvale.Story;

/// <summary>The travelling merchant has unpacked.</summary>
public sealed record OpenMerchant : Message;
