/*
 * Names the place a job belongs to, from a fixed table for some jobs and from the hero's faction
 * for the others.
 */
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Where jobs are done.</summary>
public static class JobScenery
{
    /// <summary>What isn't done in the hero's own hall.</summary>
    private static readonly Dictionary<string, string> Elsewhere = new()
    {
        ["work.weed-the-physic-garden"] = PlaceIds.Wending,
        ["work.collect-old-debts"] = PlaceIds.Duckford,
        ["work.pull-nails"] = PlaceIds.Saltstair,
        ["work.sit-up-with-the-sheep"] = PlaceIds.Hayloft,
        ["work.bring-in-the-harvest"] = PlaceIds.ScarecrowField,
        ["work.hire-threshers"] = PlaceIds.ScarecrowField,
        ["work.hire-diggers"] = PlaceIds.Ropewalk,
        ["work.hire-gatherers"] = PlaceIds.Wending,
        ["work.night-watch"] = PlaceIds.Evenlamp,
        ["work.fiddle-at-a-wedding"] = PlaceIds.Ropewalk,
        ["work.dive-for-scrap"] = PlaceIds.NineBridges,
    };

    /// <summary>
    /// The table wins even over the hero's own faction. A job missing from it uses the faction id
    /// directly as a place id, and a hero without a faction ends up in Duckford.
    /// </summary>
    public static string PlaceOf(Playthrough life, GameEvent job) => Elsewhere.GetValueOrDefault(job.Id) ?? life.Hero.Faction ?? PlaceIds.Duckford;
}
