using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A battle is over and was not lost; the hub takes over again.</summary>
/// <param name="ChangedWorld">What the battle's script answered at its end.</param>
public sealed record BattleEnded(bool ChangedWorld) : Message;
