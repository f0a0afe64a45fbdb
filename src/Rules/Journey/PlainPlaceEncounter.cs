/*
 * Greeting and stepping do the same here: the player reads that nobody is home, then the journey
 * offers the way on.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>A door, and nobody who opens it.</summary>
internal sealed class PlainPlaceEncounter(PartyJourney game, Journey journey, RouteStop stop) : Encounter(game, stop)
{
    public override void Greet() => Step();

    public override void Step()
    {
        Tell(string.Format(JourneyTexts.NobodyHome, Stop.Name));
        journey.OfferMove();
    }
}
