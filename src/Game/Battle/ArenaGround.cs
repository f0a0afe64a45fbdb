using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// The painted ground in the light of the hour. Its middle 1280 × 720 units lie under the field; a larger window makes both
/// larger, as long as all rings stay in sight. Where the picture ends, land and floor go on as their own mirror, and the sky in the
/// colour of its upper edge. A fight keeps the light that it began in, and only half of it, so that everybody can be seen.
/// </summary>
public sealed class ArenaGround : Node
{
    private const float FieldHeight = 720;
    private const float InFight = .5f;
    private const float OnFigures = .7f;

    /// <summary>From the outer edge of the first ring to that of the last.</summary>
    private const float RingsWidth = 1140;

    /// <summary>Every land is painted this large. Its middle holds the field, the rest is for wide windows.</summary>
    public static readonly Vector2 LandSize = new(1720, FieldHeight);

    /// <summary>Near the upper edge of every land, as a share of its height: a line without stars, which goes on upwards.</summary>
    private const float OpenSky = 8 / FieldHeight;

    /// <summary>From here down, as a share of its height, every land is nothing but floor.</summary>
    private const float Floor = .62f;

    private static readonly Vector2 SignSize = new(260, 116);
    private static readonly Vector2 LampOnTheBox = new(640, 400);

    private static readonly Dictionary<Terrain, string> Signs =
        Enum.GetValues<Terrain>().ToDictionary(terrain => terrain, terrain => "terrain/" + terrain.ToString().ToLowerInvariant());

    private readonly BattleScene scene;
    private readonly string picture;
    private readonly Node mist = new() { Fill = Fill.Both };
    private Daylight light;
    private float strength = -1;

    public ArenaGround(BattleScene scene)
    {
        this.scene = scene;
        picture = PictureOf(scene.Battle.Field.Land);
        Fill = Fill.Both;
        Add(mist);
        if (scene.Hub.Game.Settings.MotionOn)
            mist.Add(new MistLayer("title/mist-far", 5) { Margin = new(0, 0, 0, 360) }, new MistLayer("title/mist-near", -7));
    }

    /// <summary>The land can be seen, and nobody stands on nothing.</summary>
    public bool IsThere => Stage.Services.Pictures.IsSettled(picture);

    /// <summary>The light on those who stand here; in a fight they keep their own colours.</summary>
    public Light OnPeople => light.InPlaces.Weakened((strength - InFight) / (1 - InFight) * OnFigures);

    /// <summary>Where every lamp is out, people are hardly more than their voices.</summary>
    public float Visibility => 1 - (.8f * light.Blackout);

    public static string PictureOf(string land) => "lands/" + land;

    /// <summary>How much larger the ground and everybody on it are drawn.</summary>
    public static float ScaleIn(Vector2 canvas) => Math.Max(1, Math.Min(canvas.Y / FieldHeight, canvas.X / RingsWidth));

    /// <summary>A land, or a part of it, with whatever burns there.</summary>
    /// <param name="painter">Draws it.</param>
    /// <param name="picture">That of <see cref="PictureOf"/>.</param>
    /// <param name="to">Where to.</param>
    /// <param name="part">Upper left and lower right corner of what to show, as shares of it.</param>
    /// <param name="lamps">How brightly its lamps burn.</param>
    public static void Draw(Painter painter, string picture, Box to, Vector4 part, float lamps)
    {
        painter.Picture(picture, to, part);
        if (lamps > .01f)
            painter.Shine(picture + MapPictures.Lamps, to, part, Color.White * lamps);
    }

    protected override void OnFrame(float seconds)
    {
        if (scene.IsPeaceful || strength < 0)
            light = scene.Hub.Daylight.Now;

        var wanted = scene.IsPeaceful ? 1 : InFight;
        strength = strength < 0 ? wanted : strength + ((wanted - strength) * Math.Min(1, seconds * 2));
        Lighting = light.InPlaces.Weakened(strength);
        mist.Lighting = Lighting.Value.Weakened(.8f);
        mist.Opacity = .6f * light.Mist * strength * (1 - light.Blackout);
    }

    protected override void Draw(Painter painter)
    {
        var size = LandSize * ScaleIn(Bounds.Size);
        var middle = new Box((Bounds.Size - size) / 2, size);
        DrawRow(painter, middle, 0, 1);
        if (middle.Y > 0)
        {
            DrawRow(painter, middle with { Y = 0, Height = middle.Y + (size.Y * OpenSky) }, OpenSky, OpenSky);
            var strip = middle with { Y = middle.Bottom, Height = size.Y * (1 - Floor) };
            for (var (near, far) = (1f, Floor); strip.Y < Bounds.Height; strip = strip with { Y = strip.Bottom }, (near, far) = (far, near))
                DrawRow(painter, strip, near, far);
        }

        DrawSigns(painter);
        DrawHeroLamp(painter);
    }

    /// <summary>Stones, grass or a puddle tell what each area is made of.</summary>
    private void DrawSigns(Painter painter)
    {
        var scale = ScaleIn(Bounds.Size);
        foreach (var (i, area) in scene.Battle.Areas.Index())
        {
            if (area.Terrain == Terrain.OpenGround)
                continue;

            var size = SignSize * (area.Scale * scale);
            var part = i % 2 == 0 ? new Vector4(0, 0, 1, 1) : new Vector4(1, 0, 0, 1);
            painter.Picture(Signs[area.Terrain], new(InWindow(area.Centre) - (size / 2), size), part);
        }
    }

    private Vector2 InWindow(Vector2 onField) => FromStage(scene.Field.ToStage(onField));

    private void DrawRow(Painter painter, Box middle, float top, float bottom)
    {
        DrawLand(painter, middle, new(0, top, 1, bottom));
        if (middle.X <= 0)
            return;

        DrawLand(painter, middle with { X = middle.X - middle.Width }, new(1, top, 0, bottom));
        DrawLand(painter, middle with { X = middle.Right }, new(1, top, 0, bottom));
    }

    private void DrawLand(Painter painter, Box to, Vector4 part)
    {
        // Where the sky goes on upside down there is no second moon.
        var isUpright = part.Y <= part.W;
        Draw(painter, picture, to, part, isUpright ? light.Lamps * (1 - light.Blackout) * strength : 0);
    }

    /// <summary>The hero carries his old lamp; on the first night it stands on a box in the middle of the yard.</summary>
    private void DrawHeroLamp(Painter painter)
    {
        if (light.Lamps < .01f)
            return;

        var scale = ScaleIn(Bounds.Size);
        var bright = light.Lamps * strength;
        if (scene.Field.Of(scene.Battle.HeroUnit) is { } hero)
            Lay(hero.Feet, 1 - light.Blackout);

        if (light.Blackout > .01f)
        {
            var flame = InWindow(LampOnTheBox - new Vector2(0, 30));
            Lay(LampOnTheBox, light.Blackout);
            Lamplight.Spread(painter, flame, new Vector2(64, 70) * scale, Palette.Hex(0xFFD890) * light.Blackout);
            Lamplight.Spread(painter, flame, new Vector2(34, 40) * scale, Color.White * light.Blackout);
        }

        void Lay(Vector2 feet, float share)
        {
            if (share < .01f)
                return;

            Lamplight.Spread(painter, InWindow(feet), new Vector2(620, 300) * scale, Palette.Hex(0xD08A40) * (.55f * bright * share));
            Lamplight.Spread(painter, InWindow(feet - new Vector2(0, 60)), new Vector2(360, 340) * scale, Palette.Hex(0xD08A40) * (.4f * bright * share));
        }
    }
}
