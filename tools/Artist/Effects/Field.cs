namespace Mistvale.Artist;

/// <summary>What lies on the ground under a fighter, white and to be tinted.</summary>
internal static class Field
{
    public static IEnumerable<Work> Works =>
    [
        new Picture("field/ring.png", 132, 48, brush => brush.Dry(Strikes.Arc((66, 24), 58, 2.5f, 8.55f, .33f), 6.5f, Palette.White, 0, .62f, bristle: 1.1f)),
        new Picture("field/shadow.png", 132, 48, brush => brush.Wash(Shape.Oval((66, 24), 92, 22), Palette.Ink.Thin(.4f), 6, .3f, 0)),
    ];
}
