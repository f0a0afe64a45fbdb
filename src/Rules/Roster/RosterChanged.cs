using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Somebody joined the party, or came back from its fight.</summary>
public sealed record RosterChanged() : Message;
