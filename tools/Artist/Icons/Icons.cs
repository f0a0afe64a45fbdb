/*
 * Lists the icons and seals to be drawn and holds the helpers that turn an id into a picture.
 * Works walks private tables that pair an id with an emblem name, gives each id its prefix, and
 * joins in the lists of Strokes, Goods, Wares and Books. Control also comes back the other way:
 * Strokes and Wares build their pictures through Drawn and Thing here, so path, canvas and
 * fineness are decided in one place. Menus and factions yield two pictures for each row, a white
 * emblem and a coloured seal.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Small pictures by id. Flat ones are white, for the game to tint; goods, wares and ailments bring their own colours.</summary>
internal static class Icons
{
    /// <summary>
    /// Side of the square canvas. The literals in Strokes (9 to 31) and Wares (a middle of 20, 20)
    /// are laid out for 40, so another value here would leave those drawings off centre.
    /// </summary>
    private const float Size = 40;
    private static readonly Spot Middle = (Size / 2, Size / 2);

    /// <summary>What the hub's menus, the party's journey and a battle offer to press. Each has a red seal too, for the title of its panel.</summary>
    private static readonly (string Id, string Emblem)[] Menus =
    [
        ("hero", "ninja-heroic-stance"),
        ("companions", "meditation"),
        ("pack", "knapsack"),
        ("skills", "scroll-unfurled"),
        ("gear", "kimono"),
        ("tasks", "tied-scroll"),
        ("members", "three-friends"),
        ("travel", "treasure-map"),
        ("place", "wooden-sign"),
        ("help", "open-book"),
        ("settings", "cog"),
        ("more", "lotus"),
        ("shop", "abacus"),
        ("goals", "archery-target"),
        ("household", "hut"),
        ("talents", "lotus-flower"),
        ("ranking", "trophy-cup"),
        ("challenges", "mountains"),
        ("gauntlet", "stairs"),
        ("outcasts", "candle-light"),
        ("master", "high-punch"),
        ("siege", "tattered-banner"),
        ("wave", "ringing-bell"),
        ("succession", "old-lantern"),
        ("notice", "wax-seal"),
        ("outside", "entry-door"),
        ("workshop", "anvil"),
        ("estate", "granary"),
        ("library", "bookshelf"),
        ("training", "target-dummy"),
        ("promotion", "laurels"),
        ("gifts", "present"),
        ("visit", "teapot-leaves"),
        ("forge", "flat-hammer"),
        ("peddler", "old-wagon"),
        ("recovery", "cauldron"),
        ("kitchen", "cooking-pot"),
        ("learn", "read"),
        ("records", "papers"),
        ("collection", "vertical-banner"),
        ("journey", "walking-boot"),
        ("rewards", "open-treasure-chest"),
        ("exchange", "scales"),
        ("bouts", "crossed-sabres"),
        ("save", "quill-ink"),
        ("battle", "crossed-swords"),
        ("treasure", "chest"),
    ];

    /// <summary>Small signs on buttons and in rows.</summary>
    private static readonly (string Id, string Emblem)[] Signs =
    [
        ("time", "hourglass"),
        ("locked", "padlock"),
        ("heart", "hearts"),
        ("star", "round-star"),
        ("man", "male"),
        ("woman", "female"),
    ];

    /// <summary>
    /// Ids are given without their prefix, which Works adds: "palm" becomes icons/style.palm.png.
    /// </summary>
    private static readonly (string Id, string Emblem)[] Styles =
    [
        ("palm", "halt"),
        ("sabre", "sparkling-sabre"),
        ("maul", "flat-hammer"),
        ("chain", "crossed-chains"),
        ("fan", "handheld-fan"),
        ("lance", "spear-feather"),
        ("bow", "high-shot"),
        ("dart", "thrown-daggers"),
    ];

    /// <summary>
    /// Works puts "skill." before these, so "move" ends up as icons/skill.move.png.
    /// </summary>
    private static readonly (string Id, string Emblem)[] SkillKinds =
    [
        ("move", "high-kick"),
        ("temper", "small-fire"),
        ("habit", "slippers"),
        ("learning", "scroll-quill"),
    ];

    /// <summary>
    /// Here the ids are already complete, since two prefixes, "attribute." and "value.", share the
    /// table. Works passes them on as they are, so a new row must bring its own prefix.
    /// </summary>
    private static readonly (string Id, string Emblem)[] Values =
    [
        ("attribute.hit-points", "hearts"),
        ("attribute.attack", "broadsword"),
        ("attribute.defence", "shield"),
        ("attribute.agility", "wingfoot"),
        ("attribute.spirit", "lotus"),
        ("value.accuracy", "bullseye"),
        ("value.evasion", "feather"),
        ("value.critical-chance", "star-swirl"),
        ("value.defence-ignored", "cracked-shield"),
        ("value.penetration", "barbed-spear"),
        ("value.talent", "sprout"),
        ("value.potential", "three-leaves"),
        ("value.elixirs", "covered-jar"),
        ("value.charm", "rose"),
        ("value.goodwill", "teapot"),
        ("value.standing", "shaking-hands"),
    ];

    /// <summary>Ailments are red, what drives is gold, what protects is jade; the emblem tells them apart without the colour.</summary>
    private static readonly (string Id, string Emblem, SKColor Colour)[] Statuses =
    [
        ("hobble", "manacles", Palette.Red),
        ("poison", "poison-bottle", Palette.Red),
        ("weakness", "broken-bone", Palette.Red),
        ("daze", "knocked-out-stars", Palette.Red),
        ("exposure", "broken-shield", Palette.Red),
        ("frenzy", "fire-dash", Palette.Gold),
        ("clean-blood", "water-drop", Palette.Jade),
        ("sure-foot", "boots", Palette.Jade),
        ("firm-hand", "mailed-fist", Palette.Jade),
    ];

    /// <summary>
    /// Colours are text here, unlike in Statuses, because only the seal needs them; Works parses
    /// them with Palette.Of while the white emblem ignores them. The id "unlit" is taken by a seal
    /// that Works adds by hand.
    /// </summary>
    private static readonly (string Id, string Emblem, string Colour)[] Factions =
    [
        ("quiet-ledger", "quill-ink", "#24406E"),
        ("saffron-hive", "honeycomb", "#E0A526"),
        ("ashen-reed", "heron", "#7F9A86"),
        ("copper-toll", "key", "#B4532A"),
        ("rolling-drum", "drum", "#6B3A75"),
        ("winter-needle", "sewing-needle", "#8FA3AE"),
        ("patient-clay", "amphora", "#8A6242"),
        ("borrowed-fire", "flame", "#D8322C"),
        ("mud-kings", "crown", "#7A6A45"),
        ("ferrywardens", "anchor", "#456A78"),
    ];

    /// <summary>
    /// The list is built anew on each access, and building it runs Wares.Works, which reads
    /// items.json and throws InvalidDataException when that and the item table disagree. Ids have
    /// to differ within a prefix, since the path is made from the id alone. An emblem and a seal
    /// may share one, as with icons/menu.hero.png and seals/menu.hero.png.
    /// </summary>
    public static IEnumerable<Work> Works =>
    [
        .. Menus.SelectMany(menu => new[] { Flat($"menu.{menu.Id}", menu.Emblem), Seal($"menu.{menu.Id}", menu.Emblem, Palette.Red) }),
        .. Signs.Select(sign => Flat($"sign.{sign.Id}", sign.Emblem)),
        .. Strokes.Works,
        .. Styles.Select(style => Flat($"style.{style.Id}", style.Emblem)),
        .. SkillKinds.Select(kind => Flat($"skill.{kind.Id}", kind.Emblem)),
        .. Values.Select(value => Flat(value.Id, value.Emblem)),
        .. Statuses.Select(Status),
        .. Factions.SelectMany(faction => new[] { Flat($"faction.{faction.Id}", faction.Emblem), Seal($"faction.{faction.Id}", faction.Emblem, Palette.Of(faction.Colour)) }),
        Seal("faction.unlit", null, Palette.Of("#2B2B33")),
        .. Goods.Works,
        .. Wares.Works,
        .. Books.Works,
    ];

    /// <summary>
    /// The id goes into the path as it stands, dots included: "sign.plus" gives
    /// icons/sign.plus.png. Thing copies this picture and changes its Scale alone, so the fineness
    /// set here holds for goods and wares as well.
    /// </summary>
    public static Picture Drawn(string id, Action<Brush> draw) => new($"icons/{id}.png", Size, Size, draw) { Finer = 2 };

    /// <summary>Counters and shelves show their things twice as large as any row does.</summary>
    public static Picture Thing(string id, Action<Brush> draw) => Drawn(id, draw) with { Scale = 4 };

    /// <summary>
    /// The emblem takes 38 of the canvas's 40, which leaves it 1 on each side.
    /// </summary>
    private static Picture Flat(string id, string emblem) => Drawn(id, brush => brush.Emblem(emblem, Middle, 38, Palette.White));

    /// <summary>
    /// Seals do not go through Drawn, as they have a folder and a canvas of their own: 48 wide with
    /// the middle at 24, so a seal of 42 keeps 3 free all round. The emblem may be null, as it is
    /// for "faction.unlit".
    /// </summary>
    private static Picture Seal(string id, string? emblem, SKColor colour) =>
        new($"seals/{id}.png", 48, 48, brush => brush.Seal(emblem, (24, 24), 42, colour));

    /// <summary>
    /// Takes the whole row as a tuple so that Works can hand the method straight to Select.
    /// </summary>
    private static Picture Status((string Id, string Emblem, SKColor Colour) status) => Drawn($"status.{status.Id}", brush =>
    {
        // Three layers, each laid over the last. The ink disc reaches 1.7 beyond the coloured one
        // (18.5 against 16.8) and so shows as a rim; the emblem, at 25, leaves colour to be seen
        // around it.
        brush.Dot(Middle, 18.5f, Palette.Ink);
        brush.Dot(Middle, 16.8f, status.Colour);
        brush.Emblem(status.Emblem, Middle, 25, Palette.Cream);
    });
}
