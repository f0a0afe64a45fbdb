/*
 * Runs a loop of questions in the dialogue queue: Begin adds an opening line and a menu, and each
 * of the four topics adds its answer and then the same menu again. Leaving is the way out, as that
 * option queues nothing. Which answer is given depends on the hero's standing when he asks.
 */
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Odd Ladle explains the valley to whoever sits down: badly, then well.</summary>
internal sealed class LadlesLecture(Realm realm)
{
    public void Begin()
    {
        realm.Dialogue.AddLine(FigureIds.OddLadle, VisitTexts.LadleBegins);
        Ask();
    }

    private void Ask() => new Menu()
        .Add(VisitTexts.AskMerit, () => Answer(HasHall ? VisitTexts.LadleOnMerit : VisitTexts.LadleOnMeritAlone))
        .Add(VisitTexts.AskLore, () => Answer(VisitTexts.LadleOnLore))
        .Add(VisitTexts.AskRanks, () => Answer(RankAdvice()))
        .Add(VisitTexts.AskPlaces, () => Answer(realm.IsHeroOutcast ? VisitTexts.LadleOnPlacesForTheUnlit : VisitTexts.LadleOnPlaces))
        .AddLeave(VisitTexts.AskNothing)
        .Offer(realm.Dialogue);

    private void Answer(string text)
    {
        realm.Dialogue.AddLine(FigureIds.OddLadle, text);
        Ask();
    }

    private bool HasHall => !realm.IsHeroFounder && !realm.IsHeroOutcast;

    /// <summary>
    /// The order of the cases decides: a founder at top rank hears about his rank, not about
    /// founders.
    /// </summary>
    private string RankAdvice() => realm.Hero.Rank switch
    {
        >= GameConstants.TopRank => VisitTexts.LadleOnYourRank,
        _ when realm.IsHeroFounder => VisitTexts.LadleOnFounders,
        _ when realm.IsHeroOutcast => VisitTexts.LadleOnTheUnlit,
        var rank => string.Format(VisitTexts.LadleOnRanks, Promotion.LevelFrom(rank), Promotion.TasksFrom(rank)),
    };
}
