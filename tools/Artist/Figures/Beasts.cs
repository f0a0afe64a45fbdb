using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>
/// Beasts are whole bodies, dark and a little wild, with mist at their feet alone. Things are ink shadows with one light across them. The
/// same drawing serves as face and as figure, and all look to the right.
/// </summary>
internal static partial class Beasts
{
    private static readonly (string Id, string Coat, Action<Pelt> Draw)[] Bodies =
    [
        ("unit.moss-bear", "#5C5B46", Bear),
        ("unit.stray-lamp", "#5E5348", StrayLamp),
        ("unit.mist-fox", "#A5683F", Fox),
        ("unit.fog-stag", "#8A8176", Stag),
        ("unit.grey-wolf", "#77726E", Wolf),
        ("unit.night-cat", "#46424C", Cat),
        ("unit.bristle-boar", "#675242", Boar),
        ("unit.mud-toad", "#6F7352", Toad),
        ("unit.paper-giant", "#DCCFAE", PaperGiant),
        ("unit.bell-crane", "#C9CDC8", Crane),
        ("unit.kiln-lizard", "#775344", Lizard),
        ("unit.marsh-rat", "#6F6350", Rat),
        ("unit.spite-gull", "#D5D5CE", Gull),
        ("unit.lake-eel", "#586B6B", Eel),
        ("unit.stone-ox", "#75695C", Ox),
        ("unit.thorn-viper", "#6C7050", Viper),
        ("unit.lamp-moth", "#A98752", Moth),
        ("unit.pond-king", "#5C7362", PondKing),
        ("unit.straw-man", "#B59A63", StrawMan),
    ];

    private static readonly (string Id, string Emblem, string Tint)[] Things =
    [
        ("unit.standing-stone", "menhir", "#BDB9AC"),
        ("unit.wooden-door", "wooden-door", "#C4A27C"),
        ("unit.iron-door", "steel-door", "#AEB4B8"),
        ("unit.breath-stone", "stone-sphere", "#A5C4BC"),
        ("unit.water-jar", "amphora", "#A9BFC8"),
    ];

    public static IEnumerable<Work> Works
    {
        get
        {
            var known = Atelier.Tables.Units.Rows.Where(row => row.Kind != Roster.UnitKind.Person && !row.LooksHuman).Select(row => row.Portrait).ToHashSet();
            known.SymmetricExceptWith([.. Bodies.Select(body => body.Id), .. Things.Select(thing => thing.Id)]);
            if (known.Count > 0)
                throw new InvalidDataException($"Beasts.cs and the unit table must name the same. Only one of them has {string.Join(", ", known)}.");

            return
            [
                .. Bodies.SelectMany(body => new[] { Portrait(body.Id, brush => DrawFace(brush, Palette.Of(body.Coat), body.Draw)), OnField(body.Id, brush => DrawBody(brush, Palette.Of(body.Coat), body.Draw)) }),
                .. Things.SelectMany(thing => new[] { Portrait(thing.Id, brush => DrawThing(brush, thing.Emblem, (256, 262), Palette.Of(thing.Tint))), OnField(thing.Id, brush => DrawThing(brush, thing.Emblem, (320, 462), Palette.Of(thing.Tint))) }),
            ];
        }
    }

    private static Picture Portrait(string id, Action<Brush> draw) => new($"portraits/{id}.png", 512, 512, draw)
    {
        Scale = 1,
        Indexed = true,
        Copy = ($"portraits/small/{id}.png", 128),
    };

    private static Picture OnField(string id, Action<Brush> draw) => new($"figures/{id}.png", Figure.Width, Figure.Height, draw)
    {
        Scale = .5f,
        Finer = 2,
        Indexed = true,
    };

    private static void DrawBody(Brush brush, SKColor coat, Action<Pelt> draw)
    {
        draw(new Pelt(brush, coat));
        brush.Mist((300, 648), 460, 42, .34f, Palette.MapPaper);
    }

    /// <summary>The same beast before a breath of its own colour, small enough to be seen whole.</summary>
    private static void DrawFace(Brush brush, SKColor coat, Action<Pelt> draw)
    {
        var cloud = new Spot[9];
        for (var i = 0; i < cloud.Length; i++)
            cloud[i] = Spot.OnCircle((256, 262), i * MathF.Tau / cloud.Length, 222 * (1 + brush.Sway(.1f)));

        brush.Wash(Shape.Soft(cloud), coat.Mix(Palette.MapPaper, .45f).Thin(.6f), 24, .75f, 0, .006f);
        using var smaller = brush.Moved(20, -14, .74f);
        DrawBody(brush, coat, draw);
    }

    private static void DrawThing(Brush brush, string emblem, Spot middle, SKColor tint)
    {
        const float Size = 500;
        using var shadow = brush.EmblemPath(emblem, middle + (0, -Size * .01f), Size * .78f, 5, 15);
        brush.Wash(shadow, Palette.Of("#2F2B2A").Thin(.55f), Size * .022f, .5f, 0, 5 / Size);
        brush.Wash(shadow, Palette.Of("#1F1B1A").Thin(.95f), Size * .0035f, .55f, .3f, 4 / Size, Fade.Down(middle.Y - (Size * .4f), middle.Y + (Size * .46f), 1, .55f));
        using (brush.Inside(shadow))
        {
            // One broad, nearly dry stroke of the paper's colour over the body.
            brush.Dry(
                [middle + (-Size * .46f, -Size * .02f), middle + (-Size * .1f, -Size * .16f), middle + (Size * .2f, -Size * .06f), middle + (Size * .48f, Size * .1f)],
                Size * .62f, tint.Mix(Palette.MapPaper, .55f).Thin(.62f), .72f, .98f, bristle: Size / 150);
        }

        brush.Mist(middle + (0, Size * .37f), Size * .72f, Size * .1f, .6f, Palette.MapPaper);
    }
}
