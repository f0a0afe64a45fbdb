using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The few words beside the numbers.</summary>
public static class BattleWords
{
    public static string Critical => BattleScreenTexts.Critical;

    public static string Pierced => BattleScreenTexts.Pierced;
}
