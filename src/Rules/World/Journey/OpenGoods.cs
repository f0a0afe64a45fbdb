using Mistvale.Core;

namespace Mistvale.World;

/// <summary>Somebody has laid out goods for the party: ids of items.</summary>
public sealed record OpenGoods(IReadOnlyList<string> Goods) : Message;
