using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a talent is called and what it does, with its number.</summary>
public static class BonusWords
{
    public static string NameOf(BonusKind kind) => TalentTexts.ResourceManager.GetString($"{kind}")!;

    /// <summary>What its words mean, where a newcomer can't know it yet.</summary>
    public static string NoteOn(BonusKind kind) => TalentTexts.ResourceManager.GetString($"{kind}Tip") ?? "";

    /// <param name="kind">The talent.</param>
    /// <param name="times">How often it was chosen.</param>
    public static string EffectOf(BonusKind kind, int times = 1)
    {
        var value = BonusBoard.ValueOf(kind);

        // Shares are told in percent; places and chances as they stand.
        return string.Format(TalentTexts.ResourceManager.GetString($"{kind}Effect")!, value < 1.5f ? MathF.Round(value * 100 * times) : value);
    }
}
