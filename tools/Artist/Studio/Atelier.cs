using Mistvale.World;

namespace Mistvale.Artist;

/// <summary>The rooms of the workshop, by the names that the command line knows.</summary>
internal static class Atelier
{
    private static readonly Lazy<Catalogues> Read = new(Catalogues.Load);

    private static readonly Room[] Rooms =
    [
        new("kit", () => Kit.Works, SheetCell: 400),
        new("icons", () => Icons.Works, SheetCell: 96),
        new("stills", () => StillLifes.Works, SheetCell: 240),
        new("yard", () => YardThings.Works, SheetCell: 380),
        new("title", () => Valley.Works, SheetCell: 1600),
        new("map", () => MapWorks.Works, SheetCell: 1600),
        new("places", () => [.. Marks.Works, .. Landmarks.Works], SheetCell: 256),
        new("lands", () => [.. Lands.Works, .. TerrainSigns.Works], SheetCell: 860),
        new("faces", () => Cast.Works, SheetCell: 200),
        new("fighters", () => Fighters.Works, SheetCell: 320),
        new("beasts", () => Beasts.Works, SheetCell: 260),
        new("effects", () => [.. Strikes.Works, .. Signs.Works, .. Particles.Works, .. Thrown.Works, .. Field.Works], SheetCell: 300),
        new("sounds", () => Sounds.Works),
        new("music", () => Piece.Works),
    ];

    /// <summary>The same tables that the rules read: they tell who and what there is to draw.</summary>
    public static Catalogues Tables => Read.Value;

    /// <summary>Draws the rooms that are named, or all; "sheets" shows what is there already, "check" looks for gaps.</summary>
    public static int Run(string[] words)
    {
        if (words.Length > 0 && words.All(word => word.Contains('.')))
        {
            // A few works by name, to look at while they are being drawn.
            Workshop.Make("chosen", [.. Rooms.SelectMany(room => room.Works()).Where(work => words.Any(word => Path.GetFileName(work.File).StartsWith(word, StringComparison.Ordinal)))]);
            return 0;
        }

        var chosen = Rooms.Where(room => words.Contains(room.Name)).ToArray();
        if (words.Except(["sheets", "check"]).Count() > chosen.Length)
        {
            Console.Error.WriteLine($"There are these rooms: {string.Join(", ", Rooms.Select(room => room.Name))}. Beside them: sheets, check.");
            return 1;
        }

        if (words.Contains("check"))
            return Survey.IsComplete([.. Rooms.SelectMany(room => room.Works())]) ? 0 : 1;

        foreach (var room in chosen.Length == 0 ? Rooms : chosen)
        {
            if (!words.Contains("sheets"))
                Workshop.Make(room.Name, [.. room.Works()]);
            else if (room.Name == "music")
                Console.WriteLine(string.Join('\n', Piece.Works.AsParallel().AsOrdered().Select(piece => piece.Show())));
            else if (room.SheetCell > 0)
                ContactSheet.Make(room.Name, [.. room.Works().Select(work => work.File)], room.SheetCell);
        }

        return words.Length > 0 ? 0 : Run(["check"]);
    }

    private sealed record Room(string Name, Func<IEnumerable<Work>> Works, int SheetCell = 0);
}
