/*
 * Picks the encounter class for a stop by its kind, and for a seat also by whether it has a hall.
 */
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Which encounter waits at which stop.</summary>
internal static class EncounterFactory
{
    /// <summary>
    /// The seat with a hall must come before the plain seat, which would match both. There is no
    /// default, so a kind without an arm throws when the party gets there.
    /// </summary>
    public static Encounter Create(PartyJourney game, Journey journey, RouteStop stop) => stop.Kind switch
    {
        RouteStopKind.Road => new TransitEncounter(game, journey, stop),
        RouteStopKind.Town => new TownEncounter(game, stop),
        RouteStopKind.Field => new FieldEncounter(game, stop),
        RouteStopKind.Wilds => new WildsEncounter(game, stop),
        RouteStopKind.Arena => new ChallengeSeriesEncounter(game, journey, stop),
        RouteStopKind.Seat when stop.Hall is { } hall => new FactionEncounter(game, journey, stop, hall),
        RouteStopKind.Seat => new PlainPlaceEncounter(game, journey, stop),
        RouteStopKind.Waypoint => new WaypointEncounter(game, journey, stop),
    };
}
