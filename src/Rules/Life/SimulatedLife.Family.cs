using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <content>Whom he likes: presents, friendship, days together, and one day an heir.</content>
public sealed partial class SimulatedLife
{
    private const int HerbsForAVisit = 1200;
    private const int ChildrenWanted = 3;

    /// <summary>The answer he has in mind for the next talk.</summary>
    private string? intent;

    private void SeeFriends()
    {
        var friend = life.Factions.Friends.Find(friend => friend.ReleaseIfDue(life.Progress.Calendar.TicksElapsed));
        if (friend is not null && Stocks.Herbs >= HerbsForAVisit && life.Factions.Children.Count < ChildrenWanted)
        {
            partner = friend;
            SpendDays();
        }

        if (life.MayHandOver && life.Factions.Children.Count > 0)
            life.BeginSuccession();
    }

    /// <summary>Asks whoever likes him best for friendship, and brings something when that is too early.</summary>
    private void CourtSomebody()
    {
        var dearest = life.Battle.Tokens
            .Where(token => token.Unit.Rank > 0 && token.Unit.Gender != Hero.Gender && !life.Factions.Friends.Contains(token.Unit))
            .MaxBy(token => token.Unit.Goodwill);
        foreach (var wish in (string[])[VisitTexts.Friendship, VisitTexts.Gift])
        {
            if (dearest is null || life.Factions.Friends.Contains(dearest.Unit))
                return;

            intent = wish;
            dearest.Touch();
            player.Listen(life.Dialogue);
            intent = null;
        }
    }

    private void Shower(Unit receiver)
    {
        var gifts = new Gifts(life, receiver);
        player.Quantity = limit => limit;
        foreach (var gift in gifts.Offers.Where(gift => gift.Item is null or { Category: ItemCategory.Keepsake }))
            gifts.Give(gift);

        player.Quantity = _ => 1;
    }
}
