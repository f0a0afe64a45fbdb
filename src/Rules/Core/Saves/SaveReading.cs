namespace Mistvale.Core;

/// <summary>What a look into the save folder found.</summary>
/// <param name="Content">The saved game; none when there is none, or when it cannot be read.</param>
/// <param name="IsDamaged">There was a game, and it is not readable. It has been set aside.</param>
/// <param name="HasBackup">The save before it is whole and can take its place.</param>
public sealed record SaveReading(byte[]? Content, bool IsDamaged, bool HasBackup);
