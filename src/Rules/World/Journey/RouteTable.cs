/*
 * Loads the ring road and refuses a table whose parts don't fit the other catalogues. Load checks
 * the halls first, then walks the stops in order and fills in what the JSON leaves out: index,
 * point, hall and name. Any mismatch throws a TableException that names the hall or stop, so a
 * table is returned only when all checks have passed.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>The ring road with everything that stands beside it.</summary>
public sealed class RouteTable
{
    private const string File = "route.json";

    public required IReadOnlyList<RouteStop> Stops { get; init; }

    public required IReadOnlyList<RouteHall> Halls { get; init; }

    /// <summary>Reads and checks assets/data/route.json.</summary>
    public static RouteTable Load(UnitTemplates units, ItemCatalogue items, OpponentTables opponents, PlaceCatalogue places, PartyGoods goods)
    {
        var table = Table.Read(File, WorldTables.Default.RouteTable);
        var halls = Table.Index(File, table.Halls, hall => hall.Id);
        foreach (var hall in table.Halls)
            Check(hall, units, items, opponents.MembersOf(hall.Id).Count);

        Table.Index(File, table.Stops, stop => stop.Id);
        for (var i = 0; i < table.Stops.Count; i++)
        {
            var stop = table.Stops[i];
            stop.Index = i;
            // The cast keeps the fraction; whole-number division would put every stop at the
            // start. Of 40 stops, number 10 lies at 0.25 of the way.
            stop.Point = RingRoad.PointAt(i / (float)table.Stops.Count);
            // Stop and hall are joined by having the same id; without a match Hall stays null.
            stop.Hall = halls.GetValueOrDefault(stop.Id);
            stop.Name = places.Find(stop.Id)?.Name ?? FactionCatalogue.NameOf(stop.Id);
            if (stop.Shops.FirstOrDefault(shop => goods.ShopGoods(shop.Kind, shop.Level).Count == 0) is { } empty)
                throw new TableException(File, stop.Id, $"nobody has stocked a shop of kind {empty.Kind}, level {empty.Level}");
        }

        return table;
    }

    private static void Check(RouteHall hall, UnitTemplates units, ItemCatalogue items, int fighters)
    {
        // Fighters count from 1, with 0 and -1 reserved, so a hall of 8 accepts -1 to 8 and
        // refuses 9.
        if (hall.Bouts.SelectMany(bout => bout).Concat(hall.People).Any(number => number < -1 || number > fighters))
            throw new TableException(File, hall.Id, $"the hall has only {fighters} fighters");
        // The count is tested first, so that reading the second prize can't run past the end.
        if (hall.Prizes.Count < 2 || hall.Prizes.Count % 2 != 0 || !hall.Prizes[1].IsForPurse)
            throw new TableException(File, hall.Id, "prizes come in pairs, and the second is for the purse");

        foreach (var person in hall.Prizes.Where(prize => prize.IsPerson).Select(prize => prize.Id).Append(hall.Host).Append(hall.Helper).Concat(hall.Trio ?? []))
        {
            if (units.Find(person) is null)
                throw new TableException(File, hall.Id, $"there is no unit '{person}'");
        }

        if (hall.Prizes.FirstOrDefault(prize => !prize.IsForPurse && !prize.IsPerson && items.Find(prize.Id) is null) is { } prize)
            throw new TableException(File, hall.Id, $"there is no item '{prize.Id}'");
    }
}
