using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>A member of note whom the Unlit have been to see, and who may side with them.</summary>
public sealed class Whisper
{
    public required string UnitId { get; init; }

    public WhisperState State { get; set; }

    /// <summary>Raids of the Unlit that he came along with.</summary>
    [JsonPropertyName("level")]
    public int Raids { get; set; }
}

public enum WhisperState
{
    Unknown = 0,
    Known = 1,

    /// <summary>Takes no further part.</summary>
    Retired = 2,
}
