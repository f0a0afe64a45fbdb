using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>Tells the player what a skill does, in the numbers that it has at its level.</summary>
public static partial class SkillDescription
{
    private static readonly Dictionary<string, PropertyInfo> Places =
        typeof(SkillValues).GetProperties().Where(value => value.PropertyType == typeof(int)).ToDictionary(value => value.Name);

    public static string Of(Skill skill)
    {
        var text = new StringBuilder(Fill(skill.Row.Description, skill));
        if (Terms(skill) is { Length: > 0 } terms)
            text.Append('\n').Append(terms);

        if (Gains(skill) is { } gains)
            text.Append('\n').Append(gains);

        return text.ToString();
    }

    /// <summary>How well it aims, and how often at the same foe.</summary>
    private static string Terms(Skill skill)
    {
        List<string> terms = [];
        if (skill.Values.HitBonus != 0)
            terms.Add(string.Format(skill.Values.HitBonus > 0 ? SkillsTexts.AccuracyMore : SkillsTexts.AccuracyLess, Math.Abs(skill.Values.HitBonus)));

        if (skill.Row.HitsPerTarget > 0)
            terms.Add(string.Format(SkillsTexts.HitsPerTarget, skill.Row.HitsPerTarget));

        return string.Join(' ', terms);
    }

    private static string? Gains(Skill skill) => (skill.Category, skill.Bonuses == SkillBonuses.None) switch
    {
        (SkillCategory.Special, true) => SkillsTexts.NoBonuses,
        (SkillCategory.Special, false) => string.Format(SkillsTexts.BonusesByLevel, skill.Bonuses),
        (_, false) => string.Format(SkillsTexts.BonusesByBreakthrough, skill.Bonuses),
        _ => null,
    };

    /// <summary>A text names the values that it shows: "{PercentA}", or "{ChainCount+1}" to count the first strike as well.</summary>
    private static string Fill(string text, Skill skill) => Place().Replace(text, place =>
    {
        if (!Places.TryGetValue(place.Groups["value"].Value, out var value))
            throw new TableException("Skills.resx", skill.TextId, $"there is no value '{place.Value}'");

        var number = (int)value.GetValue(skill.Values)!;
        if (place.Groups["more"].Success)
            number += int.Parse(place.Groups["more"].Value);

        return number < 0 ? $"−{-number}" : $"{number}";
    });

    [GeneratedRegex(@"\{(?<value>\w+)(\+(?<more>\d+))?\}")]
    private static partial Regex Place();
}
