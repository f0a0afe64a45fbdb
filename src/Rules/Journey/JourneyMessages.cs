using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>The party may pick some of these.</summary>
public sealed record OpenAwards(AwardChoice Choice) : Message;

/// <summary>Somebody would buy what the party carries.</summary>
public sealed record OpenBagToSell : Message;

/// <summary>A smith has a free anvil.</summary>
public sealed record OpenForge : Message;

/// <summary>The travelling merchant has unpacked.</summary>
public sealed record OpenMerchant : Message;

/// <summary>One of the party is to fight this one; the player picks who.</summary>
public sealed record RequestDuel(Team Opponent) : Message;

/// <summary>Up to three of the party are to fight these; the player picks them.</summary>
public sealed record RequestTeamBattle(Team Foes) : Message;

/// <summary>The player wants to know whom he is dealing with.</summary>
public sealed record ShowUnitProfile(Unit Unit) : Message;

/// <summary>The party has arrived.</summary>
public sealed record StopReached(RouteStop Stop) : Message;

/// <summary>The party has fought, and stands at its stop again.</summary>
public sealed record TeamBattleEnded(bool Won) : Message;
