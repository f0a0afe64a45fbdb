/*
 * Sets up a tale of one chapter, so the base class never turns the page here and the fight is
 * decided once the foes are beaten.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The King's Birthday: a king, twelve guests, and somebody without a present.</summary>
public sealed class FirstChallenge(BattleController battle) : ChallengeScript(battle)
{
    private const string King = "unit.king-of-all-ditches";
    private const string Guest = "unit.birthday-guest";
    private const int Guests = 12;

    /// <summary>
    /// Thirteen foes in all, of whom the base deploys up to four at once.
    /// </summary>
    internal static TaleCast People { get; } = new(4, [King, .. Enumerable.Repeat(Guest, Guests)]);

    protected override Cast Voices => new() { { "king", King }, { "guest", Guest } };

    protected override string Opening => TaleTexts.KingsBirthdayOpening;

    protected override string OpeningAgain => TaleTexts.KingsBirthdayAgain;

    protected override string Epilogue => TaleTexts.KingsBirthdayEnding;
}
