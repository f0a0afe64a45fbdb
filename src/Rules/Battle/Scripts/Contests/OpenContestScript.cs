using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// The founder of a faction has nobody of his rank to meet, so he meets everybody. There is nothing to win but the next
/// rank, which nobody else could give him.
/// </summary>
public sealed class OpenContestScript(BattleController battle) : ContestScript(battle)
{
    private const int Goals = 3;

    protected override string Welcome => ContestTexts.OpenWelcome;

    protected override List<Unit> InOrder(List<Unit> units)
    {
        Realm.Random.Shuffle(units);
        return units;
    }

    protected override void ReportGoals(GoalKind kind)
    {
        for (var level = 1; level <= Goals; level++)
            Realm.Goals.Report(kind, level);
    }

    protected override void Settle()
    {
        if (!Battle.IsWon)
            return;

        NoteAsHeld();
        var hero = Realm.Hero;
        hero.Rank = Math.Min(hero.Rank + 1, GameConstants.TopRank);
        Realm.Prompts.Tip(string.Format(ContestTexts.OpenRisen, FactionCatalogue.RankTitle(hero.Faction, hero.Rank)));
        Realm.Goals.Report(GoalKind.Rank, hero.Rank);
        CloseInvitations();
    }
}
