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

        if (skill.Values.HitBonus > 0)
            text.Append(' ').AppendFormat(SkillsTexts.AccuracyMore, skill.Values.HitBonus);
        else if (skill.Values.HitBonus < 0)
            text.Append(' ').AppendFormat(SkillsTexts.AccuracyLess, -skill.Values.HitBonus);

        if (skill.Row.HitsPerTarget > 0)
            text.Append(' ').AppendFormat(SkillsTexts.HitsPerTarget, skill.Row.HitsPerTarget);

        if (skill.Bonuses != SkillBonuses.None)
        {
            var again = skill.Category == SkillCategory.Special ? SkillsTexts.BonusesByLevel : SkillsTexts.BonusesByBreakthrough;
            text.Append('\n').AppendFormat(again, skill.Bonuses);
        }

        return text.ToString();
    }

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
