using Mistvale.Texts;

namespace Mistvale.Story;

/// <summary>The table of prizes in a hall. Until the party has picked, it is part of the save and is laid again.</summary>
internal sealed class HallPrizes(GameController game)
{
    /// <summary>Asks the party to pick half of them, if there is a table that waits for it.</summary>
    public void Offer()
    {
        if (game.Realm.Catalogues.Route.Halls.FirstOrDefault(hall => hall.Id == game.Progress.PrizeHall) is not { } hall)
            return;

        var count = hall.Prizes.Count / 2;
        game.Realm.Messages.Broadcast(new OpenAwards(new AwardChoice(game, string.Format(JourneyTexts.PickPrizes, count), count, hall.Prizes)));
    }
}
