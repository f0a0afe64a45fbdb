namespace Mistvale.World;

/// <summary>One thing that a task pays.</summary>
public readonly record struct Reward(RewardKind Kind, int Amount);
