using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Whoever beats all of them rises by one rank. The calendar waits for it.</summary>
internal abstract class RankFight(BattleController battle, IReadOnlyList<Unit> opponents) : HallFight(battle)
{
    public override bool IsForRank => true;

    /// <summary>By which its defeats are counted.</summary>
    public static string StakeAt(string hall) => $"{hall}.rank";

    public override void Begin()
    {
        Side = Battle.Field.AddSide(opponents);
        Battle.Turns.BreakOff();
    }

    public override void Win()
    {
        var hero = Realm.Hero;
        new Promotion(Realm).Forget();
        hero.Rank = Math.Min(hero.Rank + 1, GameConstants.TopRank);

        // A new rank sits on another bench, where nobody knows him yet.
        Realm.Progress.Contests.InviteAnew();
        Rise(FactionCatalogue.RankTitle(hero.Faction, hero.Rank));
        Realm.Goals.Report(GoalKind.Rank, hero.Rank);
        Realm.Progress.Notices[hero.Rank == GameConstants.TopRank ? NoticeSlot.Succession : NoticeSlot.Stayers] = true;
        Realm.Events.Report(Deed.Promoted, Battle.Data.PlaceId);
    }

    /// <summary>The hero wears his new rank, and others have to make room for it.</summary>
    protected abstract void Rise(string title);

    /// <summary>What was won, and what it opens.</summary>
    protected void Tip(string text, string title) =>
        Realm.Prompts.Tip($"{string.Format(text, title)}\n\n{Privileges(Realm.Hero.Rank)}");

    private static string Privileges(int rank)
    {
        var shelf = rank == FactionRegistry.RankForShelf(2) ? HallTexts.OpensMiddleShelf : rank == FactionRegistry.RankForShelf(3) ? HallTexts.OpensUpperShelf : "";
        var company = rank == GameConstants.TopRank
            ? string.Format(HallTexts.AllowsLeader, Companions.PlacesAt(rank))
            : string.Format(HallTexts.Allows, Territory.PlacesAllowed(rank), Companions.PlacesAt(rank));
        return shelf == "" ? company : $"{shelf} {company}";
    }
}
