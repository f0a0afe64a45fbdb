/*
 * Paints its scene from back to front out of one repeated building. Draw stacks three gates into
 * the distance, sets the wall before them, puts six more on the wall and ends with the great one
 * in the middle. Gate scales all its parts from a width and a height and leaves the leaves of the
 * door to Door. The yard and its light come next, and then barriers, lamps, flags, chests and
 * trees, which stand on it.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A gatehouse with nothing behind it but more gatehouse.</summary>
internal static class CopperTollCourt
{
    private static readonly SKColor Verdigris = Palette.Of("#4C8273");
    private static readonly SKColor Copper = Palette.Of("#A8552E");

    public static void Draw(Brush brush)
    {
        Court.Sky(brush);
        // Farthest first: the second gate's wall reaches up to y = 160 - 82 = 78 and is wider, so
        // it hides the first wall from there down.
        Gate(brush, (640, 132), 150, 74);
        Gate(brush, (640, 160), 220, 82);
        Gate(brush, (640, 196), 320, 90);
        Court.Wall(brush, Stage.Left, 1500, Verdigris, "#D9C4A4");
        foreach (var x in new[] { -130f, 70, 270, 1010, 1210, 1410 })
            Gate(brush, (x, 266), 150, 86);
        Gate(brush, (640, 278), 480, 122);

        Court.Yard(brush, "#E3D0B0", "#B08A66");
        Court.Lights(brush);
        foreach (var side in new[] { -1, 1 })
        {
            Barrier(brush, (640 + side * 500, 352), side, 150);
            Barrier(brush, (640 + side * 690, 560), side, 260);
            brush.StoneLamp((640 + side * 400, 312), 58, .9f);
        }

        brush.Flag((64, 470), 280, Palette.Of("#B4532A"), "key");
        brush.Flag((1166, 470), 280, Palette.Of("#B4532A"), "key");
        brush.Standing("chest", (-110, 690), 120, Palette.Of("#A9683A"), 4);
        brush.Standing("chest", (-10, 706), 86, Palette.Of("#B9783F"), 3.4f);
        brush.Standing("chest", (1390, 700), 120, Palette.Of("#A9683A"), 4);
        brush.LeafyTree((-170, 420), 300, Palette.Of("#B9602F"), .06f);
        brush.LeafyTree((1460, 420), 300, Palette.Of("#B9602F"), -.06f);
    }

    /// <summary>Two towers, a roof from one to the other, and a door that opens for whoever has the right money.</summary>
    private static void Gate(Brush brush, Spot foot, float width, float height)
    {
        // The foot is the middle of the base, and the wall narrows to .94 of its width at the top.
        var half = width / 2;
        var wall = Shape.Sharp(foot + (-half, 0), foot + (-half * .94f, -height), foot + (half * .94f, -height), foot + (half, 0));
        brush.Fill(wall, Palette.Of("#DCC6A4"));
        brush.Wash(wall, Palette.Of("#86684A").Thin(.55f), 1, .6f, 0, .02f);
        // Six lines make seven courses. The top and the bottom need none, since the outline is
        // drawn there.
        for (var row = 1; row < 7; row++)
        {
            var y = -height * row / 7;
            brush.Line([foot + (-half, y), foot + (0, y + brush.Sway(1)), foot + (half, y)], 1.1f, Palette.Ink.Thin(.32f), Pressure.Even, .7f);
        }

        foreach (var side in new[] { -1, 1 })
        {
            // The window keeps clear of the door: it covers .31 to .39 of the width from the
            // middle, while the door ends at .22.
            var window = foot + (side * half * .7f, -height * .62f);
            var pane = Shape.Sharp(window + (-width * .04f, 0), window + (-width * .04f, -height * .18f), window + (width * .04f, -height * .18f), window + (width * .04f, 0));
            brush.Fill(pane, Palette.Of("#4A382B"));
            brush.Shine(pane, Palette.Of("#FFC766").Thin(.7f), width * .03f);
            brush.Shine(pane, Palette.Of("#FFCE7E"));
        }

        Door(brush, foot, width * .44f, height * .72f);
        brush.Edge(wall, 2, Palette.Ink);
        // The roof comes last and sits on the wall's top edge, over the outline.
        brush.Roof(foot + (0, -height), width * .92f, height * .48f, Verdigris);
    }

    private static void Door(Brush brush, Spot foot, float width, float height)
    {
        var arch = Shape.Sharp(foot + (-width / 2, 0), foot + (-width / 2, -height * .74f), foot + (-width * .3f, -height), foot + (width * .3f, -height), foot + (width / 2, -height * .74f), foot + (width / 2, 0));
        brush.Fill(arch, Copper);
        // The outer boards stand at .42 of the width and run the full height, but the arch narrows
        // to .3 at the top, so they are drawn inside its shape.
        using (brush.Inside(arch))
        {
            brush.Wash(arch, Palette.Of("#4A2A1A").Thin(.5f), 1, .6f, 0, .02f);
            for (var i = -3; i <= 3; i++)
                brush.Line([foot + (i * width * .14f, 0), foot + (i * width * .14f, -height / 2), foot + (i * width * .14f, -height)], i == 0 ? 2.6f : 1.2f, Palette.Ink.Thin(.7f), Pressure.Even);
            for (var row = 1; row < 5; row++)
            {
                // The half puts the studs between the board lines: at .07, .21 and .35 of the
                // width to either side. Their radius never falls below 1, which takes effect for
                // doors narrower than about 59.
                for (var stud = -3; stud < 3; stud++)
                    brush.Dot(foot + ((stud + .5f) * width * .14f, -height * row * .19f), MathF.Max(1, width * .017f), Palette.Of("#7FBFA8"));
            }
        }

        brush.Edge(arch, 2.4f, Palette.Ink);
        brush.Dot(foot + (0, -height * .44f), width * .07f, Palette.Ink);
        // A smaller disc over the dark one leaves a dark rim: on a door 211 wide the radii are
        // 14.8 and 11.4.
        brush.Dot(foot + (0, -height * .44f), width * .054f, Palette.Of("#7FBFA8"));
        brush.Dot(foot + (0, -height * .45f), width * .02f, Palette.Ink);
    }

    /// <summary>Down until paid.</summary>
    private static void Barrier(Brush brush, Spot foot, int side, float length)
    {
        brush.Band([foot, foot + (0, -length * .14f), foot + (0, -length * .3f)], length * .07f, Copper, 2);
        for (var piece = 0; piece < 8; piece++)
        {
            // The arm runs away from the middle of the picture, as side is -1 or 1. A piece ends
            // at the height where the next begins, .24 + .012 = .252, so the eight join into one
            // arm; at a length of 150 it climbs from 36 to 50.4.
            var from = foot + (side * length * piece / 8, -length * (.24f + piece * .012f));
            var to = foot + (side * length * (piece + 1) / 8, -length * (.252f + piece * .012f));
            brush.Band([from, from.Towards(to, .5f), to], length * .045f, Palette.Of(piece % 2 == 0 ? "#F4EAD2" : "#B4532A"), 1.6f);
        }
    }
}
