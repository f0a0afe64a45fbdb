using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Player;

/// <content>Whom he likes: presents, friendship, days together, and one day an heir.</content>
public sealed partial class SimulatedLife
{
    private const int ChildrenWanted = 3;
    private const int YearsOfPatience = 6;
    private const int EnoughForTheWorkshop = 15;
    private const int GoodwillOfAPoint = 50;

    /// <summary>The answer he has in mind for the next talk.</summary>
    private string? intent;

    private void SeeFriends()
    {
        var friend = life.Factions.Friends.Find(friend => friend.ReleaseIfDue(life.Progress.Calendar.TicksElapsed));
        if (friend is not null && life.Factions.Children.Count < ChildrenWanted)
        {
            partner = friend;
            SpendDays();
        }

        // Whoever never gets the better of somebody pays to be let go.
        if (IsImpatient && !life.MayHandOver && Stocks.Jade >= life.SuccessionPrice)
            life.BeginSuccession();

        if (life.Factions.Children.MaxBy(PromiseOf) is not { } heir || !life.MayHandOver || !IsStoryTold)
            return;

        new Household(life).ChooseHeir(heir);
        life.BeginSuccession();
        player.Listen(life.Dialogue);
    }

    /// <summary>What can be made of somebody, and of the children.</summary>
    private static int PromiseOf(Unit unit)
    {
        var growth = unit.Growth ?? default;
        return growth.Attack + (growth.MaxHp / 10) + growth.Defence + growth.Agility + growth.Spirit + (unit.ParentId is null ? unit.GradeRoll : unit.Vigour);
    }

    /// <summary>Whoever has heard the end of it may go; and nobody waits for it for ever.</summary>
    private bool IsStoryTold =>
        life.Events.StoryEvent?.Id is null or EventIds.HandOnTheLamp or "story.quiet-evening" || IsImpatient;

    private bool IsImpatient => life.Progress.Calendar.TicksElapsed > YearsOfPatience * GameConstants.TicksPerYear;

    /// <summary>Asks the best of those whom he likes for friendship, and brings something when that is too early.</summary>
    private void CourtSomebody()
    {
        var dearest = life.Battle.Visit.Tokens
            .Where(token => token.Unit.Rank > 0 && token.Unit.Gender != Hero.Gender && !life.Factions.Friends.Contains(token.Unit))
            .MaxBy(token => (GoodwillOfAPoint * PromiseOf(token.Unit)) + token.Unit.Goodwill);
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

    /// <summary>Gives what the other likes, and keeps enough of it for the workshop.</summary>
    private void Shower(Unit receiver)
    {
        var gifts = new Gifts(life, receiver);
        foreach (var gift in gifts.Offers.Where(gift => gift.Count > Kept(gift)).ToList())
        {
            player.Quantity = limit => limit - Kept(gift);
            gifts.Give(gift);
        }

        player.Quantity = _ => 1;
    }

    private int Kept(Gift gift) => gift.Item switch
    {
        null => (life.SuccessionPrice / Gifts.JadeInPurse) + 1,
        { Category: ItemCategory.Keepsake } => 0,
        _ => EnoughForTheWorkshop,
    };
}
