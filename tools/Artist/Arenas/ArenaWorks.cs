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
        ["arena.wild-middle"] = FenAtDusk.Draw,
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

            return Drawings.Select(drawing => new Picture($"arenas/{drawing.Key}.jpg", Width + Beyond * 2, Height, brush => Draw(brush, drawing.Value)));
        }
    }

    private static void Draw(Brush brush, Action<Brush> draw)
    {
        using (brush.Moved(Beyond, 0))
            draw(brush);
    }
}
