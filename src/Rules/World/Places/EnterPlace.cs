using Mistvale.Core;

namespace Mistvale.World;

/// <summary>The hero goes into a place; with a battle that was prepared for it, or with the one that the place calls for.</summary>
public sealed record EnterPlace(string Place, BattleData? Battle = null) : Message;
