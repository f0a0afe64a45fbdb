using Mistvale.Core;

namespace Mistvale.Journey;

/// <summary>Somebody would buy what the party carries.</summary>
public sealed record OpenBagToSell : Message;
