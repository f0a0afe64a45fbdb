using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The party holds this many coins now.</summary>
public sealed record PartyCoinsChanged(int Coins) : Message;
