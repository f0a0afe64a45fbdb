namespace Mistvale.Artist;

/// <summary>One picture for each kind of thing in a bag: an icon's shape, coloured and drawn round with ink.</summary>
internal static class Wares
{
    private static readonly (string Id, string Emblem, string Colour)[] Kinds =
    [
        ("palm", "gauntlet", "#B98A5A"),
        ("maul", "flat-hammer", "#8B8578"),
        ("chain", "kusarigama", "#8E979C"),
        ("fan", "handheld-fan", "#C9503C"),
        ("lance", "barbed-spear", "#B9C3C8"),
        ("bow", "high-shot", "#B07A3E"),
        ("thrown", "thrown-daggers", "#A9B4BA"),
        ("coat", "kimono", "#5E7F95"),
        ("cloak", "cape", "#6E7F6A"),
        ("buckler", "round-shield", "#B58A45"),
        ("sash", "belt", "#A93226"),
        ("bracer", "bracer", "#A9743F"),
        ("pendant", "gem-pendant", "#5FA08C"),
        ("book", "book-cover", "#3F6A86"),
        ("page", "scroll-unfurled", "#E2CF9F"),
        ("broth", "cauldron", "#D8A35A"),
        ("tea", "teapot", "#6FA173"),
        ("spirit", "sake-bottle", "#B7C6CC"),
        ("cake", "dumpling", "#E2C089"),
        ("jar", "covered-jar", "#B0683E"),
        ("oil", "round-bottom-flask", "#C79A3C"),
        ("goods", "wooden-crate", "#B98F55"),
        ("food", "beet", "#B5566B"),
        ("wood", "log", "#A97B4A"),
        ("cloth", "rolled-cloth", "#C9B48A"),
        ("metal", "metal-bar", "#9AA3A8"),
        ("hide", "animal-hide", "#B58A5C"),
        ("light", "candles", "#E0BE6A"),
        ("music", "pan-flute", "#8FA36A"),
        ("letter", "envelope", "#EAD9B0"),
        ("pass", "wax-tablet", "#C9A15C"),
        ("slip", "bookmarklet", "#D9705A"),
        ("trimmer", "scissors", "#A9B4BA"),
        ("gift", "present", "#C9503C"),
        ("thing", "pouch-with-beads", "#B98F55"),
    ];

    public static IEnumerable<Work> Works =>
    [
        .. Kinds.Select(kind => Icons.Drawn($"item.{kind.Id}", brush => brush.Drawn(kind.Emblem, (20, 20), 35, Palette.Of(kind.Colour)))),
        Goods.Good("item.sabre", Sabre),
    ];

    private static void Sabre(Goods.Still still)
    {
        still.Thing(Shape.Soft((17, 46), (33, 33), (44, 18), (50, 3), (59, 16), (54, 32), (42, 44), (24, 53)), "#C9D1D4");
        still.Mark(3, "#FFFFFF", (28, 44), (42, 33), (51, 15));
        still.Stick((18, 50), (5, 62), 6, "#6B3B28");
        still.Stick((12, 42), (26, 57), 5, "#D9A441");
    }
}
