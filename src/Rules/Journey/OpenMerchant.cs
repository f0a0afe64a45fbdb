using Mistvale.Core;

namespace Mistvale.Journey;

/// <summary>The travelling merchant has unpacked.</summary>
public sealed record OpenMerchant : Message;
