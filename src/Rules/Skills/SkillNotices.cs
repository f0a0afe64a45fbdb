using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>What the player is told when a skill comes, grows or goes, and with it what the skill gives.</summary>
public static class SkillNotices
{
    public static string Learned(Skill skill, bool isCarried) =>
        $"{WithBonuses(string.Format(SkillsTexts.Learned, skill.Name), SkillsTexts.Gained, skill.Bonuses * skill.BonusSets)}\n{(isCarried ? "" : LeftBehind(skill))}".TrimEnd();

    /// <summary>That no place in a fight was free for it, and where to change that; nothing about what needs none.</summary>
    public static string LeftBehind(Skill skill) => skill.Category switch
    {
        SkillCategory.Learning => "",
        SkillCategory.Move => SkillsTexts.LeftBehind,
        _ => SkillsTexts.LeftBehindOnTheMap,
    };

    /// <param name="skill">The skill at its new level.</param>
    /// <param name="setsBefore">What <see cref="Skill.BonusSets"/> was until now.</param>
    public static string Raised(Skill skill, int setsBefore) =>
        WithBonuses(string.Format(SkillsTexts.Raised, skill.Name, skill.Level), SkillsTexts.Gained, skill.Bonuses * (skill.BonusSets - setsBefore));

    /// <summary>Asks for the oil, and says what it buys.</summary>
    public static string BeforeBreakthrough(Skill skill, string oil) =>
        WithBonuses(string.Format(SkillsTexts.BreakthroughQuestion, skill.Name, oil, skill.Level + 1), SkillsTexts.Gained, skill.Bonuses);

    /// <param name="hadGains">Whoever only fought with it loses nothing else.</param>
    public static string Forgotten(Skill skill, bool hadGains) =>
        WithBonuses(string.Format(SkillsTexts.Forgotten, skill.Name), SkillsTexts.Lost, hadGains ? skill.Bonuses * skill.BonusSets : SkillBonuses.None);

    private static string WithBonuses(string text, string change, SkillBonuses bonuses) =>
        bonuses == SkillBonuses.None ? text : $"{text}\n{string.Format(change, bonuses)}";
}
