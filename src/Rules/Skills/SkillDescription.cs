using System.Text;
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>Tells the player what a skill does, in the numbers that it has at its level.</summary>
public static class SkillDescription
{
    public static string Of(Skill skill) => Tell(skill, skill, isForGood: true);

    /// <summary>The same, and beside each number that a higher level changes, what it will be: "140 → 152".</summary>
    public static string OnTheWayTo(int level, Skill skill) => Tell(skill, new Skill(skill.Row, level), isForGood: true);

    /// <summary>What the way there changes: gains for good are told only where it brings them.</summary>
    public static string OfRisingTo(int level, Skill skill)
    {
        var next = new Skill(skill.Row, level);
        return Tell(skill, next, isForGood: next.BonusSets > skill.BonusSets);
    }

    /// <summary>What it does in the hands of somebody who only fights with it.</summary>
    public static string InAFight(Skill skill) => Tell(skill, skill, isForGood: false);

    private static string Tell(Skill skill, Skill next, bool isForGood)
    {
        var text = new StringBuilder(Fill(skill.Row.Description, skill, next));
        if (Terms(skill, next) is { Length: > 0 } terms)
            text.Append('\n').Append(terms);

        if (isForGood && Gains(skill) is { } gains)
            text.Append('\n').Append(gains);

        var isPerfect = $"{text}".Contains("perfect", StringComparison.Ordinal);
        return string.Join('\n', [$"{text}", .. Words.AilmentsIn($"{text}"), .. isPerfect ? [SkillsTexts.PerfectBlow] : (string[])[]]);
    }

    /// <summary>What it goes with, how well it aims, and how often at the same foe.</summary>
    private static string Terms(Skill skill, Skill next)
    {
        List<string> terms = [];
        if (skill.Category == SkillCategory.Move && skill.Style is FightingStyle.Hand or FightingStyle.Palm)
            terms.Add(SkillsTexts.GoesWithAll);

        var (aim, nextAim) = (skill.Values.HitBonus, next.Values.HitBonus);
        if (aim != 0)
            terms.Add(string.Format(aim > 0 ? SkillsTexts.AccuracyMore : SkillsTexts.AccuracyLess, Step(Math.Abs(aim), Math.Abs(nextAim))));

        if (skill.Row.HitsPerTarget > 0)
            terms.Add(string.Format(SkillsTexts.HitsPerTarget, skill.Row.HitsPerTarget));

        return string.Join(' ', terms);
    }

    private static string? Gains(Skill skill) => skill.Bonuses == SkillBonuses.None ? null
        : string.Format(skill.Category == SkillCategory.Learning ? SkillsTexts.BonusesByLevel : SkillsTexts.BonusesByBreakthrough, skill.Bonuses);

    /// <summary>A text names the values that it shows: "{PercentA}", or "{ChainCount+1}" to count the first strike as well.</summary>
    private static string Fill(string text, Skill skill, Skill next)
    {
        var parts = text.Split('{', '}');
        for (var i = 1; i < parts.Length; i += 2)
        {
            var place = parts[i].Split('+');
            var more = place.Length > 1 ? int.Parse(place[1]) : 0;
            var most = place[0].StartsWith("Chance", StringComparison.Ordinal) && parts[i + 1].StartsWith('%') ? 100 : int.MaxValue;
            parts[i] = Step(Math.Min(most, Value(skill, place[0]) + more), Math.Min(most, Value(next, place[0]) + more));
        }

        return string.Concat(parts);
    }

    private static string Step(int now, int next) => now == next ? $"{now:N0}" : $"{now:N0} → {next:N0}";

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
