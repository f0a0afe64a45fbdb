namespace Mistvale.Artist;

/// <summary>The nine grounds that battles are fought on. Each is painted for 1280 units of width, and for 220 more at either side that wide windows show.</summary>
internal static class ArenaWorks
{
    public const float Beyond = 220;
    public const float Width = 1280;
    public const float Height = 720;

    private static readonly Dictionary<string, Action<Brush>> Drawings = new()
    {
        ["arena.seat"] = SeatCourt.Draw,
        ["arena.town"] = TownSquare.Draw,
        ["arena.city"] = GreatCity.Draw,
        ["arena.ring"] = FightingRing.Draw,
        ["arena.wild-small"] = BarleyLand.Draw,
        ["arena.wild-middle"] = WillowFen.Draw,
        ["arena.wild-great"] = OldForest.Draw,
        ["arena.ridge-low"] = Quarry.Draw,
        ["arena.ridge-high"] = HighRidge.Draw,
    };

    public static IEnumerable<Work> Works
    {
        get
        {
            var arenas = Atelier.Tables.Arenas.Arenas.Select(arena => arena.Id).ToHashSet();
            arenas.SymmetricExceptWith(Drawings.Keys);
            if (arenas.Count > 0)
                throw new InvalidDataException($"No ground and its picture belong together: {string.Join(", ", arenas)}.");

            return Drawings.SelectMany(drawing => new[] { Lamps.Out, Lamps.Alone }.Select(lamps => Ground(drawing.Key, drawing.Value, lamps)));
        }
    }

    /// <summary>The land by day, or its lamps in the dark; those are soft, and half the fineness will do.</summary>
    private static Picture Ground(string name, Action<Brush> draw, Lamps lamps) => new(
        $"arenas/{name}{(lamps == Lamps.Alone ? "-lamps" : "")}.jpg",
        Width + Beyond * 2,
        Height,
        brush =>
        {
            using (brush.Moved(Beyond, 0))
                draw(brush);
        })
    {
        Lamps = lamps,
        SeedName = name,
        Scale = lamps == Lamps.Alone ? 1 : 2,
    };
}
