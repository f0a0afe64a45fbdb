using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>
/// The Leaking Tower. Whoever doesn't live there gets wetter with every round. Two neighbours quarrel until it is over
/// or the nightwatch has had enough; then the leak is stopped, and those who lived on it come down.
/// </summary>
public sealed class ThreePhaseChallenge(BattleController battle) : ChallengeScript(battle)
{
    private const string Upstairs = "unit.upstairs";
    private const string Downstairs = "unit.downstairs";
    private const string Nightwatch = "unit.woken-nightwatch";
    private const string Doorman = "unit.doorman";
    private const string Roofer = "unit.roofer";
    private const string Tenant = "unit.old-tenant";
    private const int PatientRounds = 10;

    public override string? Hint => Chapter switch
    {
        0 => $"{TaleTexts.LeakingTowerHint} {TaleTexts.LeakingTowerHurry}",
        1 => TaleTexts.LeakingTowerHint,
        _ => null,
    };

    internal static TaleCast People { get; } = new(3, [Upstairs, Downstairs], [Nightwatch], [Doorman, Roofer, Tenant]);

    protected override Cast Voices => new()
    {
        { "upstairs", Upstairs },
        { "downstairs", Downstairs },
        { "nightwatch", Nightwatch },
        { "doorman", Doorman },
        { "roofer", Roofer },
        { "tenant", Tenant },
    };

    protected override string Opening => TaleTexts.LeakingTowerOpening;

    protected override string OpeningAgain => TaleTexts.LeakingTowerAgain;

    protected override string Epilogue => TaleTexts.LeakingTowerEnding;

    public override void OnRoundStart()
    {
        if (Chapter == 0 && Battle.Round > PatientRounds)
            TurnThePage();
    }

    protected override void OnOpened() => Battle.HomeGround = new HomeGround(FactionIds.AshenReed, Foes.SideTag);

    protected override void OpenChapter(int chapter)
    {
        if (chapter == 1)
        {
            Turn(TaleTexts.LeakingTowerNight);
            return;
        }

        Battle.HomeGround = null;
        Turn(TaleTexts.LeakingTowerDry);
    }
}
