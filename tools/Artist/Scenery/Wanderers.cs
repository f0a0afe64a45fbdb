/*
 * Paints one far-off figure in a hat, holding a lamp, through a single extension method on the
 * brush. Its parts are placed in shares of its height, measured from the foot, and the local At
 * turns those shares into sheet positions. Later strokes cover earlier ones, so shadow and boots
 * come first, then cloak, arm and hat, and the lamp last.
 */
namespace Mistvale.Artist;

/// <summary>People so far away that only their outline tells who they are.</summary>
internal static class Wanderers
{
    /// <summary>Someone in a wide hat who looks over the valley, a lit lamp in his hand.</summary>
    public static void Wanderer(this Brush brush, Spot foot, float height)
    {
        var cloth = Palette.Of("#39434C");
        var cloak = Shape.Soft(
            At(-.16f, 0), At(-.19f, .3f), At(-.13f, .6f), At(-.05f, .76f), At(.06f, .76f), At(.13f, .58f), At(.16f, .3f), At(.2f, .02f),
            At(.02f, .05f));
        brush.Wash(Shape.Oval(At(.1f, 0), height * .7f, height * .09f), Palette.Ink.Thin(.45f), 4, .2f, 0);
        brush.Fill(Shape.Sharp(At(-.09f, .08f), At(-.1f, -.01f), At(-.03f, -.01f), At(-.02f, .08f)), Palette.Ink);
        brush.Fill(Shape.Sharp(At(.05f, .08f), At(.05f, -.01f), At(.12f, -.01f), At(.11f, .08f)), Palette.Ink);
        brush.Fill(cloak, cloth);
        // The warm strip reaches -.2 while the cloak ends at -.19, so it is painted within this
        // scope; the outline follows once the scope has closed.
        using (brush.Inside(cloak))
        {
            brush.Wash(Shape.Soft(At(-.2f, 0), At(-.2f, .7f), At(-.1f, .7f), At(-.08f, .3f), At(-.1f, 0)), Palette.Of("#F0B765").Thin(.75f), 3, .3f, 0);
            foreach (var (top, low) in new[] { (-.02f, -.06f), (.04f, .04f), (.08f, .13f) })
                brush.Line([At(top, .7f), At((top + low) / 2, .4f), At(low, .04f)], height * .022f, Palette.Ink.Thin(.8f), Pressure.Nail);
        }

        brush.Edge(cloak, height * .014f, Palette.Ink);
        brush.Line([At(-.1f, .6f), At(-.2f, .47f), At(-.3f, .45f)], height * .07f, cloth.Darker(.2f), Pressure.Even);
        var hat = Shape.Soft(At(-.25f, .78f), At(-.1f, .87f), At(0, .99f), At(.1f, .87f), At(.25f, .78f), At(0, .75f));
        brush.Fill(hat, Palette.Of("#B08A4E"));
        brush.Edge(hat, height * .016f, Palette.Ink);
        foreach (var rib in new[] { -.14f, -.06f, .04f, .13f })
            brush.Line([At(0, .97f), At(rib * .5f, .88f), At(rib, .78f)], height * .01f, Palette.Ink.Thin(.6f), Pressure.Tail);

        var lamp = At(-.32f, .33f);
        brush.Line([At(-.3f, .46f), At(-.31f, .42f), At(-.32f, .4f)], height * .014f, Palette.Ink, Pressure.Even);
        brush.Lamplight(lamp, height * 1.5f, Palette.Of("#FFB85C").Thin(.75f));
        // The oval takes full sizes: .16 high around .33 spans .25 to .41, where the two dark caps
        // below sit. They have to move with the lamp.
        var glass = Shape.Oval(lamp, height * .12f, height * .16f);
        brush.Shine(glass, Palette.Of("#FFC766"), height * .05f);
        brush.Shine(glass, Palette.Of("#FFEBB5"));
        brush.Line([At(-.37f, .41f), At(-.32f, .425f), At(-.27f, .41f)], height * .025f, Palette.Ink, Pressure.Even);
        brush.Line([At(-.36f, .25f), At(-.32f, .24f), At(-.28f, .25f)], height * .025f, Palette.Ink, Pressure.Even);

        // Up is positive here but sheet y grows downwards, hence the minus. With height 100,
        // At(-.32f, .33f) lies 32 left of the foot and 33 above it.
        Spot At(float across, float up) => foot + (across * height, -up * height);
    }
}
