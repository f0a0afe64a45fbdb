using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>
/// The painted ground in the light of the hour. Its middle 1280 × 720 units lie under the field; a high window makes both
/// larger, and in a very wide one the land goes on as its own mirror. A fight keeps the light that it began in, and only half
/// of it, so that everybody can be seen.
/// </summary>
public sealed class ArenaGround : Node
{
    private const float FieldHeight = 720;
    private const float InFight = .5f;
    private const float OnFigures = .7f;

    private readonly BattleScene scene;
    private readonly string picture;
    private HourLight light;
    private float strength = -1;

    public ArenaGround(BattleScene scene)
    {
        this.scene = scene;
        picture = PictureOf(scene.Battle.Arena);
        Fill = Fill.Both;
    }

    /// <summary>The land can be seen, and nobody stands on nothing.</summary>
    public bool IsThere => Stage.Services.Pictures.IsSettled(picture);

    /// <summary>The light on those who stand here; in a fight they keep their own colours.</summary>
    public Light OnPeople => light.InPlaces.Weakened((strength - InFight) / (1 - InFight) * OnFigures);

    public static string PictureOf(string arena) => "arenas/" + arena;

    /// <summary>How much larger the ground and everybody on it are drawn.</summary>
    public static float ScaleIn(Vector2 canvas) => Math.Max(1, canvas.Y / FieldHeight);

    protected override void OnFrame(float seconds)
    {
        if (scene.IsPeaceful || strength < 0)
            light = scene.Hub.Daylight.Now;

        var wanted = scene.IsPeaceful ? 1 : InFight;
        strength = strength < 0 ? wanted : strength + ((wanted - strength) * Math.Min(1, seconds * 2));
        Lighting = light.InPlaces.Weakened(strength);
    }

    protected override void Draw(Painter painter)
    {
        var size = Stage.Services.Pictures.SizeOf(picture) * ScaleIn(Bounds.Size);
        if (size.X <= 0)
            return;

        var middle = new Box((Bounds.Size - size) / 2, size);
        DrawLand(painter, middle, new(0, 0, 1, 1));
        if (middle.X > 0)
        {
            DrawLand(painter, middle with { X = middle.X - size.X }, new(1, 0, 0, 1));
            DrawLand(painter, middle with { X = middle.Right }, new(1, 0, 0, 1));
        }

        DrawHeroLamp(painter);
    }

    private void DrawLand(Painter painter, Box to, Vector4 part)
    {
        painter.Picture(picture, to, part);
        var lamps = light.Lamps * (1 - light.Blackout) * strength;
        if (lamps > .01f)
            painter.Shine(picture + MapPictures.Lamps, to, part, Color.White * lamps);
    }

    /// <summary>An old lamp with a dent in it. It stays on.</summary>
    private void DrawHeroLamp(Painter painter)
    {
        if (light.Lamps < .01f || scene.Field.Of(scene.Battle.HeroUnit) is not { } hero)
            return;

        var scale = ScaleIn(Bounds.Size);
        var feet = FromStage(scene.Field.ToStage(hero.Feet));
        var bright = light.Lamps * strength;
        Lamplight.Spread(painter, feet, new Vector2(620, 300) * scale, Palette.Hex(0xD08A40) * (.55f * bright));
        Lamplight.Spread(painter, feet - (new Vector2(0, 60) * scale), new Vector2(360, 340) * scale, Palette.Hex(0xD08A40) * (.4f * bright));
    }
}
