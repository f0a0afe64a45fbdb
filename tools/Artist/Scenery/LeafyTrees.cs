/*
 * Builds a near tree from the foot up: a trunk from GreatPines, branches from one fork, then
 * clouds of leaf strokes over them. LeafyTree settles the place and size of the clouds first, so
 * that branches and leaves agree on where they are. Cloud then paints one clump, from a dark wash
 * to ever paler leaves.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Broad trees seen from near: clouds of single leaves, lit from above.</summary>
internal static class LeafyTrees
{
    public static void LeafyTree(this Brush brush, Spot foot, float height, SKColor leaves, float lean = 0, float haze = 0, SKColor? air = null, SKColor? bark = null)
    {
        // Haze is the share of this colour mixed into bark and leaves, so a far tree fades towards
        // the air.
        var mist = air ?? Palette.Mist;
        Spot[] way = [foot, foot + ((lean * .2f - .02f) * height, -height * .2f), foot + ((lean * .5f + .02f) * height, -height * .42f), foot + (lean * .8f * height, -height * .62f)];
        GreatPines.Trunk(brush, way, height * .042f, haze, mist, bark);

        var crown = foot + (lean * .8f * height, -height * .7f);
        var clouds = new List<(Spot At, float Size)>();
        for (var i = 0; i < 13; i++)
        {
            // A spiral: equal turns of 2.4 radians, and a radius that grows with the square root,
            // spread the 13 clouds evenly over the oval. The radius runs from about .2 to .98 of
            // the crown.
            var place = Spot.OnCircle((0, 0), i * 2.4f, MathF.Sqrt((i + .5f) / 13));
            clouds.Add((crown + (place.X * height * .34f, place.Y * height * .22f), height * brush.Between(.1f, .145f)));
        }

        // The third trunk point, .42 of height up, is where the branches start; moving it in the
        // list above moves the fork too.
        var fork = way[2];
        foreach (var (at, _) in clouds)
            brush.Line(
                [fork, fork.Towards(at, .55f) + (brush.Sway(height * .02f), height * .01f), at],
                height * .02f, Palette.Bark.Darker(.25f).Mix(mist, haze), Pressure.Nail, .4f);
        // Higher clouds go first, so that the lit tops of lower ones overlap them.
        foreach (var (at, size) in clouds.OrderBy(cloud => cloud.At.Y))
            Cloud(brush, at, size, leaves.Mix(mist, haze));
    }

    /// <summary>Some 160 leaves: dark ones below and behind, pale ones on top.</summary>
    public static void Cloud(Brush brush, Spot middle, float size, SKColor leaves)
    {
        brush.Wash(Shape.Oval(middle + (0, size * .1f), size * 2, size * 1.3f), leaves.Darker(.42f).Thin(.7f), size * .16f, .45f, 0);
        const int Leaves = 150;
        for (var i = 0; i < Leaves; i++)
        {
            var layer = i / (float)Leaves;
            // The square root keeps leaves from crowding in the middle, as a plain random radius
            // would.
            var place = Spot.OnCircle((0, 0), brush.Chance() * MathF.Tau, MathF.Sqrt(brush.Chance()));
            var at = middle + (place.X * size * 1.12f, place.Y * size * .68f - layer * size * .22f);
            // Light grows towards the upper left, and the factor layer holds it back for early
            // leaves: the first gets none, the last nearly all.
            var light = Math.Clamp(.5f - place.Y * .45f - place.X * .2f + brush.Sway(.25f), 0, 1) * layer;
            var colour = leaves.Darker(.5f - .5f * layer).Mix(Palette.Of("#FBF0C8"), light * .5f);
            // The angle is mirrored between the halves, so leaves left and right slope opposite
            // ways.
            var way = Spot.OnCircle((0, 0), brush.Sway(.9f) + (place.X > 0 ? .4f : MathF.PI - .4f), size * brush.Between(.07f, .12f));
            brush.Line([at - way, at + (0, -size * .012f), at + way], size * .075f, colour.Thin(.9f), Pressure.Taper, .2f);
        }
    }
}
