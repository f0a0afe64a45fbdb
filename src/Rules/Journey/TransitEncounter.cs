using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Only road. One goes back or on.</summary>
internal sealed class TransitEncounter(PartyJourney game, Journey journey, RouteStop stop) : Encounter(game, stop)
{
    public override void Greet() => Step();

    public override void Step() => journey.OfferMove();
}
