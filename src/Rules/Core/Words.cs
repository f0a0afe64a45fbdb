using System.Text.RegularExpressions;

namespace Mistvale.Core;

/// <summary>
/// The player's words for attributes, values, styles, states and goods, each with a line that explains it:
/// "attribute.attack", "status.poison", "resource.grain".
/// </summary>
public static class Words
{
    private static readonly TableTexts Texts = new("Words");

    /// <summary>Letters that tell one ailment from the others, whatever follows them.</summary>
    private const int Stem = 4;

    private static readonly string[] Ailments = ["status.hobble", "status.poison", "status.weakness", "status.daze", "status.exposure", "status.frenzy"];

    public static string Name(string id) => Texts.Get(id, "name");

    public static string NameOf(Stock stock) => Name(IdOf(stock));

    /// <summary>What stands behind a number: "grain", "herbs", and "herb" where there is only one.</summary>
    public static string Counted(Stock stock, int count) =>
        (count == 1 ? Texts.Find(IdOf(stock), "one") : null) ?? NameOf(stock).ToLowerInvariant();

    /// <summary>"resource.grain".</summary>
    public static string IdOf(Stock stock) => $"resource.{stock.ToString().ToLowerInvariant()}";

    public static string Explain(string id) => Texts.Get(id, "explanation");

    /// <summary>What each of the ailments is that a text names, also by the way: "Hobble: Is healed less." for whoever is left hobbling.</summary>
    public static IEnumerable<string> AilmentsIn(string text) =>
        Ailments.Where(id => Regex.IsMatch(text, $@"\b{Name(id)[..Stem]}(?!er|est)", RegexOptions.IgnoreCase)).Select(id => $"{Name(id)}: {Explain(id)}");
}
