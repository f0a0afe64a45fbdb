namespace Mistvale.Core;

/// <summary>Another player's hero, as a text that must be checked before use, and the number that came with it.</summary>
public sealed record DuelRecord(string Text, int Score);
