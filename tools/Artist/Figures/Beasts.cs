using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>
/// Beasts and things of the field are never seen clearly: ink shadows in the mist with one light in them. The same shadow serves as face and as
/// figure, and all look to the right.
/// </summary>
internal static class Beasts
{
    private static readonly (string Id, string Emblem, string Tint, bool IsMirrored)[] Kinds =
    [
        ("unit.moss-bear", "polar-bear", "#8FA888", false),
        ("unit.stray-lamp", "lantern-flame", "#EBC076", false),
        ("unit.mist-fox", "fox", "#D9A57C", false),
        ("unit.fog-stag", "deer", "#B4C1C4", false),
        ("unit.grey-wolf", "wolf-head", "#B5B3B0", false),
        ("unit.night-cat", "cat", "#A9A3BC", false),
        ("unit.bristle-boar", "boar", "#C2A88A", false),
        ("unit.mud-toad", "frog", "#A7B283", false),
        ("unit.paper-giant", "rock-golem", "#DCCFAE", false),
        ("unit.bell-crane", "heron", "#A9C3C8", false),
        ("unit.kiln-lizard", "gecko", "#D99B7A", false),
        ("unit.marsh-rat", "rat", "#B9AE92", false),
        ("unit.spite-gull", "seagull", "#BCC8CC", false),
        ("unit.lake-eel", "eel", "#93B3B5", false),
        ("unit.stone-ox", "bison", "#BDB4A2", false),
        ("unit.thorn-viper", "rattlesnake", "#B3BE86", false),
        ("unit.lamp-moth", "butterfly", "#E5C58C", false),
        ("unit.pond-king", "frog-prince", "#9DB89A", false),
        ("unit.standing-stone", "menhir", "#BDB9AC", false),
        ("unit.wooden-door", "wooden-door", "#C4A27C", false),
        ("unit.iron-door", "steel-door", "#AEB4B8", false),
        ("unit.straw-man", "scarecrow", "#DEC58C", false),
        ("unit.breath-stone", "stone-sphere", "#A5C4BC", false),
        ("unit.water-jar", "amphora", "#A9BFC8", false),
    ];

    public static IEnumerable<Work> Works
    {
        get
        {
            var known = Atelier.Tables.Units.Rows.Where(row => row.Kind != Roster.UnitKind.Person).Select(row => row.Portrait).ToHashSet();
            var drawn = Kinds.Select(kind => kind.Id).ToHashSet();
            known.SymmetricExceptWith(drawn);
            if (known.Count > 0)
                throw new InvalidDataException($"No beast and its picture belong together: {string.Join(", ", known)}.");

            return Kinds.SelectMany(kind => new[] { Portrait(kind.Id, kind.Emblem, kind.Tint, kind.IsMirrored), OnField(kind.Id, kind.Emblem, kind.Tint, kind.IsMirrored) });
        }
    }

    private static Picture Portrait(string id, string emblem, string tint, bool isMirrored) =>
        new($"portraits/{id}.png", 512, 512, brush => Draw(brush, emblem, (256, 262), 500, Palette.Of(tint), isMirrored))
        {
            Scale = 1,
            Indexed = true,
            Copy = ($"portraits/small/{id}.png", 128),
        };

    private static Picture OnField(string id, string emblem, string tint, bool isMirrored) =>
        new($"figures/{id}.png", Figure.Width, Figure.Height, brush => Draw(brush, emblem, (320, 462), 500, Palette.Of(tint), isMirrored))
        {
            Scale = .5f,
            Finer = 2,
            Indexed = true,
        };

    private static void Draw(Brush brush, string emblem, Spot middle, float size, SKColor tint, bool isMirrored)
    {
        var cloud = new Spot[9];
        for (var i = 0; i < cloud.Length; i++)
        {
            var reach = Spot.OnCircle((0, 0), i * MathF.Tau / cloud.Length, size * .44f * (1 + brush.Sway(.1f)));
            cloud[i] = middle + (reach.X, reach.Y * .9f);
        }

        brush.Wash(Shape.Soft(cloud), tint.Thin(.6f), size * .05f, .75f, 0, 3 / size);
        using var shadow = brush.EmblemPath(emblem, middle + (0, -size * .01f), size * .78f, 5, 15, isMirrored);
        brush.Wash(shadow, Palette.Of("#2F2B2A").Thin(.55f), size * .022f, .5f, 0, 5 / size);
        brush.Wash(shadow, Palette.Of("#1F1B1A").Thin(.95f), size * .0035f, .55f, .3f, 4 / size, Fade.Down(middle.Y - size * .4f, middle.Y + size * .46f, 1, .55f));
        using (brush.Inside(shadow))
        {
            // One broad, nearly dry stroke of the paper's colour over the body.
            brush.Dry(
                [middle + (-size * .46f, -size * .02f), middle + (-size * .1f, -size * .16f), middle + (size * .2f, -size * .06f), middle + (size * .48f, size * .1f)],
                size * .62f, tint.Mix(Palette.MapPaper, .55f).Thin(.62f), .72f, .98f, bristle: size / 150);
        }

        brush.Mist(middle + (0, size * .37f), size * .72f, size * .12f, .75f, Palette.MapPaper);
    }
}
