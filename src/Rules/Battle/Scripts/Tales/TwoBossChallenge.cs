/*
 * Tells a tale of two chapters, in which the second foe comes when the first falls or when round
 * 11 starts, whichever is sooner. Either way the base class raises Chapter and calls OpenChapter,
 * and the newcomer enters when its talk is over.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Two Lamps: the Late Snow wants to get warm, and somebody else has seen the light.</summary>
public sealed class TwoBossChallenge(BattleController battle) : ChallengeScript(battle)
{
    private const string LateSnow = "unit.late-snow";
    private const string Dusk = "unit.young-dusk";
    private const int RoundsUntilDusk = 10;

    public override string? Hint => Chapter == 0 ? TaleTexts.TwoLampsHint : null;

    internal static TaleCast People { get; } = new(2, [LateSnow], [Dusk]) { IsStaggered = true };

    protected override Cast Voices => new() { { "snow", LateSnow }, { "dusk", Dusk } };

    protected override string Opening => TaleTexts.TwoLampsOpening;

    protected override string OpeningAgain => TaleTexts.TwoLampsAgain;

    protected override string Epilogue => TaleTexts.TwoLampsEnding;

    public override void OnRoundStart()
    {
        // Turning the page raises Chapter to 1, so this succeeds only once.
        if (Chapter == 0 && Battle.Round > RoundsUntilDusk)
            TurnThePage();
    }

    protected override void OpenChapter(int chapter) => Turn(TaleTexts.TwoLampsTurn);
}
