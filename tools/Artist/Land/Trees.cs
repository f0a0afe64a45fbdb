/*
 * Paints pines, leafy trees, whole woods and tufts of grass, small enough that a few strokes or
 * dots stand for foliage. Sizes of the trees follow from their height, measured up from the foot.
 * Wood scatters the places first, sorts them, and only then calls SmallPine or SmallTree for each,
 * so that overlaps come out right.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Trees as they stand in a landscape, some 10 to 40 units high.</summary>
internal static class Trees
{
    public static void SmallPine(this Brush brush, Spot foot, float height)
    {
        brush.Line([foot, foot + (height * .05f, -height * .5f), foot + (-height * .03f, -height)], height * .1f + .6f, Palette.Bark.Thin(.9f), Pressure.Nail, .3f);
        // Tiers run from the top down, each lower one wider and painted over the last: the first
        // reaches .17 of the height to either side at .98 up, the fifth .43 at .36 up.
        for (var tier = 0; tier < 5; tier++)
        {
            var reach = height * (.17f + .065f * tier);
            var y = foot.Y - height * (.98f - .155f * tier);
            // Dark goes first and light last, each with its own sideways shift, so the darker
            // strokes still show at the edges.
            foreach (var colour in new[] { "#24392F", "#3F6552", "#6E9279" })
            {
                var aside = brush.Sway(height * .06f);
                brush.Line(
                    [(foot.X - reach + aside, y + height * .06f), (foot.X + aside * .5f, y - height * .035f), (foot.X + reach + aside, y + height * .05f)],
                    height * .085f,
                    Palette.Of(colour).Thin(.75f),
                    roughness: .5f);
            }
        }
    }

    public static void SmallTree(this Brush brush, Spot foot, float height, SKColor leaves)
    {
        brush.Line(
            [foot, foot + (height * .06f, -height * .35f), foot + (-height * .05f, -height * .7f)],
            height * .1f + .5f, Palette.Bark.Thin(.9f), Pressure.Nail, .3f);
        for (var i = 0; i < 34; i++)
        {
            var colour = (i % 3) switch { 0 => leaves.Darker(.38f), 1 => leaves.Mix(Palette.Of("#E7E2BE"), .38f), _ => leaves };
            // The square root spreads the dots evenly over the disc; without it they would crowd
            // the centre. Flattened to .4 by .3 and raised by .78, the crown hides the trunk's end
            // at .7.
            var leaf = Spot.OnCircle((0, 0), brush.Chance() * MathF.Tau, MathF.Sqrt(brush.Chance()) * height);
            brush.Dot(foot + (leaf.X * .4f, leaf.Y * .3f - height * .78f), height * .085f, height * .055f, colour.Thin(.62f));
        }
    }

    /// <summary>A wood: pines with leafy trees between them, nearer ones before farther ones.</summary>
    public static void Wood(this Brush brush, Spot middle, float width, float depth, int trees, float height = 20, float pines = .62f, SKColor? leaves = null)
    {
        brush.Wash(Shape.Oval(middle + (0, depth * .1f), width * 1.1f, depth), Palette.Malachite.Thin(.32f), 14, .5f, 0);
        var places = new Spot[trees];
        for (var i = 0; i < trees; i++)
        {
            var place = Spot.OnCircle((0, 0), brush.Chance() * MathF.Tau, MathF.Sqrt(brush.Chance()));
            places[i] = middle + (place.X * width * .5f, place.Y * depth * .5f);
        }

        // Smaller y is farther off, so ascending order paints the far trees first and lets the
        // near ones cover them.
        foreach (var place in places.OrderBy(place => place.Y))
        {
            // Pines is the share of pines: .2 makes about one tree in five a pine. Without given
            // leaves, each leafy tree draws its own colour.
            if (brush.Chance() < pines)
                brush.SmallPine(place, height * brush.Between(.85f, 1.25f));
            else
                brush.SmallTree(place, height * brush.Between(.8f, 1.1f), leaves ?? Palette.Of(brush.Chance() < .2f ? "#B9673A" : "#5F7F5A"));
        }
    }

    public static void Tuft(this Brush brush, Spot foot, float height = 7)
    {
        // The blades lean left, upright and right. Their spread is in fixed units, so a taller
        // tuft is slimmer, not wider.
        for (var blade = -1; blade < 2; blade++)
            brush.Line(
                [foot + (blade * 2.5f, 0), foot + (blade * 3.4f, -height * .5f), foot + (blade * 4.5f, -height * brush.Between(.75f, 1.2f))],
                1.3f, Palette.Of("#4E6A54").Thin(.55f), Pressure.Nail, .3f);
    }
}
