namespace Mistvale.Core;

/// <summary>What a look into the save folder found.</summary>
/// <param name="Content">The saved game; none when there is none, or when it cannot be read.</param>
/// <param name="Condition">Of the newest save. A damaged one has been set aside.</param>
/// <param name="HasBackup">The save before it is whole and can take its place.</param>
/// <param name="Why">What the disk said when it did not hand the game over.</param>
public sealed record SaveReading(byte[]? Content, SaveCondition Condition, bool HasBackup, string Why = "");
