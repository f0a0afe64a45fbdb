/*
 * Ties the name of each land and faction court to the method that paints it, and turns the table
 * into pictures to be made. Works first checks the names against the table of places and the
 * faction ids, then gives two pictures for each drawing: the land itself and its lamps alone. Land
 * wraps a drawing in a Picture and shifts it, so the scenes can count from the left of the narrow
 * window and still paint beyond it.
 */
using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Artist;

/// <summary>
/// What stands behind and beside a fight: the land at each place, and the court of each faction's hall. All are painted for
/// 1280 units of width, and for 220 more at either side that wide windows show.
/// </summary>
internal static class Lands
{
    /// <summary>
    /// Counted once for either side: a picture is 1280 + 2 * 220 = 1720 units wide, and drawings
    /// use x from -220 to 1500 with 640 as the middle.
    /// </summary>
    public const float Beyond = 220;
    public const float Width = 1280;
    public const float Height = 720;

    /// <summary>
    /// Keys must match the names Works gathers, letter for letter. A key written twice raises no
    /// error: the later line quietly replaces the earlier.
    /// </summary>
    private static readonly Dictionary<string, Action<Brush>> Drawings = new()
    {
        [FactionIds.QuietLedger] = QuietLedgerCourt.Draw,
        [FactionIds.SaffronHive] = SaffronHiveCourt.Draw,
        [FactionIds.AshenReed] = AshenReedCourt.Draw,
        [FactionIds.CopperToll] = CopperTollCourt.Draw,
        [FactionIds.RollingDrum] = RollingDrumCourt.Draw,
        [FactionIds.WinterNeedle] = WinterNeedleCourt.Draw,
        [FactionIds.PatientClay] = PatientClayCourt.Draw,
        [FactionIds.Founded] = BorrowedFireCourt.Draw,
        ["place.snuffed-hall"] = SnuffedCourt.Draw,

        ["town.duckford"] = Duckford.Draw,
        ["town.hayloft"] = Snowsill.Hayloft,
        ["town.ropewalk"] = Ramshorn.Ropewalk,
        ["town.wending"] = Hushwood.Wending,
        ["town.saltstair"] = Fogfen.Saltstair,
        ["town.evenlamp"] = Kilnback.Evenlamp,
        ["town.nine-bridges"] = NineBridges.Draw,

        ["site.scarecrow-field"] = Barleydown.ScarecrowField,
        ["site.bent-orchard"] = Barleydown.BentOrchard,
        ["site.giants-doorstep"] = Barleydown.GiantsDoorstep,
        ["place.noon-stone"] = NoonStone.Draw,
        ["place.roadside"] = Barleydown.Roadside,

        ["site.mushroom-court"] = Hushwood.MushroomCourt,
        ["site.leaning-pines"] = Hushwood.LeaningPines,
        ["site.crow-parliament"] = Hushwood.CrowParliament,
        ["place.magpie-wood"] = Hushwood.MagpieWood,

        ["site.eel-stairs"] = Fogfen.EelStairs,
        ["site.nightjar-fen"] = Fogfen.NightjarFen,
        ["site.drowned-belfry"] = Fogfen.DrownedBelfry,
        ["place.mistwell"] = Fogfen.Mistwell,

        ["site.otter-landing"] = Lastwater.OtterLanding,
        ["site.pearl-shoals"] = Lastwater.PearlShoals,
        ["site.hundred-wrecks"] = Lastwater.HundredWrecks,
        ["place.old-lamp-house"] = Lastwater.OldLampHouse,

        ["site.tinkers-gap"] = Ramshorn.TinkersGap,
        ["site.kite-cliffs"] = Ramshorn.KiteCliffs,
        ["site.ironsown"] = Ramshorn.Ironsown,
        ["place.bounty-barn"] = Ramshorn.BountyBarn,

        ["site.ash-ladder"] = Kilnback.AshLadder,
        ["site.quarry-of-sighs"] = Kilnback.QuarryOfSighs,
        ["site.furnace-mouth"] = Kilnback.FurnaceMouth,
        ["place.anvil-fair"] = Kilnback.AnvilFair,

        ["site.windmill-pass"] = Snowsill.WindmillPass,
        ["site.rime-steps"] = Snowsill.RimeSteps,
        ["site.jade-icefall"] = Snowsill.JadeIcefall,

        ["place.halfway-inn"] = Wayside.HalfwayInn,
        ["place.practice-yard"] = Wayside.PracticeYard,
        ["place.twenty-steps"] = Wayside.TwentySteps,
        ["tale.last-performance"] = Wayside.Theatre,
    };

    /// <summary>
    /// The check runs when the property is read, before any picture is asked for; the pictures
    /// themselves are made only as the caller walks the result.
    /// </summary>
    public static IEnumerable<Work> Works
    {
        get
        {
            // Seats are left out because the faction courts are added by id on the next line. The
            // set folds together places that share a land.
            var lands = Atelier.Tables.Places.Places.Where(place => place.Kind != PlaceKind.Seat).Select(place => place.Land).ToHashSet();
            lands.UnionWith([.. FactionIds.Main, FactionIds.Founded]);
            // Leaves the names found on one side only: a land without a drawing, or a drawing
            // without a land. Names on both sides cancel out, so an empty set means the two agree.
            lands.SymmetricExceptWith(Drawings.Keys);
            if (lands.Count > 0)
                throw new InvalidDataException($"Lands.cs and the table of places must name the same. Only one of them has {string.Join(", ", lands)}.");

            return Drawings.SelectMany(drawing => new[] { Lamps.Out, Lamps.Alone }.Select(lamps => Land(drawing.Key, drawing.Value, lamps)));
        }
    }

    /// <summary>The land by day, or its lamps in the dark; those are soft, and a pixel a unit will do.</summary>
    private static Picture Land(string name, Action<Brush> draw, Lamps lamps) => new(
        $"lands/{name}{(lamps == Lamps.Alone ? "-lamps" : "")}.jpg",
        Width + Beyond * 2,
        Height,
        brush =>
        {
            // Moves the origin, so a drawing's -220 falls on the picture's left edge and its 640
            // on 860.
            using (brush.Moved(Beyond, 0))
                draw(brush);
        })
    {
        // Both pictures carry the bare name as seed, though their paths differ; seeded by path,
        // swayed things would no longer lie in the same spot in both. By day the scale of 1.5
        // makes 2580 by 1080 pixels.
        Lamps = lamps,
        SeedName = name,
        RunsOn = true,
        Scale = lamps == Lamps.Alone ? 1 : 1.5f,
    };
}
