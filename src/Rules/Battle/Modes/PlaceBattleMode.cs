namespace Mistvale.Battle;

/// <summary>An ordinary place: those who live there, those who hold it, and those who happen to come by.</summary>
public sealed class PlaceBattleMode(BattleController battle) : BattleMode(battle);
