using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a talent is called and what it does, with its number.</summary>
public static class BonusWords
{
    public static string NameOf(BonusKind kind) => TalentTexts.ResourceManager.GetString($"{kind}")!;

    public static string EffectOf(BonusKind kind)
    {
        var value = BonusBoard.ValueOf(kind);

        // Shares are told in percent; places and chances as they stand.
        return string.Format(TalentTexts.ResourceManager.GetString($"{kind}Effect")!, value < 1.5f ? MathF.Round(value * 100) : value);
    }
}
