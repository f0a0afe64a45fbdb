using Mistvale.Core;

namespace Mistvale.World;

/// <summary>Grain, silver, iron, herbs, lore or the room for them changed.</summary>
public sealed record StockChanged : Message;
