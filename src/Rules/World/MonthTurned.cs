using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A month has passed, and no battle runs: time to swap a talent.</summary>
public sealed record MonthTurned : Message;
