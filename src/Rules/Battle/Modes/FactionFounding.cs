/*
 * Moves the hero into the founded faction, splits his friends into leavers and stayers, and
 * replaces the current story event. Begin changes the state first, asks for a save, and only then
 * tells the tale, so the talks read the outcome from the leavers and from what remains of Friends.
 * An instance serves one founding, as its leavers are not cleared.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The hero keeps a lost book and lights a fire of his own. Some friends stay, some leave hurt.</summary>
internal sealed class FactionFounding(Realm realm, string bookId)
{
    /// <summary>
    /// Ranks count from 0, so the terms in BookInHand show this one as 3.
    /// </summary>
    public const int RankOfFounders = 2;

    private const int Hurt = -3000;
    private const float Zeal = 1.2f;

    private readonly List<Unit> leavers = [];

    private List<Unit> Friends => realm.Factions.Friends;

    public void Begin()
    {
        // Counted before the split, since PartFriends takes the leavers out of Friends; if nobody
        // stayed, a later count would skip their farewell.
        var hadFriends = Friends.Count;
        var notices = realm.Settle(() =>
        {
            // Goes first, because it ensures the faction that PartFriends moves the stayers into.
            LeaveTheHall();
            PartFriends();
            LightTheFire();
        });
        realm.SaveSoon();

        realm.Talk(LostBookTexts.FireStart);
        if (hadFriends > 0)
            TellFriends(hadFriends);

        realm.Talk(Friends.Count > 0 ? LostBookTexts.FireWelcome : LostBookTexts.FireAlone, dismissed: () =>
        {
            foreach (var notice in notices)
                realm.Prompts.Tip(notice.Text, notice.Closed);
        });
    }

    private void LeaveTheHall()
    {
        new Promotion(realm).Forget();
        if (realm.Factions.PlayerFaction is { } old)
            old.Rival = realm.Factions.RandomOtherFaction();

        realm.Factions.EnsureFaction(FactionIds.Founded);
        realm.Factions.TransferMember(realm.Hero, FactionIds.Founded);
        // Reports the ranks he skips, and so must run before Rank is set: from rank 0 it reports 1
        // and 2, from rank 2 or higher nothing.
        for (var rank = realm.Hero.Rank + 1; rank <= RankOfFounders; rank++)
            realm.Goals.Report(GoalKind.Rank, rank);

        realm.Hero.Rank = RankOfFounders;
        realm.Progress.Retinue.Dismiss();
        realm.Events.ForgetTheImpossible();
    }

    private void PartFriends()
    {
        if (Friends.Count == 0)
            return;

        // Of two or more friends, half leave, rounded down: of five, two go and three stay.
        var leaving = Friends.Count == 1 ? realm.Random.Next(1, 3) : Friends.Count / 2;
        while (leavers.Count < leaving && realm.Random.Take(Friends) is { } leaver)
            leavers.Add(leaver);

        leavers.ForEach(PartWith);
        Friends.ForEach(Strengthen);
    }

    private void PartWith(Unit leaver)
    {
        leaver.Goodwill = Hurt;
        realm.Prompts.Tip(string.Format(LostBookTexts.FriendLeft, leaver.DisplayName));
    }

    private void Strengthen(Unit friend)
    {
        realm.Prompts.Tip(string.Format(LostBookTexts.FriendStronger, friend.DisplayName));
        // Scaled before the reset, so that his present level is worked out anew with the larger
        // growth; without a growth, it stays null.
        friend.Growth = friend.Growth?.Scaled(Zeal);
        friend.ResetToLevel(friend.Level);
        realm.Factions.TransferMember(friend, FactionIds.Founded);
        realm.Progress.Retinue.Stayers.Add(friend.Id);
    }

    private void LightTheFire()
    {
        if (realm.Events.StoryEvent is { } step)
            realm.Events.RemoveEvent(step);

        realm.Events.Build(EventIds.SevenPromises, fileDirectly: true);
        var contests = realm.Progress.Contests;
        contests.InviteAnew();
        // With no duel pending, BookInHand has nothing left to ask about. The book can still be
        // handed over below, as its id came with the constructor.
        contests.PendingDuel = null;
        realm.Visitors.Clear();
        realm.Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, bookId, 1);
        realm.Messages.Broadcast(new PlacesChanged());
    }

    /// <summary>
    /// The count is from before the split and picks the question's wording; Friends now holds only
    /// the stayers, and they pick the answer.
    /// </summary>
    private void TellFriends(int count)
    {
        realm.Talk(count > 1 ? LostBookTexts.AskFriends : LostBookTexts.AskFriend);
        realm.Talk(LostBookTexts.FriendLeaves, leavers[0]);
        if (Friends.Count == 0)
            return;

        var address = realm.Hero.Gender == Gender.Woman ? LostBookTexts.Sister : LostBookTexts.Brother;
        var answer = Friends.Count > 1 ? LostBookTexts.FriendsStay : LostBookTexts.FriendStays;
        realm.Talk(string.Format(answer, address), Friends[0]);
        realm.Talk(LostBookTexts.FirstFire);
    }
}
