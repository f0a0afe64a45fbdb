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
        .Add(VisitTexts.AskMerit, () => Answer(VisitTexts.LadleOnMerit))
        .Add(VisitTexts.AskLore, () => Answer(VisitTexts.LadleOnLore))
        .Add(VisitTexts.AskRanks, () => Answer(RankAdvice()))
        .Add(VisitTexts.AskPlaces, () => Answer(VisitTexts.LadleOnPlaces))
        .AddLeave(VisitTexts.AskNothing)
        .Offer(realm.Dialogue);

    private void Answer(string text)
    {
        realm.Dialogue.AddLine(FigureIds.OddLadle, text);
        Ask();
    }

    private string RankAdvice()
    {
        var hero = realm.Hero;
        return realm.IsHeroFounder || hero.Rank >= GameConstants.TopRank
            ? VisitTexts.LadleOnYourRank
            : string.Format(VisitTexts.LadleOnRanks, GameConstants.LevelForRank(hero.Rank), GameConstants.TasksForRank(hero.Rank));
    }
}
