using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A hall shows the party what it keeps for friends.</summary>
public sealed record OpenFactionGoods(IReadOnlyList<string> Goods) : Message;
