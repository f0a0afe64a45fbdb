using Mistvale.Texts;

namespace Mistvale.Roster;

/// <summary>What somebody who fights along lends to the hero, by kind 1 to 10 and by level.</summary>
public static class AllyBonus
{
    /// <summary>Percent. Each kind serves one end: critical hits, a weapon's damage, and so on.</summary>
    public static int Percent(int kind, int level) => kind switch
    {
        1 => (9 * level) + 1,
        2 => 15 * level,
        4 => 10 * level,
        3 or (>= 5 and <= 10) => 12 * level,
        _ => 0,
    };

    /// <summary>In words; none for those who lend nothing.</summary>
    public static string? Describe(int kind, int level)
    {
        var text = kind switch
        {
            1 => RosterTexts.AllyCriticalChance,
            2 => RosterTexts.AllyCriticalDamage,
            3 => RosterTexts.AllyLifesteal,
            4 => RosterTexts.AllyDamageTaken,
            5 => RosterTexts.AllyMaul,
            6 => RosterTexts.AllySabre,
            7 => RosterTexts.AllyLance,
            8 => RosterTexts.AllyChain,
            9 => RosterTexts.AllyFan,
            10 => RosterTexts.AllyBow,
            _ => null,
        };
        return text is null ? null : string.Format(text, Percent(kind, level));
    }
}
