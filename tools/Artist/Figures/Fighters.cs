namespace Mistvale.Artist;

/// <summary>Bodies for every style, to be worn by everybody; heads are their own, see <see cref="Cast"/>.</summary>
internal static class Fighters
{
    public static IEnumerable<Work> Works =>
        (from stance in Stance.All
         from isWoman in new[] { false, true }
         from sheet in Enum.GetValues<FigureSheet>()
         select Body(stance, isWoman, sheet)).Append(CoveredHead);

    /// <summary>Whoever must not be known wears this in place of a face.</summary>
    private static Picture CoveredHead => new("figures/heads/covered.png", FigureHead.Width, FigureHead.Height, FigureHead.DrawCovered)
    {
        Scale = .5f,
        Finer = 2,
        Indexed = true,
    };

    private static Picture Body(Stance stance, bool isWoman, FigureSheet sheet) =>
        new($"figures/{stance.Name}-{(isWoman ? "woman" : "man")}-{sheet.ToString().ToLowerInvariant()}.png", Figure.Width, Figure.Height, brush => Figure.Draw(brush, stance, isWoman, sheet))
        {
            Scale = .5f,
            Finer = 2,
            Indexed = true,
            SeedName = stance.Style,
        };
}
