namespace Mistvale.Artist;

/// <summary>Bodies for every style, to be worn by everybody; heads are their own, see <see cref="Cast"/>.</summary>
internal static class Fighters
{
    public static IEnumerable<Work> Works =>
        from stance in Stance.All
        from isWoman in new[] { false, true }
        from isCloth in new[] { true, false }
        select Body(stance, isWoman, isCloth);

    private static Picture Body(Stance stance, bool isWoman, bool isCloth) =>
        new($"figures/{stance.Name}-{(isWoman ? "woman" : "man")}-{(isCloth ? "cloth" : "ink")}.png", Figure.Width, Figure.Height, brush => Figure.Draw(brush, stance, isWoman, isCloth))
        {
            Scale = .5f,
            Finer = 2,
            Indexed = true,
            SeedName = stance.Style,
        };
}
