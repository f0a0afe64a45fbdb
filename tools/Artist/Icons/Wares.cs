using System.Reflection;
using System.Text.Json;

namespace Mistvale.Artist;

/// <summary>A picture for each thing that one can own: an icon's shape, coloured and drawn round with ink. <c>items.json</c> tells which.</summary>
internal static class Wares
{
    /// <summary>What has no row in the table of items.</summary>
    private static readonly Ware[] Others =
    [
        new("item.bare-hand", "#B98A5A", "gauntlet"),
        new("item.sash", "#A93226", "belt"),
        new("item.bracer", "#A9743F", "bracer"),
        new("item.pendant", "#5FA08C", "gem-pendant"),
        new("item.book", "#3F6A86", "book-cover"),
        new("item.page", "#E2CF9F", "scroll-unfurled"),
    ];

    public static IEnumerable<Work> Works
    {
        get
        {
            using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream("items.json")!;
            var wares = JsonSerializer.Deserialize<Ware[]>(stream, JsonSerializerOptions.Web)!;
            var known = Atelier.Tables.Items.All.Select(item => item.Id).ToHashSet();
            known.SymmetricExceptWith(wares.Select(ware => ware.Id));
            if (known.Count > 0)
                throw new InvalidDataException($"The drawings of wares and the item table must name the same. Only one of them has {string.Join(", ", known)}.");

            return wares.Concat(Others).Select(ware => ware.Shape is { } shape
                ? Icons.Thing(ware.Id, brush => brush.Drawn(shape, (20, 20), 35, Palette.Of(ware.Colour)))
                : Goods.Good(ware.Id, still => Sabre(still, ware.Colour)));
        }
    }

    private static void Sabre(Goods.Still still, string steel)
    {
        still.Thing(Shape.Soft((17, 46), (33, 33), (44, 18), (50, 3), (59, 16), (54, 32), (42, 44), (24, 53)), steel);
        still.Mark(3, "#FFFFFF", (28, 44), (42, 33), (51, 15));
        still.Stick((18, 50), (5, 62), 6, "#6B3B28");
        still.Stick((12, 42), (26, 57), 5, "#D9A441");
    }

    /// <param name="Id">"item.hedge-bow".</param>
    /// <param name="Colour">Its pigment.</param>
    /// <param name="Shape">An emblem; a sabre when none is given.</param>
    private sealed record Ware(string Id, string Colour, string? Shape = null);
}
