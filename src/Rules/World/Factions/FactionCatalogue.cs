using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>The table of factions.</summary>
public sealed class FactionCatalogue
{
    private const string File = "factions.json";

    private static readonly TableTexts Texts = new("Factions");

    private Dictionary<string, FactionRow> byId = [];

    public required IReadOnlyList<FactionRow> Rows { get; init; }

    public FactionRow this[string id] => byId[id];

    /// <summary>Reads assets/data/factions.json and checks it against skills and units.</summary>
    public static FactionCatalogue Load(SkillCatalogue skills, UnitTemplates units)
    {
        var catalogue = Table.Read(File, WorldTables.Default.FactionCatalogue);
        catalogue.byId = Table.Index(File, catalogue.Rows, row => row.Id);
        foreach (var row in catalogue.Rows)
        {
            if (row.Readings.FirstOrDefault(id => !skills.TryFind(id, out _)) is { } skill)
                throw new TableException(File, row.Id, $"the skill '{skill}' is unknown");
            if (row.MemberTemplate is { } template && units.Find(template) is null)
                throw new TableException(File, row.Id, $"the unit '{template}' is unknown");
        }

        return catalogue;
    }

    public static string NameOf(string faction) => Texts.Get(faction, "name");

    public static string DescriptionOf(string faction) => Texts.Get(faction, "description");

    /// <summary>What its gift comes to, in a few plain words. Whoever teaches nothing has none.</summary>
    public static string GiftOf(string faction) => Texts.Get(faction, "gift");

    /// <summary>What its people usually deal in; empty when nobody could say.</summary>
    public static string TradeOf(string faction) => Texts.Find(faction, "trade") ?? "";

    /// <summary>How its people greet whoever comes to a place that they hold, in several forms; {0} is the place. None for those who hold none.</summary>
    public static string? GreetingAt(string faction) => Texts.Find(faction, "held");

    /// <summary>What they say there to somebody whom they hardly know.</summary>
    public static string? AnswerToStranger(string faction) => Texts.Find(faction, "stranger");

    /// <summary>Their last word before they fight for it.</summary>
    public static string? WordBeforeFight(string faction) => Texts.Find(faction, "fight");

    /// <summary>How its leader begins when there is something to tell, in several forms; none outside the seven halls.</summary>
    public static string? LeadIn(string? faction) => faction is null ? null : Texts.Find(faction, "news");

    /// <summary>What its leader says to whoever has just lost the fight for a rank; none outside the seven halls.</summary>
    public static string? WordAfterRankFight(string faction) => Texts.Find(faction, "not-yet");

    /// <summary>Title of a rank, 0 to 5; empty where there are none.</summary>
    public static string RankTitle(string? faction, int rank) =>
        Texts.Find($"{faction?.Replace("faction.", "rank.", StringComparison.Ordinal)}-{Math.Clamp(rank, 0, GameConstants.TopRank)}", "title") ?? "";
}
