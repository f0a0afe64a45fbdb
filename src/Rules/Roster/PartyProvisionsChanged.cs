using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>The party carries this much food and bandages now.</summary>
public sealed record PartyProvisionsChanged(int Provisions) : Message;
