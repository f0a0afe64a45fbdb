using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>A bench, a signpost, and nobody who wants anything. Whoever waits has good roads afterwards.</summary>
internal sealed class WaypointEncounter(PartyJourney game, Journey journey, RouteStop stop) : Encounter(game, stop)
{
    public override void Greet() => Step();

    public override void Step() => Offer([JourneyTexts.Leave, JourneyTexts.WaitForWeather], answer =>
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
