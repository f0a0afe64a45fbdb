using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>The progress of one line of heroes; the sum of small parts, each with its own rules.</summary>
public sealed class SaveData
{
    public required Unit Hero { get; set; }
}
