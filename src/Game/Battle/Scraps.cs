namespace Mistvale.Screens;

/// <summary>A handful of something small that flies off and falls: sparks, petals, dust.</summary>
public sealed class Scraps : Node
{
    private const float GoldenAngle = 2.4f;

    private readonly string picture;
    private readonly Color colour;
    private readonly int count;
    private readonly float size;
    private readonly float reach;
    private readonly float weight;
    private readonly float seconds;
    private float age;

    private Scraps(Vector2 from, string picture, Color colour, int count, float size, float reach, float weight, float seconds)
    {
        Position = from;
        this.picture = "effects/" + picture;
        this.colour = colour;
        this.count = count;
        this.size = size;
        this.reach = reach;
        this.weight = weight;
        this.seconds = seconds;
    }

    /// <summary>A blow that found the very spot.</summary>
    public static Scraps Sparks(Vector2 from) => new(from, "spark", Palette.Hex(0xF2D27A), 9, 26, 95, 40, .5f);

    /// <summary>Something that does one good.</summary>
    public static Scraps Petals(Vector2 from) => new(from, "petal", Palette.Jade, 8, 16, 55, -60, .9f);

    /// <summary>Feet that land.</summary>
    public static Scraps Dust(Vector2 from) => new(from, "puff", Palette.Sheet, 6, 46, 44, -8, .5f);

    protected override void OnFrame(float passed)
    {
        age += passed;
        if (age >= seconds)
            Remove();
    }

    protected override void Draw(Painter painter)
    {
        var share = age / seconds;
        var way = reach * (1 - ((1 - share) * (1 - share)));
        for (var i = 0; i < count; i++)
        {
            // No two fly alike, and yet nothing has to be drawn by lot.
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            var own = .55f + (.45f * MathF.Abs(MathF.Sin(i * 1.7f)));
            var wide = size * own * (1 - (.4f * share));
            var at = new Vector2(cos * way * own, (sin * way * own * .6f) + (weight * share * share));
            painter.Picture(picture, new(at - new Vector2(wide / 2), new Vector2(wide)), colour * (1 - share));
        }
    }
}
