using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>The party's spirits stand here now, in percent.</summary>
public sealed record PartyMoraleChanged(int Morale) : Message;
