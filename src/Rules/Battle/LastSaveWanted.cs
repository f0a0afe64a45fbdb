using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>The player would rather go back to the last save.</summary>
public sealed record LastSaveWanted : Message;
