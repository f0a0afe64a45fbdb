using Mistvale.Core;

namespace Mistvale.World;

/// <summary>One of the stocks, or the room for them, changed.</summary>
public sealed record StockChanged : Message;
