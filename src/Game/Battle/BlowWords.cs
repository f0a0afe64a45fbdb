/*
 * Puts a blow into one sentence for the player.
 */
using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Who struck, with what, how well, and what it took.</summary>
public static class BlowWords
{
    /// <summary>
    /// A blow without a striker, or one that a unit deals to itself, is told without a name.
    /// </summary>
    public static string Of(Blow blow) => blow.By is { } striker && striker != blow.Struck
        ? string.Format(blow.IsPerfect ? BattleScreenTexts.StruckPerfectlyBy : BattleScreenTexts.StruckBy, blow.Damage, NameOf(striker), blow.With)
        : string.Format(BattleScreenTexts.StruckByNobody, blow.Damage, blow.With);

    /// <summary>
    /// A covered unit must not be named here.
    /// </summary>
    public static string NameOf(BattleUnit unit) => unit.IsCovered ? BattleScreenTexts.Stranger : unit.Unit.DisplayName;
}
