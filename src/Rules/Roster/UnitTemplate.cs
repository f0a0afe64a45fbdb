using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>One row of the unit table: what everybody made from it begins with.</summary>
/// <param name="Id">"unit.borrack".</param>
/// <param name="Portrait">Picture among the portraits. Later copies add their number: "unit.mudlow-2".</param>
/// <param name="People">Made from this row when the factions gather for a new life. Two are numbered copies, each with a face of its own.</param>
/// <param name="Faces">How many faces a crowd of them has; those are numbered likewise.</param>
/// <param name="IsFixed">Whoever is made from it keeps the strength and the skills of the row, instead of growing into them.</param>
/// <param name="Masteries">Reached at level 40, in percent of a master's hand.</param>
/// <param name="Growth">Gained with each level.</param>
/// <param name="Ally">Kind of help that it lends the hero, and how much.</param>
/// <param name="Ratings">Accuracy, evasion, critical chance, defence ignored, penetration.</param>
/// <param name="Drops">Items that it may leave behind.</param>
/// <param name="Bag">What it always has with it; everybody else takes what suits them when a fight begins.</param>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
public sealed record UnitTemplate(
    string Id,
    string Portrait,
    int People = 0,
    int Faces = 1,
    string? Faction = null,
    Gender Gender = Gender.Man,
    UnitKind Kind = UnitKind.Person,
    [property: JsonPropertyName("fixed")] bool IsFixed = false,
    CoreStats? Stats = null,
    int Grade = 0,
    Masteries Masteries = default,
    CoreStats? Growth = null,
    IReadOnlyList<int>? Ally = null,
    int Rank = 0,
    int Charm = 10,
    int Level = 1,
    IReadOnlyList<int>? Ratings = null,
    float FigureScale = 1,
    bool LooksHuman = false,
    float FigureOffset = 0,
    int Reach = 280,
    string? StrikeEffect = null,
    string? Taste = null,
    IReadOnlyList<string>? Skills = null,
    int SkillLevel = 1,
    IReadOnlyList<string>? Drops = null,
    IReadOnlyList<Portion>? Bag = null)
{
    private static readonly TableTexts Texts = new("Units");

    /// <summary>The pictures of all who are made from this row.</summary>
    public IEnumerable<string> Portraits => Enumerable.Range(1, Math.Max(People, Faces)).Select(copy => PortraitOf($"{Id}-{copy}"));

    public IReadOnlyList<int> Ally { get; } = Ally ?? [0, 0];

    public IReadOnlyList<int> Ratings { get; } = Ratings ?? [100, 20, 10, 0, 0];

    public IReadOnlyList<string> Skills { get; } = Skills ?? [];

    public IReadOnlyList<string> Drops { get; } = Drops ?? [];

    [JsonConverter(typeof(PortionsConverter))]
    public IReadOnlyList<Portion> Bag { get; } = Bag ?? [];

    /// <summary>What it is called while nobody gave it a name of its own.</summary>
    public string Name { get; } = Texts.Find(Id, "name") ?? Texts.Find(Id, "title") ?? Texts.Get(Id, "name");

    /// <summary>Family name, trade, or what stands for one; it comes before a given name.</summary>
    public string? Title { get; } = Texts.Find(Id, "title");

    /// <summary>What people say after the name, once there is a reason to.</summary>
    public string? Epithet { get; } = Texts.Find(Id, "epithet");

    /// <summary>What it says, or does, when one walks up to it.</summary>
    public string? Line { get; } = Texts.Find(Id, "line");

    /// <summary>What else it says. Those who stand in every town have more than one thing to say.</summary>
    public string? SmallTalk { get; } = Texts.Find(Id, "small-talk");

    /// <summary>The picture of somebody with this id. In a large crowd the faces come round again.</summary>
    public string PortraitOf(string id)
    {
        var face = (UnitTemplates.CopyNumber(id) - 1) % Math.Max(People, Faces);
        return face > 0 ? $"{Portrait}-{face + 1}" : Portrait;
    }
}
