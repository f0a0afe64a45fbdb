using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>A battle is to be fought: one that is ready, or against a team of the journey.</summary>
public sealed record StartBattle(BattleData? Battle, Team? Team = null) : Message;
