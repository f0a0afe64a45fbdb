/*
 * Runs a tale of two chapters, the first of which can end in two ways. OnOpened sets a home ground
 * that stands until the Understudy falls, and Hint and AreFoesBeaten depend on whether it is still
 * there. Once the foes count as beaten, the base class turns the page and OpenChapter brings on
 * the Old Lead.
 */
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>
/// The Last Performance. While the Understudy is on, everybody else forgets what they know; she may be left standing.
/// Then the Old Lead comes on.
/// </summary>
public sealed class FinalBossChallenge(BattleController battle) : ChallengeScript(battle)
{
    private const string Understudy = "unit.understudy";
    private const string Usher = "unit.usher";
    private const string Stagehand = "unit.stagehand";
    private const string OldLead = "unit.old-lead";
    private const int Stagehands = 12;

    /// <summary>
    /// OnOpened runs before the base reads this for its opening tip, so the ground is already set
    /// by then.
    /// </summary>
    public override string? Hint => Battle.HomeGround is null ? null : TaleTexts.LastPerformanceHint;

    internal static TaleCast People { get; } = new(7, [Understudy, Usher, .. Enumerable.Repeat(Stagehand, Stagehands)], [OldLead]);

    protected override Cast Voices => new() { { "understudy", Understudy }, { "usher", Usher }, { "lead", OldLead }, { "hand", Stagehand } };

    protected override string Opening => TaleTexts.LastPerformanceOpening;

    protected override string OpeningAgain => TaleTexts.LastPerformanceAgain;

    protected override string Epilogue => TaleTexts.LastPerformanceEnding;

    /// <summary>Nobody waits for the Understudy to finish.</summary>
    protected override bool AreFoesBeaten => Foes.IsBeaten || (Battle.HomeGround is not null && Foes.UnitsLeft < 2);

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (unit.Unit.TemplateId == Understudy && !Battle.IsHeroDown)
        {
            // Has to precede the base call, which reads AreFoesBeaten: without the ground, a
            // single foe left no longer ends the chapter.
            Battle.HomeGround = null;
            Realm.Prompts.Tip(TaleTexts.LastPerformanceRemembered);
        }

        base.OnUnitFallen(unit);
    }

    protected override void OnOpened() => Battle.HomeGround = new HomeGround(FactionIds.QuietLedger, Foes.SideTag);

    protected override void OpenChapter(int chapter) => Turn(TaleTexts.LastPerformanceTurn);
}
