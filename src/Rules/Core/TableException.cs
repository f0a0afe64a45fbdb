namespace Mistvale.Core;

/// <summary>A fault in the game's own data. It stops the start and says where to look.</summary>
public sealed class TableException(string file, string row, string fault)
    : Exception($"{file}, row '{row}': {fault}.");
