using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>The table of prizes in a hall. Until the party has picked, it is part of the save and is laid again.</summary>
internal sealed class HallPrizes(PartyJourney game)
{
    /// <summary>Asks the party to pick half of them, if there is a table that waits for it.</summary>
    public void Offer()
    {
        if (game.Realm.Catalogues.Route.Halls.FirstOrDefault(hall => hall.Id == game.Progress.PrizeHall) is not { } hall)
            return;

        // Whoever travels along already can't be won again.
        var count = hall.Prizes.Count / 2;
        Award[] prizes = [.. hall.Prizes.Where(award => !game.Team.Has(award.Id))];
        game.Realm.Messages.Broadcast(new OpenAwards(new AwardChoice(game, string.Format(JourneyTexts.PickPrizes, count), count, prizes)));
    }
}
