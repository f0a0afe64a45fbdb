/*
 * Lets the hero bring a unit into his faction or send a member away. Offer and Withdraw work
 * alike: a helper returns the first reason against it as text, or null when there is none, and
 * only then is the player asked to confirm. The change itself happens in the confirm callback, so
 * a result of true means the question was put, not that anybody has moved.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The hero speaks for his faction: who may come in, and who has to go.</summary>
internal sealed class Invitation(Realm realm, UnitToken token)
{
    private const int FoundersRoom = 10;
    private const int HallRoom = 18;
    private const int FoundersGoodwill = 30000;
    private const int HallGoodwill = 15000;
    /// <summary>
    /// Sending away needs at least this many before the loss: 9 members may become 8, but 8 may not
    /// become 7.
    /// </summary>
    private const int FewestMembers = 9;
    /// <summary>
    /// Added to goodwill on expulsion and shown with its sign turned. Goodwill of 4000 falls to
    /// -6000 and brings the enemy message; 12000 falls to 2000 and doesn't.
    /// </summary>
    private const int Grudge = -10000;

    private Unit Hero => realm.Hero;

    private Unit Unit => token.Unit;

    private string HomeName => FactionCatalogue.NameOf(Hero.Faction!);

    /// <summary>Asks the other to come over; no when something stands in the way.</summary>
    public bool Offer()
    {
        if (realm.Refuses(Refusal()))
            return false;

        realm.Prompts.Confirm(string.Format(VisitTexts.InviteQuestion, Unit.DisplayName, HomeName), () =>
        {
            // Read before the transfer, because the message afterwards names the faction he came
            // from.
            var former = Unit.Faction!;
            realm.Factions.TransferMember(Unit, Hero.Faction!);
            realm.Prompts.Tip(string.Format(VisitTexts.Invited, Unit.DisplayName, FactionCatalogue.NameOf(former), HomeName));
            token.Leave();
        });
        return true;
    }

    /// <summary>Sends the other away; no when he has to stay.</summary>
    public bool Withdraw()
    {
        if (realm.Refuses(WhyHeStays()))
            return false;

        realm.Prompts.Confirm(string.Format(VisitTexts.ExpelQuestion, Unit.DisplayName, HomeName, -Grudge), () =>
        {
            Unit.Goodwill += Grudge;
            var home = realm.Factions.SendAway(Unit);
            realm.Prompts.Tip(string.Format(VisitTexts.Expelled, Unit.DisplayName, FactionCatalogue.NameOf(home)));
            if (Unit.Goodwill < 0)
                realm.Prompts.Tip(string.Format(VisitTexts.NowAnEnemy, Unit.DisplayName));

            token.Leave();
        });
        return true;
    }

    private string? WhyHeStays()
    {
        // Equal rank is enough to protect him, so the hero can only send away those below him.
        if (Unit.Rank >= Hero.Rank)
            return string.Format(VisitTexts.ExpelTooHigh, Unit.DisplayName);

        return realm.Factions.MembersOf(Hero.Faction).Count is < FewestMembers and var members
            ? string.Format(VisitTexts.ExpelTooFew, HomeName, members, FewestMembers)
            : null;
    }

    /// <summary>The first thing that stands in the way.</summary>
    private string? Refusal()
    {
        // The hero isn't in this count's way until the room checks: at 18 members the hall is
        // full, so the last one invited is the eighteenth.
        var members = realm.Factions.MembersOf(Hero.Faction).Count;
        if (realm.IsHeroOutcast)
            return VisitTexts.NothingToInviteTo;
        if (realm.Progress.Contests.PendingDuel?.MasterId == Unit.Id)
            return string.Format(VisitTexts.InviteAfterTheBout, Unit.DisplayName);
        if (Unit.Rank >= GameConstants.TopRank)
            return string.Format(VisitTexts.InviteLeader, Unit.DisplayName);
        // A founder is held to other rules: less room, a level limit and twice the goodwill, but
        // no comparison of power.
        if (realm.IsHeroFounder)
            return RefusalOfAFounder(members);
        if (members >= HallRoom)
            return string.Format(VisitTexts.HallIsFull, HomeName, HallRoom);
        // Equal power passes; only a weaker faction is refused.
        var (ours, theirs) = (realm.Progress.Standings[Hero.Faction!].Power, realm.Progress.Standings[Unit.Faction!].Power);
        if (ours < theirs)
            return string.Format(VisitTexts.HallTooSmall, HomeName, ours, theirs);

        return Unit.Goodwill < HallGoodwill ? string.Format(VisitTexts.InviteNeedsGoodwill, Unit.DisplayName, HallGoodwill, Unit.Goodwill) : null;
    }

    private string? RefusalOfAFounder(int members)
    {
        if (members >= FoundersRoom)
            return string.Format(VisitTexts.HallIsFull, HomeName, FoundersRoom);
        // The other may match the hero's level but not exceed it.
        if (Unit.Level > Hero.Level)
            return string.Format(VisitTexts.InviteTooGood, Unit.DisplayName, Unit.Level, Hero.Level);

        return Unit.Goodwill < FoundersGoodwill
            ? string.Format(VisitTexts.InviteNeedsGoodwill, Unit.DisplayName, FoundersGoodwill, Unit.Goodwill)
            : null;
    }
}
