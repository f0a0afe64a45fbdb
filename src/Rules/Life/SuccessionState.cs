using System.Text.Json;

namespace Mistvale.Life;

/// <summary>An heir on the way from one life to the next. The old world goes along as it was last written down.</summary>
public sealed class SuccessionState
{
    public required string HeirId { get; init; }

    /// <summary>How the line is told.</summary>
    public required string Caption { get; init; }

    /// <summary>The way was paid for in jade: the old hero joins no ancestors, and the heir grows a little less.</summary>
    public bool IsPaid { get; init; }

    internal JsonElement LastWorld { get; init; }
}
