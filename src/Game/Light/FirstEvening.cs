/*
 * Covers the scene with dusk, drifting mist and one lit inn, all as strong as the daylight's fog,
 * so everything fades together as the fog does. Nothing is stored between frames: each drawing
 * works out its places from the hero's position and the stage time.
 */
namespace Mistvale.Screens;

/// <summary>The evening on which a line begins: mist lies on the whole valley, and one window is lit.</summary>
public sealed class FirstEvening : Node
{
    private const float Thickness = .97f;
    private const int Banks = 60;
    private const string Inn = "map/place.halfway-inn";

    private static readonly Color Dusk = Palette.Hex(0x3B455A);
    private static readonly Color Pale = Palette.Hex(0x8E9AB0);
    private static readonly Color Shade = Palette.Hex(0x6E7690);
    private static readonly Vector2 FromHero = new(170, -40);
    private static readonly Vector2 Window = new(-16, 24);

    private readonly MainHub hub;
    private readonly Node hero;

    public FirstEvening(MainHub hub, Node hero)
    {
        this.hub = hub;
        this.hero = hero;
        Fill = Fill.Both;
        Lighting = Light.Plain;
    }

    protected override void Draw(Painter painter)
    {
        var fog = hub.Daylight.Now.Fog;
        // Fog fades by ever smaller steps, so a small threshold ends the drawing.
        if (fog < .01f)
            return;

        painter.Rectangle(Bounds, Dusk * (Thickness * fog));
        var middle = hero.Position + (hero.Size / 2);
        // With motion off, time stands at 0 and the banks keep still.
        var time = hub.Game.Settings.MotionOn ? (float)Stage.Time : 0;
        for (var i = 0; i < Banks; i++)
        {
            var size = new Vector2(620, 190) * (.7f + (i % 5 * .15f));
            // The remainders scatter the banks the same way in each frame: bank 5 lies at 285 -
            // 850 = -565 across and 55 - 500 = -445 down, before its sway of up to 30.
            var at = middle + new Vector2((i * 397 % 1700) - 850 + (30 * MathF.Sin((time * .2f) + i)), (i * 211 % 1000) - 500);
            painter.Picture("light/mist", new(at - (size / 2), size), Pale * (.3f * fog));
        }

        DrawInn(painter, middle + FromHero, fog);
    }

    private void DrawInn(Painter painter, Vector2 middle, float strength)
    {
        var size = Stage.Services.Pictures.SizeOf(Inn);
        var house = new Box(middle.X - (size.X / 2), middle.Y - (size.Y / 2), size.X, size.Y);
        painter.Picture(Inn, house, Shade * strength);
        // The lamps share the house's box, so that they fall on its windows.
        painter.Shine(Inn + MapPictures.Lamps, house, Color.White * strength);
        Lamplight.Draw(painter, middle + Window, 2.4f, strength);
    }
}
