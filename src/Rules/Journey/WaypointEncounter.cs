using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>A bench, a signpost, and nobody who wants anything. One goes back or on, or waits for better roads.</summary>
internal sealed class WaypointEncounter(PartyJourney game, Journey journey, RouteStop stop) : Encounter(game, stop)
{
    public override void Greet() => Step();

    public override void Step()
    {
        if (!Game.Progress.TravelSurcharge)
        {
            journey.OfferMove();
            return;
        }

        Offer([JourneyTexts.Leave, JourneyTexts.WaitForWeather], answer =>
        {
            if (answer == 0)
            {
                journey.OfferMove();
                return;
            }

            Game.Progress.TravelSurcharge = false;
            Tell(JourneyTexts.WeatherClears);
        });
    }
}
