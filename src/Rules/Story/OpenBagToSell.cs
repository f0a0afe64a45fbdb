using Mistvale.Core;

namespace Mistvale.Story;

/// <summary>Somebody would buy what the party carries.</summary>
public sealed record OpenBagToSell : Message;
