/*
 * Shows one centred line about whose turn it is and, while the hero is played automatically, a
 * button that switches this off. Neither follows the battle by itself: Refresh reads the state
 * anew, so it has to run after each change that should be seen here.
 */
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Stands where the commands would be: whose turn it is, and how to take over from a hero who fights alone.</summary>
public sealed class WaitingNote : Column
{
    private readonly BattleScene scene;
    private readonly Label words = new("", TextStyle.Note) { Fill = Fill.Width, Align = Align.Centre, Colour = Palette.SoftInk, MaxLines = 2 };
    private readonly Button takeOver;

    public WaitingNote(BattleScene scene)
    {
        this.scene = scene;
        Width = 168;
        Spacing = 8;
        Align = Align.Centre;
        takeOver = new Button(BattleScreenTexts.TakeOver, () => scene.Battle.SetAuto(false)) { IsMain = true, Fill = Fill.Width, Tip = BattleScreenTexts.TakeOverTip };
        Add(words, takeOver);
    }

    public bool OffersToTakeOver => takeOver.Visible;

    public void Refresh()
    {
        var battle = scene.Battle;
        var hero = battle.HeroUnit;
        takeOver.Visible = hero is { Ai.AutoPlay: true };
        // The first case that fits wins: a running claim goes before automatic play, and that
        // before the acting unit. With 3 turns left the number is put into the text, with 1 the
        // text for the last turn stands instead.
        words.Text = hero is { Claim.IsOn: true } ? hero.Claim.TurnsLeft > 1 ? string.Format(BattleScreenTexts.Claiming, hero.Claim.TurnsLeft) : BattleScreenTexts.ClaimingLast
            : hero is { Ai.AutoPlay: true } ? BattleScreenTexts.FightsAlone
            : battle.ActingUnit is null or { IsHero: true } ? BattleScreenTexts.OneMoment
            : string.Format(BattleScreenTexts.TurnOf, battle.ActingUnit.IsCovered ? BattleScreenTexts.Stranger : battle.ActingUnit.Unit.DisplayName);
    }
}
