using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A battle is ready to be fought.</summary>
public sealed record StartBattle(BattleData Battle) : Message;
