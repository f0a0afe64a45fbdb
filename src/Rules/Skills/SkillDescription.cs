using System.Text;
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>Tells the player what a skill does, in the numbers that it has at its level.</summary>
public static class SkillDescription
{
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
    private static string Fill(string text, Skill skill)
    {
        var parts = text.Split('{', '}');
        for (var i = 1; i < parts.Length; i += 2)
        {
            var place = parts[i].Split('+');
            var number = Value(skill, place[0]) + (place.Length > 1 ? int.Parse(place[1]) : 0);
            parts[i] = number < 0 ? $"−{-number}" : $"{number}";
        }

        return string.Concat(parts);
    }

    private static int Value(Skill skill, string name) => name switch
    {
        nameof(SkillValues.PercentA) => skill.Values.PercentA,
        nameof(SkillValues.PercentB) => skill.Values.PercentB,
        nameof(SkillValues.PercentC) => skill.Values.PercentC,
        nameof(SkillValues.Chance) => skill.Values.Chance,
        nameof(SkillValues.ChanceB) => skill.Values.ChanceB,
        nameof(SkillValues.AmountA) => skill.Values.AmountA,
        nameof(SkillValues.AmountB) => skill.Values.AmountB,
        nameof(SkillValues.AmountC) => skill.Values.AmountC,
        nameof(SkillValues.ChainCount) => skill.Values.ChainCount,
        _ => throw new TableException("Skills.resx", skill.TextId, $"there is no value '{name}'"),
    };
}
