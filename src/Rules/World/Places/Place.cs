using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>One row of the place table: what never changes about a place.</summary>
public sealed class Place
{
    /// <summary>Levels by which neighbours differ at a small place; twice and three times as many at larger ones.</summary>
    private const int LevelSpread = 4;

    private static readonly TableTexts Texts = new("Places");

    /// <summary>"site.scarecrow-field". A seat's own id is that of its hearth; on the map it answers to its faction's.</summary>
    public required string Id { get; init; }

    public PlaceKind Kind { get; init; }

    /// <summary>None for places that are not on the map.</summary>
    public string? Region { get; init; }

    /// <summary>1 small, 2 middle, 3 great, 4 opened by the story.</summary>
    [JsonInclude]
    public int Size { get; internal set; } = 1;

    /// <summary>The hero's level at which the place lets him in.</summary>
    [JsonInclude]
    public int Level { get; internal set; } = 1;

    /// <summary>How far those who live here have grown, at least; 1 for places where nobody has. Where the story leads a beginner, a blow should take about a tenth of him.</summary>
    [JsonInclude]
    public int CrowdLevel { get; internal set; } = 1;

    /// <summary>What each of its areas is made of.</summary>
    public required string Arena { get; init; }

    /// <summary>Another place whose land this one shares; none when it has its own.</summary>
    public string? LooksLike { get; init; }

    /// <summary>Where it stands on the map; none for hidden places.</summary>
    public MapPoint? Point { get; init; }

    /// <summary>Template of the one who leads the crowd.</summary>
    public string? Leader { get; init; }

    /// <summary>Templates of those who live here.</summary>
    [JsonInclude]
    public IReadOnlyList<string> Crowd { get; internal set; } = [];

    /// <summary>Items that lie about, the most common first.</summary>
    [JsonInclude]
    public IReadOnlyList<string> Finds { get; internal set; } = [];

    /// <summary>Items that the crowd leaves behind.</summary>
    [JsonInclude]
    public IReadOnlyList<string> Leavings { get; internal set; } = [];

    /// <summary>Templates of those who stand about in a town; one named twice is met twice as often.</summary>
    [JsonInclude]
    public IReadOnlyList<string> Bystanders { get; internal set; } = [];

    /// <summary>Templates of those who stand behind its counters.</summary>
    [JsonInclude]
    public IReadOnlyDictionary<ShopCounter, string> Keepers { get; internal set; } = new Dictionary<ShopCounter, string>();

    /// <summary>What a town sells.</summary>
    [JsonInclude]
    public Counters Counters { get; internal set; } = new();

    /// <summary>What the land around it looks like: each has a picture of this name.</summary>
    [JsonIgnore]
    public string Land => LooksLike ?? Id;

    [JsonIgnore]
    public string Name => Texts.Get(Id, "name");

    /// <summary>What one says about it.</summary>
    [JsonIgnore]
    public string Note => Texts.Get(Id, "note");

    /// <summary>Who lives there, in words; empty when nobody does.</summary>
    [JsonIgnore]
    public string CrowdNote => Texts.Find(Id, "crowd") ?? "";

    /// <summary>What lies about, in words; empty when nothing does.</summary>
    [JsonIgnore]
    public string FindsNote => Texts.Find(Id, "finds") ?? "";

    /// <summary>Wild places make strong neighbours, some stronger than others; without luck, as strong as they get.</summary>
    public void Harden(Unit neighbour, RandomSource? luck = null)
    {
        if (CrowdLevel > 1 && !neighbour.IsObject)
            neighbour.RaiseLevel(CrowdLevel + (luck?.Next((LevelSpread * Size) + 1) ?? (LevelSpread * Size)));
    }
}
