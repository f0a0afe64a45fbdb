using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Which faction counts for how much, what the hero's earns by it each month, and the archives of all of them.</summary>
public sealed class FactionRanking(Realm realm)
{
    private const int LeastReward = 3000;
    private const int RewardPerPlace = 1000;

    private static readonly Stock[] Goods = [Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs];

    /// <summary>The hour after which no hall thanks anybody any more: sixteen months.</summary>
    public const int LastReward = 6119;

    public static Portion ArchivePrice { get; } = new(Stock.Jade, 200);

    /// <summary>Of each good: the more factions stand below, the more.</summary>
    public int Reward => LeastReward + (RewardPerPlace * realm.Progress.Standings[realm.Hero.Faction!].PowerRank);

    /// <summary>Why nothing is to be had now; none when the reward waits.</summary>
    public string? RewardRefusal =>
        realm.IsHeroOutsider ? HouseTexts.RankingNotForYou
        : realm.Progress.Notices[NoticeSlot.RankingReward] ? null
        : (realm.Progress.Calendar.MonthsElapsed + 1) * GameConstants.TicksPerMonth > LastReward ? HouseTexts.RankingNoMore
        : HouseTexts.RankingNotYet;

    /// <summary>Works the places out anew, strongest first.</summary>
    public IReadOnlyList<FactionStanding> Update()
    {
        realm.Factions.UpdateRanking();
        if (realm.IsHeroOutsider)
            realm.Progress.Notices[NoticeSlot.RankingReward] = false;

        return [.. realm.Factions.Ranking.Reverse()];
    }

    /// <summary>Fills the stores, also over their brim.</summary>
    public void ClaimReward()
    {
        if (realm.Refuses(RewardRefusal))
            return;

        foreach (var stock in Goods)
            realm.Give(new Portion(stock, Reward));

        realm.Progress.Notices[NoticeSlot.RankingReward] = false;
        realm.SaveSoon();
        realm.Mention(string.Format(HouseTexts.RankingReward, Reward));
    }

    public bool IsOpen(string faction, FactionArchive archive)
    {
        // Nobody asks his own people for money to tell him their names, and a hall without people has none to tell.
        if (realm.Factions.IsPlayerFaction(faction) || (archive == FactionArchive.Members && realm.Factions.MembersOf(faction).Count == 0))
            return true;

        var standing = realm.Progress.Standings[faction];
        return archive == FactionArchive.Skills ? standing.SkillsUnlocked : standing.MembersUnlocked;
    }

    /// <summary>Asks, and opens an archive for good.</summary>
    public void Open(string faction, FactionArchive archive, Action done)
    {
        var question = archive == FactionArchive.Skills ? HouseTexts.SkillArchiveQuestion : HouseTexts.MemberArchiveQuestion;
        realm.AskToPay(string.Format(question, FactionCatalogue.NameOf(faction), ArchivePrice.Count), [ArchivePrice], () =>
        {
            var standing = realm.Progress.Standings[faction];
            if (archive == FactionArchive.Skills)
                standing.SkillsUnlocked = true;
            else
                standing.MembersUnlocked = true;

            realm.SaveSoon();
            done();
        });
    }

    /// <summary>The shelf, 1 to 3, on which the skill at this place of a library stands.</summary>
    public static int ShelfOf(int index, int count) => count < 3 ? 1 : Math.Min(index / (count / 3), 2) + 1;
}
