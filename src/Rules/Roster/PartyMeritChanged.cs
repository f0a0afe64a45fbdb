using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>The party's merit stands here now.</summary>
public sealed record PartyMeritChanged(int Merit) : Message;
