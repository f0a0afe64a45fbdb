namespace Mistvale.Core;

/// <summary>What one file of the save folder turned out to be.</summary>
/// <param name="Content">The saved game, when it is whole.</param>
/// <param name="Why">What the disk said when it did not hand the file over.</param>
internal readonly record struct SavedFile(SaveCondition Condition, byte[]? Content = null, string Why = "");
