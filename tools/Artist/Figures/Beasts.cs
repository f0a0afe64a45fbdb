using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>
/// Beasts are whole bodies, dark and a little wild, with mist at their feet alone, and so are things. The same drawing serves as face and
/// as figure, and all look to the right.
/// </summary>
internal static partial class Beasts
{
    /// <summary>Where all feet stand on the sheet.</summary>
    private const float Ground = 652;

    /// <summary>Side and middle of what a frame shows of a portrait.</summary>
    private const float Framed = 400;
    private static readonly Spot InFrame = (256, 220);

    /// <summary>The square of the sheet on which one knows it by its head.</summary>
    private static readonly (string Id, string Coat, Action<Pelt> Draw, Spot Face, float Around)[] Bodies =
    [
        ("unit.moss-bear", "#5C5B46", Bear, (486, 372), 330),
        ("unit.stray-lamp", "#5E5348", StrayLamp, (320, 436), 340),
        ("unit.mist-fox", "#A5683F", Fox, (492, 398), 320),
        ("unit.fog-stag", "#8A8176", Stag, (452, 192), 360),
        ("unit.grey-wolf", "#77726E", Wolf, (492, 360), 330),
        ("unit.night-cat", "#46424C", Cat, (482, 428), 290),
        ("unit.bristle-boar", "#675242", Boar, (484, 456), 330),
        ("unit.mud-toad", "#6F7352", Toad, (396, 470), 390),
        ("unit.paper-giant", "#DCCFAE", PaperGiant, (330, 236), 340),
        ("unit.bell-crane", "#C9CDC8", Crane, (462, 196), 350),
        ("unit.kiln-lizard", "#775344", Lizard, (496, 426), 320),
        ("unit.marsh-rat", "#6F6350", Rat, (488, 530), 300),
        ("unit.spite-gull", "#D5D5CE", Gull, (474, 370), 320),
        ("unit.lake-eel", "#586B6B", Eel, (470, 270), 350),
        ("unit.stone-ox", "#75695C", Ox, (492, 396), 350),
        ("unit.thorn-viper", "#6C7050", Viper, (456, 310), 350),
        ("unit.lamp-moth", "#A98752", Moth, (322, 330), 590),
        ("unit.pond-king", "#5C7362", PondKing, (420, 420), 420),
        ("unit.straw-man", "#B59A63", StrawMan, (320, 200), 340),
        ("unit.standing-stone", "#8F8B80", StandingStone, (320, 456), 440),
        ("unit.wooden-door", "#8C6443", WoodenDoor, (320, 446), 450),
        ("unit.iron-door", "#7C858B", IronDoor, (320, 458), 440),
        ("unit.breath-stone", "#6E9388", BreathStone, (320, 470), 420),
        ("unit.water-jar", "#5F8694", WaterJar, (320, 462), 430),
    ];

    public static IEnumerable<Work> Works
    {
        get
        {
            var known = Atelier.Tables.Units.Rows.Where(row => row.Kind != Roster.UnitKind.Person && !row.LooksHuman).Select(row => row.Portrait).ToHashSet();
            known.SymmetricExceptWith(Bodies.Select(body => body.Id));
            if (known.Count > 0)
                throw new InvalidDataException($"Beasts.cs and the unit table must name the same. Only one of them has {string.Join(", ", known)}.");

            return Bodies.SelectMany(body => new[] { Portrait(body.Id, brush => DrawFace(brush, Palette.Of(body.Coat), body.Draw, body.Face, body.Around)), OnField(body.Id, brush => DrawBody(brush, Palette.Of(body.Coat), body.Draw)) });
        }
    }

    /// <summary>One that has nothing to do with the fight, far off or still small. Its feet stand on the spot.</summary>
    public static void Beast(this Brush brush, string id, Spot foot, float width, bool looksLeft = false)
    {
        var body = Bodies.Single(body => body.Id == id);
        brush.Wash(Shape.Oval(foot, width * .74f, width * .1f), Palette.Ink.Thin(.34f), width * .02f, .3f, 0);
        using var mirrored = looksLeft ? brush.Mirrored(foot.X) : brush.Moved(0, 0);
        using var placed = brush.Moved(foot.X, foot.Y, width / Figure.Width);
        using var centred = brush.Moved(-Figure.Width / 2, -Ground);
        body.Draw(new Pelt(brush, Palette.Of(body.Coat)));
    }

    private static Picture Portrait(string id, Action<Brush> draw) => new($"portraits/{id}.png", 512, 512, draw)
    {
        Scale = 1,
        RunsOn = true,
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

    /// <summary>The head of the same beast before a breath of its own colour. Like everybody's portrait it looks left.</summary>
    private static void DrawFace(Brush brush, SKColor coat, Action<Pelt> draw, Spot face, float around)
    {
        var cloud = new Spot[9];
        for (var i = 0; i < cloud.Length; i++)
            cloud[i] = Spot.OnCircle(InFrame, i * MathF.Tau / cloud.Length, 214 * (1 + brush.Sway(.1f)));

        using var layer = brush.Layer();
        brush.Wash(Shape.Soft(cloud), coat.Mix(Palette.MapPaper, .45f).Thin(.6f), 24, .75f, 0, .006f);
        using (brush.Mirrored(InFrame.X))
        using (brush.Moved(InFrame.X, InFrame.Y, Framed / around))
        using (brush.Moved(-face.X, -face.Y))
            draw(new Pelt(brush, coat));

        // What lies beyond the frame fades like the foot of any portrait.
        using var edge = SKShader.CreateRadialGradient(InFrame, 272, [Palette.White, Palette.White, Palette.White.Thin(0)], [0, .72f, 1], SKShaderTileMode.Clamp);
        brush.MaskLayer(edge);
    }
}
