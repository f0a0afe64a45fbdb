using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>What tells somebody apart from afar: how tall and broad he is beside the body that all share, and whether he wears a coat over his robe. It never changes.</summary>
/// <param name="Tall">Times as tall as usual.</param>
/// <param name="Broad">Times as broad.</param>
/// <param name="Coat">How much lighter than the robe his coat is, or darker, if below zero; 0 for none.</param>
public readonly record struct Build(float Tall, float Broad, float Coat)
{
    private const int Prime = 31;

    private static readonly Build Usual = new(1, 1, 0);

    /// <summary>Nobody is much taller than usual: he would stand before the name of whoever is behind him.</summary>
    private static readonly (float Tall, float Broad)[] Shapes = [(.97f, 1), (1.01f, .87f), (.9f, 1.15f), (.87f, .92f), (1, 1.13f)];

    private static readonly float[] Coats = [0, -.5f, 0, .7f];

    /// <summary>Two of a crowd whose numbers follow one another never look alike. The hero is of usual build, whoever he was before.</summary>
    public static Build Of(Unit unit)
    {
        if (unit.IsHero || (unit.Kind != UnitKind.Person && !unit.LooksHuman))
            return Usual;

        var number = 0u;
        foreach (var letter in unit.Id)
            number = (number * Prime) + letter;

        var (tall, broad) = Shapes[number % Shapes.Length];
        return new(tall, broad, Coats[number % Coats.Length]);
    }

    /// <summary>The colour of the coat over a robe.</summary>
    public Color Over(Color robe) => Color.Lerp(robe, Coat < 0 ? Palette.Ink : Palette.MapPaper, Math.Abs(Coat));

    /// <summary>Where the body lies that is drawn for everybody, if it is to stand on the same spot.</summary>
    /// <param name="sheet">Where it would lie of somebody of usual build.</param>
    /// <param name="ground">How far down on the sheet the feet stand, as a share.</param>
    public Box Fit(Box sheet, float ground)
    {
        var size = sheet.Size * new Vector2(Broad, Tall);
        return new(sheet.X + ((sheet.Width - size.X) / 2), sheet.Y + (ground * (sheet.Height - size.Y)), size.X, size.Y);
    }
}
