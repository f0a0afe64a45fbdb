using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>The party's purse holds this much now.</summary>
public sealed record PartyMoneyChanged(int Money) : Message;
