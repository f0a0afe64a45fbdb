using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>How each style sounds when it lands.</summary>
public static class BattleSounds
{
    public static string Of(ActionKind style) => Figures.WordOf(style);
}
