/*
 * Paints two golden lights, at the figure's chest and feet, both driven by age alone, and removes
 * itself after 2.2 seconds.
 */
namespace Mistvale.Screens;

/// <summary>Somebody has outgrown himself: for two seconds he stands in a light of his own.</summary>
public sealed class LevelGlow : Node
{
    private const float Seconds = 2.2f;
    private const float FadesIn = .25f;

    private static readonly Color Gold = Palette.Hex(0xF2C25A);

    private readonly FigureView figure;
    private float age;

    public LevelGlow(FigureView figure) => this.figure = figure;

    protected override void OnFrame(float seconds)
    {
        age += seconds;
        if (age >= Seconds)
            Remove();
    }

    protected override void Draw(Painter painter)
    {
        // The smaller of two ramps: it climbs to 1 at .25 seconds, then falls to 0 at 2.2. At
        // 1.225 seconds it is .5.
        var strength = Math.Min(age / FadesIn, (Seconds - age) / (Seconds - FadesIn));
        var size = new Vector2(300, 420) * figure.Scale.Y * (1 + (.08f * MathF.Sin(age * 9)));
        Lamplight.Spread(painter, figure.Chest, size, Gold * (.7f * strength));
        Lamplight.Spread(painter, figure.Feet, new Vector2(420, 150) * figure.Scale.Y, Gold * (.6f * strength));
    }
}
