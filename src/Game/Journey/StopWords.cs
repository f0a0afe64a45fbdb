using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>How the journey speaks of its stops.</summary>
public static class StopWords
{
    public static string KindOf(RouteStop stop) => stop.Kind switch
    {
        RouteStopKind.Town when stop.IsCity => PartyScreenTexts.City,
        RouteStopKind.Town => PartyScreenTexts.Town,
        RouteStopKind.Field => PartyScreenTexts.Field,
        RouteStopKind.Wilds => PartyScreenTexts.Wilds,
        RouteStopKind.Arena => PartyScreenTexts.Arena,
        RouteStopKind.Seat when stop.Hall is not null => PartyScreenTexts.Hall,
        RouteStopKind.Waypoint or RouteStopKind.Road => PartyScreenTexts.Waypoint,
        _ => "",
    };

    /// <summary>What there is to say about it when nobody else says anything.</summary>
    public static string AboutIt(Catalogues catalogues, RouteStop stop) =>
        catalogues.Places.Find(stop.Id)?.Note ?? FactionCatalogue.DescriptionOf(stop.Id);
}
