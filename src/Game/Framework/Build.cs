using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>What tells somebody apart from afar: how tall and broad he is beside the body that all share, and whether he wears a coat. It never changes.</summary>
/// <param name="Tall">Times as tall as usual.</param>
/// <param name="Broad">Times as broad.</param>
/// <param name="HasCoat">He wears a coat over his robe, as on his portrait.</param>
public readonly record struct Build(float Tall, float Broad, bool HasCoat)
{
    private const int Prime = 31;

    private const float DarkerCoat = .4f;

    private static readonly Build Usual = new(1, 1, false);

    /// <summary>Nobody is much taller than usual: he would stand before the name of whoever is behind him.</summary>
    private static readonly (float Tall, float Broad)[] Shapes = [(.97f, 1), (1.01f, .87f), (.9f, 1.15f), (.87f, .92f), (1, 1.13f), (.94f, .98f), (.93f, 1.08f)];

    /// <summary>Who is drawn in a coat: by the artist's cast, or by chance for one of a crowd.</summary>
    private static readonly HashSet<string> Coated =
    [
        "unit.borrack", "unit.corvel", "unit.ditch-archer-2", "unit.drum-clapper-2", "unit.farith-2", "unit.forrack", "unit.guldo-2",
        "unit.hive-nurse-4", "unit.ivel-2", "unit.jallum", "unit.jorrack-2", "unit.kilvo", "unit.ledger-copyist-3", "unit.ledger-copyist-4",
        "unit.livrin", "unit.lookout-3", "unit.lookout-4", "unit.marrel", "unit.needle-hemmer-2", "unit.needle-hemmer-3", "unit.nestel",
        "unit.nobody-dusk", "unit.nollum", "unit.perith", "unit.reed-fledgling-4", "unit.same-man", "unit.sorrack", "unit.speaker-squint",
        "unit.tam-bargain", "unit.tamsel", "unit.toll-porter-2",
    ];

    /// <summary>Two of a crowd whose numbers follow one another never look alike. The hero is of usual build, whoever he was before.</summary>
    public static Build Of(Unit unit)
    {
        if (unit.IsHero || (unit.Kind != UnitKind.Person && !unit.LooksHuman))
            return Usual;

        var number = 0u;
        foreach (var letter in unit.Id)
            number = (number * Prime) + letter;

        var (tall, broad) = Shapes[number % Shapes.Length];
        return new(tall, broad, Coated.Contains(unit.Portrait ?? ""));
    }

    /// <summary>The colour of the coat over a robe.</summary>
    public static Color CoatOver(Color robe) => Color.Lerp(robe, Palette.Ink, DarkerCoat);

    /// <summary>Where the body lies that is drawn for everybody, if it is to stand on the same spot.</summary>
    /// <param name="sheet">Where it would lie of somebody of usual build.</param>
    /// <param name="ground">How far down on the sheet the feet stand, as a share.</param>
    public Box Fit(Box sheet, float ground)
    {
        var size = sheet.Size * new Vector2(Broad, Tall);
        return new(sheet.X + ((sheet.Width - size.X) / 2), sheet.Y + (ground * (sheet.Height - size.Y)), size.X, size.Y);
    }
}
