using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>The player's words for styles and slots.</summary>
public static class Labels
{
    /// <summary>"Sabre", "Maul", "Palm": the weapon's word stands for the whole style.</summary>
    public static string Label(this FightingStyle kind) => kind switch
    {
        FightingStyle.Sabre => SkillsTexts.StyleSabre,
        FightingStyle.Maul => SkillsTexts.StyleMaul,
        FightingStyle.Chain => SkillsTexts.StyleChain,
        FightingStyle.Fan => SkillsTexts.StyleFan,
        FightingStyle.Lance => SkillsTexts.StyleLance,
        FightingStyle.Bow => SkillsTexts.StyleBow,
        FightingStyle.Dart => SkillsTexts.StyleDart,
        _ => SkillsTexts.StyleHand,
    };

    /// <summary>"style.sabre": under which the words explain it, and pictures are named.</summary>
    public static string WordId(this FightingStyle kind) => "style." + kind switch
    {
        FightingStyle.Sabre => "sabre",
        FightingStyle.Maul => "maul",
        FightingStyle.Chain => "chain",
        FightingStyle.Fan => "fan",
        FightingStyle.Lance => "lance",
        FightingStyle.Bow => "bow",
        FightingStyle.Dart => "dart",
        _ => "palm",
    };

    /// <summary>"Move", "Temper", "Habit" or "Learning".</summary>
    public static string Label(this SkillCategory category) => category switch
    {
        SkillCategory.Temper => SkillsTexts.CategoryTemper,
        SkillCategory.Habit => SkillsTexts.CategoryHabit,
        SkillCategory.Learning => SkillsTexts.CategoryLearning,
        _ => SkillsTexts.CategoryMove,
    };

    /// <summary>Struck by hand, after a run to the foe.</summary>
    public static bool IsCloseKind(this FightingStyle kind) => kind is >= FightingStyle.Sabre and <= FightingStyle.Lance;

    /// <summary>Sent from where one stands.</summary>
    public static bool IsRangedKind(this FightingStyle kind) => kind is FightingStyle.Bow or FightingStyle.Dart;
}
