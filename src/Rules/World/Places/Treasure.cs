using System.Text.Json.Serialization;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>What may lie on a road: stocks and items, or a share of what the hero's next level asks for.</summary>
public sealed class Treasure
{
    [JsonInclude]
    [JsonConverter(typeof(PortionsConverter))]
    public IReadOnlyList<Portion> Gives { get; internal set; } = [];

    /// <summary>Percent of a level.</summary>
    public int ExperiencePercent { get; init; }
}
