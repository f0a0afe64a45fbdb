/*
 * Makes the item pictures for one book per skill entry and for three volumes of each reading
 * subject. Works first checks the reading ids against the skill table, then hands Book an id, a
 * colour and a callback that decorates the cover. Book paints the pages and the cover, then runs
 * that callback on the same scaled brush, so Sign and Number share its 64-unit grid.
 */
namespace Mistvale.Artist;

/// <summary>Books that are told apart from across the room: a colour and a sign for what is in them, and a stroke for each volume.</summary>
internal static class Books
{
    private static readonly (string Id, string Colour, string Sign)[] Skills =
    [
        ("palm", "#A9654A", "halt"),
        ("sabre", "#35607A", "sparkling-sabre"),
        ("maul", "#6B4C73", "flat-hammer"),
        ("chain", "#8A6242", "crossed-chains"),
        ("fan", "#B8892F", "handheld-fan"),
        ("lance", "#5F7F93", "spear-feather"),
        ("bow", "#4E7F6A", "high-shot"),
        ("dart", "#59564F", "thrown-daggers"),
        ("temper", "#A93226", "small-fire"),
        ("habit", "#86724F", "slippers"),
        ("learning", "#3F5F4C", "scroll-quill"),
    ];

    /// <summary>
    /// The subject becomes part of the item id, so it must match the skill table. A null sign needs
    /// an entry in Strokes under the same subject, or the lookup in Sign throws.
    /// </summary>
    private static readonly (string Subject, string Colour, string? Sign)[] Readings =
    [
        ("rain", "#47688A", "water-drop"),
        ("road", "#9A7440", "wooden-sign"),
        ("lamp", "#B0452C", "old-lantern"),
        ("snow", "#7C98A8", null),
        ("mist", "#7F8A80", null),
        ("soup", "#B8862B", "cauldron"),
        ("well", "#3F7A78", "well"),
        ("door", "#7A4A5C", "entry-door"),
    ];

    /// <summary>What no icon shape says as plainly as three strokes do.</summary>
    private static readonly Dictionary<string, Spot[][]> Strokes = new()
    {
        ["snow"] = [[(32, 13), (32, 24), (32, 35)], [(22.5f, 18.5f), (32, 24), (41.5f, 29.5f)], [(41.5f, 18.5f), (32, 24), (22.5f, 29.5f)]],
        ["mist"] = [[(21, 17), (29, 14), (35, 19), (43, 16)], [(21, 25), (29, 22), (35, 27), (43, 24)], [(21, 33), (29, 30), (35, 35), (43, 32)]],
    };

    public static IEnumerable<Work> Works
    {
        get
        {
            var wanted = Atelier.Tables.Skills.Rows.Where(skill => skill.IsReading).Select(skill => skill.TextId["skill.".Length..]).ToHashSet();
            var readings = Readings.SelectMany(book => new[] { "first", "second", "third" }.Select((word, i) => (Id: $"{word}-reading-of-the-{book.Subject}", Volume: i + 1, Book: book))).ToList();
            // What is left are the ids found on one side only, so a reading missing here and one
            // missing from the table both stop the build of the list.
            wanted.SymmetricExceptWith(readings.Select(reading => reading.Id));
            if (wanted.Count > 0)
                throw new InvalidDataException($"Books.cs and the skill table must name the same readings. Only one of them has {string.Join(", ", wanted)}.");

            return
            [
                .. Skills.Select(book => Book("book-" + book.Id, book.Colour, brush => brush.Emblem(book.Sign, (32, 29), 27, Palette.Cream))),
                .. readings.Select(reading => Book(reading.Id, reading.Book.Colour, brush =>
                {
                    // The sign sits higher and smaller than on a skill book, leaving y = 40 to
                    // 48.5 free for the volume strokes.
                    Sign(brush, reading.Book.Subject, reading.Book.Sign);
                    Number(brush, reading.Volume);
                })),
            ];
        }
    }

    private static Picture Book(string id, string colour, Action<Brush> cover) => Icons.Thing("item." + id, brush =>
    {
        // Held until the lambda ends, because the cover callback must draw at this scale too.
        using var small = brush.Moved(1, 1, 38 / 64f);
        var still = new Goods.Still(brush);
        // The pages go first; the cover then hides all but a strip at the right and the bottom.
        still.Thing(Shape.Sharp((14, 12), (56, 9), (58, 58), (16, 62)), "#F3EAD2", shaded: false);
        still.Thing(Shape.Sharp((6, 6), (49, 3), (52, 52), (9, 56)), colour);
        still.Mark(2.6f, "#2A2522", (13, 8), (14.5f, 30), (16, 53));
        cover(brush);
    });

    private static void Sign(Brush brush, string subject, string? sign)
    {
        if (sign is not null)
        {
            brush.Emblem(sign, (32, 23), 25, Palette.Cream);
            return;
        }

        foreach (var stroke in Strokes[subject])
            brush.Line(stroke, 3.8f, Palette.Cream, Pressure.Even, .2f);
    }

    private static void Number(Brush brush, int volume)
    {
        for (var i = 0; i < volume; i++)
        {
            // Centres the row on x = 33.5 with 6.5 between strokes: one volume gives 33.5, two
            // give 30.25 and 36.75, three give 27, 33.5 and 40.
            var x = 33.5f + ((i - ((volume - 1) / 2f)) * 6.5f);
            brush.Line([(x - .4f, 40), (x, 44), (x + .4f, 48.5f)], 3.4f, Palette.Of("#F0CF86"), Pressure.Even, .2f);
        }
    }
}
