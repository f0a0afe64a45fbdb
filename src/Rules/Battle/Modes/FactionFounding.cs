using System.Globalization;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The hero keeps a lost book and lights a fire of his own. Some friends stay, some leave hurt.</summary>
internal sealed class FactionFounding(BattleController battle, string bookId)
{
    private const int Hurt = -3000;
    private const float Zeal = 1.2f;

    private readonly Realm realm = battle.Realm;

    public void Begin()
    {
        var hero = realm.Hero;
        if (realm.Factions.PlayerFaction is { } old)
            old.Rival = realm.Factions.RandomOtherFaction();

        realm.Factions.EnsureFaction(FactionIds.Founded);
        realm.Factions.TransferMember(hero, FactionIds.Founded);
        hero.Rank = 2;

        Say(LostBookTexts.FireStart);
        AskFriends();
        Say(LostBookTexts.FireWelcome, dismissed: End);
        realm.Dialogue.Resume();
    }

    private void AskFriends()
    {
        var friends = realm.Factions.Friends;
        if (friends.Count == 0)
            return;

        Say(friends.Count > 1 ? LostBookTexts.AskFriends : LostBookTexts.AskFriend);
        var leaving = friends.Count == 1 ? realm.Random.Next(1, 3) : friends.Count / 2;
        var leavers = new List<Unit>();
        while (leavers.Count < leaving && realm.Random.Take(friends) is { } leaver)
            leavers.Add(leaver);

        Say(LostBookTexts.FriendLeaves, leavers[0], () => leavers.ForEach(PartWith));
        if (friends.Count == 0)
            return;

        realm.Progress.Retinue.Dismiss();
        var address = realm.Hero.Gender == Gender.Woman ? LostBookTexts.Sister : LostBookTexts.Brother;
        var answer = friends.Count > 1 ? LostBookTexts.FriendsStay : LostBookTexts.FriendStays;
        Say(string.Format(CultureInfo.InvariantCulture, answer, address), friends[0]);
        Say(LostBookTexts.FirstFire, dismissed: () => friends.ForEach(Strengthen));
    }

    private void PartWith(Unit leaver)
    {
        leaver.Goodwill = Hurt;
        realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, LostBookTexts.FriendLeft, leaver.DisplayName));
    }

    private void Strengthen(Unit friend)
    {
        realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, LostBookTexts.FriendStronger, friend.DisplayName));
        friend.Growth = friend.Growth?.Scaled(Zeal);
        friend.ResetToLevel(friend.Level);
        realm.Factions.TransferMember(friend, FactionIds.Founded);
        realm.Progress.Retinue.Stayers.Add(friend.Id);
    }

    private void End()
    {
        if (realm.Events.StoryEvent is { } step)
            realm.Events.RemoveEvent(step);

        realm.Events.Build(EventIds.SevenPromises, fileDirectly: true);
        var contests = realm.Progress.Contests;
        contests.DuelSeriesHeld = contests.FreeForAllHeld = contests.MarkedPieceHeld = false;
        contests.PendingDuel = null;
        realm.TimedEvents.Clear();
        realm.Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, bookId, 1);
        battle.EndBattle(lost: false, goHome: false);
        realm.Messages.Broadcast(new PlacesChanged());
    }

    private void Say(string script, Unit? other = null, Action? dismissed = null) =>
        realm.Dialogue.AddTalk(script, new Cast { { "hero", realm.Hero.Id }, { "unit", other?.Id } }, dismissed);
}
