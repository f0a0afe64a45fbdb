using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Whoever belongs to the hero's own house: friends to call on, children of whom one is the heir, and ancestors.</summary>
public sealed class Household(Realm realm)
{
    private FactionRegistry People => realm.Factions;

    /// <summary>Why the hero can't call on a friend now; none when he can.</summary>
    public string? VisitRefusal(Unit friend)
    {
        if (realm.Scene is not null)
            return HouseTexts.VisitLater;
        if (realm.Map.Traveller.IsWalking)
            return HouseTexts.VisitOnTheRoad;

        var now = realm.Progress.Calendar.TicksElapsed;
        return friend.ReleaseIfDue(now)
            ? null
            : string.Format(HouseTexts.NotAtHome, friend.DisplayName, Calendar.DurationText(friend.BusyUntil - now));
    }

    /// <summary>One child at a time is the heir.</summary>
    public void ChooseHeir(Unit child)
    {
        foreach (var sibling in People.Children)
            sibling.IsHeir = sibling == child;

        realm.SaveSoon();
    }

    /// <summary>Asks, and lets an ancestor rest. His portrait comes down for good.</summary>
    public void LetRest(Unit ancestor, Action done) => realm.Prompts.Confirm(string.Format(HouseTexts.LetRestQuestion, ancestor.DisplayName), () =>
    {
        People.Ancestors.Remove(ancestor);
        realm.SaveSoon();
        done();
    });
}
