/*
 * Draws craftsmen's goods and leftovers, from a cart and a wreck to lamp glass, rope and ice, each
 * as its own extension method on the brush. Positions grow from one given point and one size, so a
 * piece can be placed and scaled freely; Cart, Wreck and Pavilion do this through a local At,
 * which takes up as positive. Within a method the order of calls is the order of layers, from the
 * back to the front. Only Cart relies on a helper, Wheel, and shares the wood colour with it.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What wheelwrights, shipwrights, tent makers and glass blowers leave standing about.</summary>
internal static class Wrights
{
    /// <summary>
    /// Cart and Wheel both read this, so bed, pole and wheels change colour together. Wreck mixes a
    /// wood of its own.
    /// </summary>
    private static readonly SKColor Wood = Palette.Of("#A9784A");

    /// <summary>A cart with a bent cover. It has seen better roads.</summary>
    public static void Cart(this Brush brush, Spot foot, float width, SKColor cloth)
    {
        brush.Wash(Shape.Oval(foot, width * 1.05f, width * .12f), Palette.Ink.Thin(.35f), 4, .3f, 0);
        var cover = Shape.Soft(At(-.42f, .36f), At(-.45f, .6f), At(-.3f, .86f), At(0, .94f), At(.3f, .86f), At(.45f, .6f), At(.42f, .36f));
        brush.Fill(cover, cloth);
        using (brush.Inside(cover))
        {
            brush.Wash(Shape.Oval(At(.36f, .6f), width * .4f, width * .7f), Palette.Ink.Thin(.4f), width * .05f, .3f, 0);
            // A hoop spreads at the bottom and closes at the top: .22 becomes .242 at the bed and
            // about .189 under the crown of the cover. The bed, painted later, hides the lower
            // ends.
            foreach (var hoop in new[] { -.22f, 0, .22f })
                brush.Line([At(hoop * 1.1f, .36f), At(hoop, .66f), At(hoop * .86f, .93f)], MathF.Max(1, width * .012f), Palette.Ink.Thin(.5f), Pressure.Even, .3f);
        }

        brush.Edge(cover, MathF.Max(1.4f, width * .015f), Palette.Ink);
        var bed = Shape.Sharp(At(-.5f, .4f), At(-.46f, .22f), At(.46f, .22f), At(.5f, .4f));
        brush.Fill(bed, Wood);
        brush.Line([At(-.48f, .31f), At(0, .31f), At(.48f, .31f)], MathF.Max(1, width * .01f), Palette.Ink.Thin(.6f), Pressure.Even, .4f);
        brush.Edge(bed, MathF.Max(1.4f, width * .015f), Palette.Ink);
        // The pole reaches .78 to the right while the bed ends at .5, so the cart needs more room
        // than its width suggests.
        brush.Band([At(.48f, .27f), At(.62f, .2f), At(.78f, .03f)], width * .03f, Wood, 1.2f);
        // Hub height and radius are both .16 of the width, which puts the wheels on the foot line.
        // Change one and the other must follow.
        foreach (var axle in new[] { -.28f, .28f })
            Wheel(brush, At(axle, .16f), width * .16f);

        Spot At(float across, float up) => foot + (across * width, -up * width);
    }

    /// <summary>Half a ship, and the water has the other half.</summary>
    public static void Wreck(this Brush brush, Spot foot, float width, float haze, SKColor air)
    {
        // Wood, ink and sail are mixed with the air by the same haze before use, so the wreck
        // fades as one piece.
        var wood = Palette.Of("#8C6A4A").Mix(air, haze);
        var ink = Palette.Ink.Mix(air, haze);
        brush.Band([At(.02f, .2f), At(.08f, .6f), At(.17f, .98f)], width * .026f, wood.Darker(.2f), 1.2f);
        brush.Line([At(-.06f, .74f), At(.11f, .72f), At(.3f, .82f)], width * .018f, ink, Pressure.Even, .3f);
        var sail = Shape.Soft(At(-.04f, .73f), At(.27f, .8f), At(.22f, .6f), At(.25f, .44f), At(.12f, .5f), At(.05f, .38f), At(-.02f, .52f));
        brush.Fill(sail, Palette.Of("#DDD3B8").Mix(air, haze));
        brush.Edge(sail, MathF.Max(1, width * .01f), ink);
        // The points from (.5, .26) back to (-.34, .3) form the broken upper edge. Mast and sail
        // are already painted, so the hull covers the foot of the mast.
        var hull = Shape.Soft(At(-.52f, .46f), At(-.44f, .16f), At(-.28f, -.02f), At(.34f, -.04f), At(.46f, .12f), At(.5f, .26f), At(.34f, .17f), At(.2f, .24f), At(.06f, .15f), At(-.12f, .26f), At(-.34f, .3f));
        brush.Fill(hull, wood);
        using (brush.Inside(hull))
        {
            // The three points of a plank sink at different rates, .09, .16 - .07 and .08 per
            // step, so the seams are not parallel. Those that leave the hull are held back by the
            // scope.
            for (var plank = 0; plank < 5; plank++)
                brush.Line([At(-.5f, .4f - plank * .09f), At(-.1f, .16f - plank * .07f), At(.5f, .2f - plank * .08f)], MathF.Max(1, width * .01f), ink.Thin(.6f), Pressure.Even, .5f);
            brush.Wash(Shape.Oval(At(.2f, -.02f), width, width * .18f), ink.Thin(.5f), width * .04f, .4f, 0);
        }

        brush.Edge(hull, MathF.Max(1.3f, width * .014f), ink);
        // These come after the hull's outline because they rise out of it, from .16 up to .38, and
        // have to lie over the broken edge.
        foreach (var rib in new[] { -.22f, .02f, .27f })
            brush.Band([At(rib, .16f), At(rib + .03f, .28f), At(rib + .1f, .38f)], width * .022f, wood.Lighter(.15f), 1.1f);

        Spot At(float across, float up) => foot + (across * width, -up * width);
    }

    /// <summary>A round tent with a striped roof and a pennant.</summary>
    public static void Pavilion(this Brush brush, Spot foot, float size, SKColor cloth)
    {
        // An odd count makes both outer stripes the tent's own cloth, with stripe 3, a pale one,
        // in the middle behind the door.
        const int Stripes = 7;
        for (var i = 0; i < Stripes; i++)
        {
            // The cast avoids whole-number division. Stripes run from -.5 to .5, the first from
            // -.5 to about -.357. Scaled by .8 the walls end at .4, the very corner the outline
            // below uses.
            var (from, to) = (i / (float)Stripes - .5f, (i + 1) / (float)Stripes - .5f);
            var colour = i % 2 == 0 ? cloth : Palette.Of("#F1E7D0");
            brush.Fill(Shape.Sharp(At(from * .8f, 0), At(from * .78f, .44f), At(to * .78f, .44f), At(to * .8f, 0)), colour.Darker(.1f));
            // Each roof stripe narrows from 1.02 at the eaves to .06 near the peak. Its scallop
            // dips to .35, below the wall's top at .44, so it hides the join.
            brush.Fill(Shape.Soft(At(from * .06f, .94f), At(from * .5f, .62f), At(from * 1.02f, .42f), At((from + to) * .51f, .35f), At(to * 1.02f, .42f), At(to * .5f, .62f), At(to * .06f, .94f)), colour);
        }

        var door = Shape.Soft(At(-.09f, 0), At(-.05f, .26f), At(0, .36f), At(.05f, .26f), At(.09f, 0));
        brush.Fill(door, Palette.Of("#4A382B"));
        brush.Shine(door, Palette.Of("#FFB85A"), size * .03f);
        brush.Edge(Shape.Sharp(At(-.4f, 0), At(-.39f, .42f), At(.39f, .42f), At(.4f, 0)), MathF.Max(1.2f, size * .014f), Palette.Ink);
        brush.Line([At(-.52f, .42f), At(-.26f, .62f), At(0, .95f)], size * .022f, Palette.Ink, Pressure.Even, .2f);
        brush.Line([At(.52f, .42f), At(.26f, .62f), At(0, .95f)], size * .022f, Palette.Ink, Pressure.Even, .2f);
        brush.Line([At(0, .93f), At(0, 1.05f), At(0, 1.18f)], size * .018f, Palette.Ink, Pressure.Even);
        // Fill and outline build the same three points separately; change both together.
        brush.Fill(Shape.Sharp(At(0, 1.18f), At(.2f, 1.12f), At(0, 1.05f)), cloth);
        brush.Edge(Shape.Sharp(At(0, 1.18f), At(.2f, 1.12f), At(0, 1.05f)), 1.2f, Palette.Ink);

        Spot At(float across, float up) => foot + (across * size, -up * size);
    }

    /// <summary>Lamp glass, not yet sold and already lit.</summary>
    public static void GlassBall(this Brush brush, Spot middle, float size, SKColor glass)
    {
        // The point given is the centre, not the foot, and size is the full diameter. That is why
        // the brass cap at the end sits .5 to .54 above the middle, at the top of the ball.
        var ball = Shape.Oval(middle, size, size);
        brush.Lamplight(middle, size * 2.4f, Palette.Of("#FFC066").Thin(.6f));
        brush.Fill(ball, glass.Thin(.85f));
        brush.Wash(Shape.Oval(middle + (size * .14f, size * .16f), size * .6f, size * .5f), glass.Darker(.35f).Thin(.5f), size * .08f, .2f, 0);
        brush.Dot(middle + (-size * .18f, -size * .2f), size * .1f, size * .07f, Palette.White.Thin(.9f));
        brush.Shine(Shape.Oval(middle, size * .9f, size * .9f), Palette.Of("#FFD288"), size * .04f);
        brush.Edge(ball, MathF.Max(1.2f, size * .035f), Palette.Ink.Thin(.9f));
        brush.Line([middle + (-size * .12f, -size * .5f), middle + (0, -size * .54f), middle + (size * .12f, -size * .5f)], MathF.Max(1.6f, size * .08f), Palette.Of("#B8892F"), Pressure.Even);
    }

    /// <summary>Rope, laid down in rings.</summary>
    public static void Coil(this Brush brush, Spot foot, float width)
    {
        brush.Wash(Shape.Oval(foot, width * 1.1f, width * .3f), Palette.Ink.Thin(.35f), 4, .3f, 0);
        for (var ring = 0; ring < 5; ring++)
        {
            // Rings are stacked from the ground up, so a higher one covers the back of the one
            // below. Ring 0 lies .12 up with radius .44, ring 4 lies .42 up with radius .392.
            var middle = foot + (brush.Sway(width * .02f), -width * (.12f + ring * .075f));
            brush.Band(Strikes.Arc(middle, width * (.44f - ring * .012f), 0, MathF.Tau, .34f), width * .07f, Palette.Of(ring % 2 == 0 ? "#CDAE78" : "#BC9A62"), MathF.Max(1.1f, width * .014f));
        }

        // The loose end takes ring 0's colour and starts near its right side, so it reads as the
        // same rope.
        brush.Band([foot + (width * .4f, -width * .1f), foot + (width * .56f, -width * .02f), foot + (width * .7f, -width * .05f)], width * .06f, Palette.Of("#CDAE78"), MathF.Max(1.1f, width * .014f));
    }

    /// <summary>Ice that broke off and stayed where it fell.</summary>
    public static void Shards(this Brush brush, Spot foot, float size, SKColor ice)
    {
        // The outer two come first, so the tallest and its neighbour stand in front. wide is half
        // the base: the third shard stands from -.25 to .09, and its lean puts the tip at -.12.
        foreach (var (x, lean, tall, wide) in new[] { (-.3f, -.16f, .6f, .12f), (.32f, .2f, .66f, .13f), (-.08f, -.04f, 1f, .17f), (.14f, .08f, .8f, .14f) })
        {
            var tip = foot + ((x + lean) * size, -tall * size);
            var shard = Shape.Sharp(foot + ((x - wide) * size, 0), foot + ((x - wide + lean * .6f) * size, -tall * .68f * size), tip, foot + ((x + wide + lean * .6f) * size, -tall * .6f * size), foot + ((x + wide) * size, 0));
            brush.Fill(shard, ice);
            // The dark face starts on the middle line and runs out to twice the half-width, past
            // the outline, so the scope is what gives it the shard's right edge.
            using (brush.Inside(shard))
                brush.Fill(Shape.Sharp(foot + (x * size, 0), foot + ((x + lean * .6f) * size, -tall * .6f * size), tip, foot + ((x + wide * 2) * size, -tall * .5f * size), foot + ((x + wide * 2) * size, 0)), ice.Darker(.3f).Thin(.6f));
            brush.Shine(shard, ice.Thin(.4f), size * .03f);
            brush.Edge(shard, MathF.Max(1.3f, size * .02f), Palette.Ink.Thin(.85f));
        }
    }

    private static void Wheel(Brush brush, Spot hub, float radius)
    {
        brush.Band(Strikes.Arc(hub, radius, 0, MathF.Tau), radius * .2f, Wood.Darker(.1f), MathF.Max(1, radius * .07f));
        // Each line crosses the hub, so four of them make eight spokes; .785 is about a quarter of
        // pi, which sets them 45 degrees apart.
        for (var spoke = 0; spoke < 4; spoke++)
            brush.Line([Spot.OnCircle(hub, spoke * .785f, radius * .9f), hub, Spot.OnCircle(hub, spoke * .785f + MathF.PI, radius * .9f)], radius * .11f, Palette.Of("#5B3E2B"), Pressure.Even);
        brush.Dot(hub, radius * .2f, Palette.Ink);
        brush.Dot(hub, radius * .13f, Wood);
    }
}
