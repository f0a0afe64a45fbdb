/*
 * Draws waterside growth: a willow with hanging strands, and clumps of reeds. Willow sets a trunk,
 * fans boughs out from its top and leaves the twigs to Strand, both those that hang from the
 * boughs and the short ones over the crown. Reeds needs no helper. Sizes are mostly shares of the
 * given height, loosened by the brush's Sway, Between and Chance.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Trees and reeds that live with their feet in water.</summary>
internal static class Willows
{
    public static void Willow(this Brush brush, Spot foot, float height, SKColor leaves, float lean = 0, float haze = 0, SKColor? air = null)
    {
        var mist = air ?? Palette.Mist;
        Spot[] way = [foot, foot + ((lean * .3f + .03f) * height, -height * .25f), foot + ((lean * .6f - .02f) * height, -height * .5f), foot + (lean * height, -height * .72f)];
        GreatPines.Trunk(brush, way, height * .045f, haze, mist);
        // The trunk ends at .72 of the height, so a strand of the longest kind, .52, hung at this
        // level stops .2 above the foot.
        var crown = way[^1];
        for (var i = 0; i < 15; i++)
        {
            // reach runs from -1 to 1, with 0 at i = 7. Its square lowers the outer boughs: they
            // end about .07 of the height above the crown, the middle one .2, which rounds the
            // tree.
            var reach = (i - 7) / 7f;
            var bough = crown + (reach * height * .42f, -height * (.2f - reach * reach * .13f) + brush.Sway(height * .03f));
            Spot[] bow = [crown, crown.Towards(bough, .5f) + (0, -height * .06f), bough];
            brush.Line(bow, height * .013f, Palette.Bark.Mix(mist, haze), Pressure.Nail, .3f);
            brush.Wash(Shape.Oval(bow[1] + (0, height * .02f), height * .2f, height * .14f), leaves.Darker(.3f).Mix(mist, haze).Thin(.4f), height * .02f, .5f, 0);
            var line = Curve.Open(bow);
            for (var strand = 0; strand < 9; strand++)
                Strand(
                    brush, Curve.Along(line, brush.Between(.3f, 1)) + (brush.Sway(height * .03f), brush.Sway(height * .02f)),
                    height * brush.Between(.2f, .52f), height, leaves.Mix(mist, haze));
        }

        // The crown itself is hidden by short twigs.
        for (var i = 0; i < 60; i++)
        {
            // The square root keeps twigs from crowding at the centre, since area grows with the
            // radius squared. Angles from pi to two pi take the upper half, which the next line
            // flattens to .4 each side and .21 up.
            var at = Spot.OnCircle((0, 0), MathF.PI * brush.Between(1, 2), MathF.Sqrt(brush.Chance()) * height);
            Strand(brush, crown + (at.X * .4f, at.Y * .21f - height * .015f), height * brush.Between(.09f, .2f), height, leaves.Mix(mist, haze));
        }
    }

    /// <summary>Tall reeds with their brown heads.</summary>
    public static void Reeds(this Brush brush, Spot foot, float height, int stalks, SKColor? leaves = null)
    {
        var green = leaves ?? Palette.Of("#5C7A56");
        for (var i = 0; i < stalks; i++)
        {
            var root = foot + (brush.Sway(height * .4f), brush.Sway(height * .06f));
            var tip = root + (brush.Sway(height * .16f), -height * brush.Between(.6f, 1));
            var colour = green.Mix(Palette.Of(i % 3 == 0 ? "#D3D6A0" : "#2E4636"), brush.Between(.1f, .45f));
            // The same test picks colour and form: seven stalks give straight ones with heads at
            // 0, 3 and 6, and bending blades for the rest.
            if (i % 3 == 0)
            {
                brush.Line([root, root.Towards(tip, .5f), tip], MathF.Max(1.2f, height * .018f), colour, Pressure.Even, .2f);
                brush.Line(
                    [tip + (0, -height * .01f), tip + (0, height * .05f), tip + (0, height * .11f)],
                    height * .045f, Palette.Of("#7A5233"), Pressure.Swell, .2f);
            }
            else
            {
                brush.Line(
                    [root, root.Towards(tip, .5f) + (brush.Sway(height * .03f), 0), tip + (brush.Sway(height * .14f), height * .05f)],
                    MathF.Max(1.6f, height * .036f), colour, Pressure.Nail, .2f);
            }
        }
    }

    private static void Strand(Brush brush, Spot from, float length, float height, SKColor leaves)
    {
        var to = from + (brush.Sway(length * .08f), length);
        brush.Line([from, from.Towards(to, .5f) + (brush.Sway(4), 0), to], MathF.Max(.9f, height * .0035f), leaves.Darker(.4f).Thin(.8f), Pressure.Nail);
        // Spacing and leaf size follow the tree's height, so long and short twigs match: at height
        // 100, a strand of 20 gets 7 leaves. One too short gets 0, the loop is skipped, and the
        // division by count never meets zero.
        var count = (int)(length / (height * .026f));
        for (var i = 1; i <= count; i++)
        {
            var at = from.Towards(to, i / (float)count);
            var side = i % 2 == 0 ? 1 : -1;
            var size = height * .023f;
            brush.Line(
                [at, at + (side * size * .45f, size * .5f), at + (side * size * .5f, size * 1.35f)],
                size * .36f, leaves.Mix(Palette.Of(i % 4 == 0 ? "#EDE7AE" : "#33502F"), brush.Between(.08f, .4f)).Thin(.9f), Pressure.Swell, .2f);
        }
    }
}
