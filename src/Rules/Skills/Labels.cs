using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>The player's words for styles and slots.</summary>
public static class Labels
{
    /// <summary>"Sabre", "Maul", "Palm": the weapon's word stands for the whole style.</summary>
    public static string Label(this ActionKind kind) => kind switch
    {
        ActionKind.Leech => SkillsTexts.StyleLeech,
        ActionKind.Splash => SkillsTexts.StyleSplash,
        ActionKind.Drain => SkillsTexts.StyleDrain,
        ActionKind.Siphon => SkillsTexts.StyleSiphon,
        ActionKind.Pierce => SkillsTexts.StylePierce,
        ActionKind.Missile => SkillsTexts.StyleMissile,
        ActionKind.Throw => SkillsTexts.StyleThrow,
        _ => SkillsTexts.StylePlain,
    };

    /// <summary>"style.sabre": under which the words explain it, and pictures are named.</summary>
    public static string WordId(this ActionKind kind) => "style." + kind switch
    {
        ActionKind.Leech => "sabre",
        ActionKind.Splash => "maul",
        ActionKind.Drain => "chain",
        ActionKind.Siphon => "fan",
        ActionKind.Pierce => "lance",
        ActionKind.Missile => "bow",
        ActionKind.Throw => "dart",
        _ => "palm",
    };

    /// <summary>"Move", "Temper", "Habit" or "Learning".</summary>
    public static string Label(this SkillCategory category) => category switch
    {
        SkillCategory.BattleFirst => SkillsTexts.CategoryBattleFirst,
        SkillCategory.BattleSecond => SkillsTexts.CategoryBattleSecond,
        SkillCategory.Special => SkillsTexts.CategorySpecial,
        _ => SkillsTexts.CategoryAction,
    };

    /// <summary>Struck by hand, after a run to the foe.</summary>
    public static bool IsCloseKind(this ActionKind kind) => kind is >= ActionKind.Leech and <= ActionKind.Pierce;

    /// <summary>Sent from where one stands.</summary>
    public static bool IsRangedKind(this ActionKind kind) => kind is ActionKind.Missile or ActionKind.Throw;
}
