/*
 * Builds a house seen from the front out of one HallPlan. Hall lifts the floor by the height of
 * the steps, then paints the plinth, the steps, the front with its bays, and last the roof, which
 * overlaps the top of the wall. Spots handed down mark the bottom middle of a part, except for the
 * roof, which takes the middle of the wall's upper edge. Roof needs no plan and can be called by
 * itself. Most measures are shares of width and height, so they grow with the plan.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>How a house is built that one stands before.</summary>
internal sealed record HallPlan(float Width, float WallHeight, float RoofHeight)
{
    /// <summary>Spaces between the pillars; the middle one holds the door.</summary>
    public int Bays { get; init; } = 5;

    public SKColor Roof { get; init; } = Palette.Of("#4A5459");

    public SKColor Wall { get; init; } = Palette.Of("#EADCC0");

    public SKColor Wood { get; init; } = Palette.Of("#7C3A28");

    /// <summary>Light behind the paper windows.</summary>
    public SKColor Window { get; init; } = Palette.Of("#F3D79A");

    /// <summary>How strongly the windows shine when the lamps burn, from 0 to 1.</summary>
    public float Glow { get; init; } = 1;

    /// <summary>
    /// Each step is .075 of the wall's height and lifts the floor by as much. With 0 there are
    /// neither steps nor plinth, and the wall stands on the foot itself.
    /// </summary>
    public int Steps { get; init; } = 3;

    /// <summary>Snow lies on the roof.</summary>
    public bool Snowy { get; init; }

    /// <summary>What stands open instead of doors and windows: a shop, a gate, a shed.</summary>
    public bool Open { get; init; }
}

/// <summary>Halls, houses and gates from near: a stone foot, pillars, paper windows, and a heavy roof that turns up at its corners.</summary>
internal static class Halls
{
    public static void Hall(this Brush brush, Spot foot, HallPlan plan)
    {
        var step = plan.WallHeight * .075f;
        // Up is negative y: three steps below a wall of 200 are 15 each and put the floor 45 above
        // the foot.
        var floor = foot + (0, -plan.Steps * step);
        Plinth(brush, floor, foot.Y, plan);
        // From the ground up, each step narrower than the last: half widths of .3, .27 and .24 of
        // the house.
        for (var i = 0; i < plan.Steps; i++)
            Step(brush, foot + (0, -i * step), plan.Width * (.3f - .03f * i), step);
        Front(brush, floor, plan);
        Roof(brush, floor + (0, -plan.WallHeight), plan.Width, plan.RoofHeight, plan.Roof, plan.Snowy);
    }

    /// <summary>A roof whose eaves hang over the wall. The spot is the middle of the wall's upper edge.</summary>
    public static void Roof(this Brush brush, Spot eaves, float width, float height, SKColor colour, bool snowy = false)
    {
        // For a width of 400 and a height of 100, the eaves reach 60 past the wall, their corners
        // lift 16 above its edge, their middle hangs 10 below it, and half the ridge is 124.
        var half = width * .5f;
        var over = width * .12f + height * .12f;
        var tip = -height * .16f;
        var hang = height * .1f;
        var top = -height;
        var ridge = half * .62f;

        Spot[] left = [eaves + (-half - over, tip), eaves + (-half * .86f, -height * .26f), eaves + (-ridge * 1.08f, -height * .68f), eaves + (-ridge, top)];
        // Mirrors x about the middle of the eaves, so both slopes match.
        Spot[] right = [.. left.Select(spot => new Spot(2 * eaves.X - spot.X, spot.Y))];
        Spot[] lower = [eaves + (-half - over, tip), eaves + (-half * .8f, hang * .55f), eaves + (0, hang), eaves + (half * .8f, hang * .55f), eaves + (half + over, tip)];
        // One closed ring: up the left slope, across the ridge, down the right slope and back
        // along the eaves. The right slope is stored from eaves to ridge and the lower edge from
        // left to right, so both are reversed; otherwise the outline would cross itself.
        var shape = new Shape([.. Curve.Open(left), .. Curve.Open([.. right.Reverse()]), .. Curve.Open([.. lower.Reverse()])]);

        using (brush.Moved(0, height * .07f))
            brush.Glow(shape, Palette.Ink.Thin(.3f), height * .035f);
        brush.Fill(shape, colour);
        using (brush.Inside(shape))
        {
            brush.Wash(shape, colour.Lighter(.45f).Thin(.7f), 1, .5f, 0, .012f, Fade.Down(eaves.Y + top, eaves.Y - height * .25f));
            Tiles(brush, eaves, half + over, ridge, height, hang);
            brush.Wash(
                Shape.Sharp(eaves + (half * .2f, top), eaves + (half + over, top), eaves + (half + over, hang), eaves + (half * .5f, hang)),
                Palette.Ink.Thin(.32f), height * .1f, .3f, 0);
            if (snowy)
                Snow(brush, eaves, half + over, height, hang);
        }

        // The outlines wait until the clip has ended, since it would cut off their outer halves.
        brush.Line(lower, height * .085f, Palette.Ink, Pressure.Swell, .15f);
        brush.Line(left, height * .045f, Palette.Ink, Pressure.Even, .2f);
        brush.Line(right, height * .045f, Palette.Ink, Pressure.Even, .2f);
        brush.Band(
            [eaves + (-ridge * 1.1f, top - height * .07f), eaves + (0, top + height * .01f), eaves + (ridge * 1.1f, top - height * .07f)],
            height * .07f, colour.Darker(.35f), height * .018f);
        foreach (var side in new[] { -1, 1 })
            brush.Line(
                [eaves + (side * ridge * 1.04f, top), eaves + (side * ridge * 1.14f, top - height * .08f), eaves + (side * ridge * 1.1f, top - height * .2f)],
                height * .07f, Palette.Ink, Pressure.Nail, .2f);
        // The ridge band lies outside the clip and is painted after the snow on the slopes, so it
        // needs a stroke of snow of its own.
        if (snowy)
            brush.Line(
                [eaves + (-ridge * 1.04f, top - height * .1f), eaves + (0, top - height * .03f), eaves + (ridge * 1.04f, top - height * .1f)],
                height * .075f, Palette.Of("#FBFAF6"), Pressure.Swell, .5f);
    }

    /// <summary>It has slid down a little, and some of it waits at the eaves.</summary>
    private static void Snow(Brush brush, Spot eaves, float half, float height, float hang)
    {
        const int Tongues = 11;
        var snow = Palette.Of("#FBFAF6");
        var shade = Palette.Of("#7F95A6").Thin(.6f);
        var edge = new Spot[Tongues];
        // Eleven spots from the left end to the right. Even ones stay at .5 to .6 of the height,
        // odd ones come down to between .34 and .46, which makes the tongues.
        for (var i = 0; i < Tongues; i++)
            edge[i] = eaves + (half * (i * 2f / (Tongues - 1) - 1), -height * (i % 2 == 0 ? brush.Between(.5f, .6f) : brush.Between(.34f, .46f)));

        // The cap goes up to 1.1 of the height, past the ridge, and relies on the clip that Roof
        // holds during this call to trim it.
        var cap = new Shape([.. Curve.Open(edge), eaves + (half, -height * 1.1f), eaves + (-half, -height * 1.1f)]);
        brush.Fill(cap, snow.Thin(.96f));
        brush.Line(edge, MathF.Max(1.2f, height * .018f), shade, Pressure.Even, .4f);
        Spot[] rest = [eaves + (-half, -height * .14f), eaves + (-half * .6f, hang * .2f), eaves + (0, hang * .5f), eaves + (half * .6f, hang * .2f), eaves + (half, -height * .14f)];
        brush.Line(rest, height * .13f, snow.Thin(.92f), Pressure.Swell, .9f);
    }

    /// <summary>Rows of round tiles: they run together towards the ridge and get narrower.</summary>
    private static void Tiles(Brush brush, Spot eaves, float below, float above, float height, float hang)
    {
        // One row for each .085 of the height, but no nearer together than 7 units unless the
        // minimum of 8 rows demands it: a half width of 260 and a height of 100 give 61.
        var rows = Math.Max(8, (int)(below * 2 / MathF.Max(7, height * .085f)));
        for (var i = 0; i <= rows; i++)
        {
            var place = i / (float)rows * 2 - 1;
            // At half height a row lies nearer to its place on the ridge than a straight line
            // would, 55 parts to 45, so the rows curve inwards with the slopes.
            Spot[] row = [eaves + (place * above, -height), eaves + (place * (above * .55f + below * .45f), -height * .5f), eaves + (place * below, hang)];
            brush.Line(row, below * 2 / rows * .5f, Palette.Ink.Thin(.42f), Pressure.Tail, .15f);
            // The same row again, moved left by about a quarter of the gap, pale and thin, as the
            // lit side of the tiles.
            brush.Line([.. row.Select(spot => spot + (-below / rows * .55f, 0))], below / rows * .3f, Palette.Of("#DCE0D6").Thin(.4f), Pressure.Tail, .3f);
        }
    }

    private static void Step(Brush brush, Spot foot, float halfWidth, float height)
    {
        var stone = Shape.Sharp(foot + (-halfWidth, 0), foot + (-halfWidth, -height), foot + (halfWidth, -height), foot + (halfWidth, 0));
        brush.Fill(stone, Palette.Of("#C9BFA6"));
        brush.Wash(stone, Palette.Of("#8E8875").Thin(.5f), 1, .5f, 0, .03f);
        brush.Line([foot + (-halfWidth, -height), foot + (0, -height), foot + (halfWidth, -height)], 1.6f, Palette.Ink.Thin(.8f), Pressure.Even, .4f);
        brush.Line([foot + (-halfWidth, 0), foot, foot + (halfWidth, 0)], 1.8f, Palette.Ink.Thin(.6f), Pressure.Even, .4f);
    }

    private static void Plinth(Brush brush, Spot floor, float ground, HallPlan plan)
    {
        var half = plan.Width * .52f;
        // With less than 2 units between floor and ground, as when there are no steps, no stone is
        // painted.
        if (ground - floor.Y < 2)
            return;

        var stone = Shape.Sharp((floor.X - half, floor.Y), (floor.X + half, floor.Y), (floor.X + half, ground), (floor.X - half, ground));
        brush.Fill(stone, Palette.Of("#B9B09A"));
        brush.Wash(stone, Palette.Of("#77735F").Thin(.5f), 1, .6f, 0, .02f);
        for (var i = 1; i < 14; i++)
        {
            var x = floor.X - half + half * 2 * i / 14 + brush.Sway(4);
            brush.Line([(x, floor.Y), (x + brush.Sway(1), (floor.Y + ground) / 2), (x, ground)], 1.2f, Palette.Ink.Thin(.45f), Pressure.Even, .4f);
        }

        brush.Line([(floor.X - half, floor.Y), floor, (floor.X + half, floor.Y)], 2.4f, Palette.Ink.Thin(.85f), Pressure.Even, .3f);
    }

    private static void Front(Brush brush, Spot floor, HallPlan plan)
    {
        var half = plan.Width * .5f;
        var height = plan.WallHeight;
        var wall = Shape.Sharp(floor + (-half, 0), floor + (-half, -height), floor + (half, -height), floor + (half, 0));
        brush.Fill(wall, plan.Open ? Palette.Of("#3B2E28") : plan.Wall);
        using (brush.Inside(wall))
        {
            brush.Wash(wall, Palette.Of("#8B6A48").Thin(.35f), 2, .6f, 0, .02f);
            var bay = plan.Width / plan.Bays;
            for (var i = 0; i < plan.Bays; i++)
            {
                var middle = floor + (-half + bay * (i + .5f), 0);
                if (plan.Open)
                    continue;
                // Whole-number division: five bays put the door in bay 2, the true middle, while
                // four also put it in bay 2, to the right of the middle. An odd number keeps the
                // front even.
                if (i == plan.Bays / 2)
                    Door(brush, middle, bay * .8f, height * .72f, plan);
                else
                    Window(brush, middle + (0, -height * .26f), bay * .68f, height * .42f, plan);
            }

            // Shade below the eaves, on the top .3 of the wall. It comes after doors and windows
            // so that it falls on them too.
            brush.Wash(
                Shape.Sharp(floor + (-half, -height), floor + (half, -height), floor + (half, -height * .7f), floor + (-half, -height * .7f)),
                Palette.Ink.Thin(.55f), height * .09f, .2f, 0);
        }

        // One pillar more than there are bays, so both ends get one. They are painted after the
        // clip, which would cut the outer two in half.
        for (var i = 0; i <= plan.Bays; i++)
        {
            var foot = floor + (-half + plan.Width * i / plan.Bays, 0);
            brush.Band([foot, foot + (0, -height * .5f), foot + (0, -height)], height * .055f, plan.Wood, 1.4f);
            brush.Line(
                [foot + (-height * .012f, -2), foot + (-height * .012f, -height * .5f), foot + (-height * .012f, -height * .85f)],
                height * .012f, plan.Wood.Lighter(.5f).Thin(.7f), Pressure.Even);
        }

        brush.Band([floor + (-half, -height * .8f), floor + (0, -height * .8f), floor + (half, -height * .8f)], height * .045f, plan.Wood.Darker(.2f), 1.2f);
    }

    private static void Door(Brush brush, Spot foot, float width, float height, HallPlan plan)
    {
        // Two wings meet in the middle, and side mirrors their x. The lattice begins at half
        // height and ends at .96 of it, so the lower half stays plain wood.
        foreach (var side in new[] { -1, 1 })
        {
            var wing = Shape.Sharp(foot + (0, 0), foot + (0, -height), foot + (side * width / 2, -height), foot + (side * width / 2, 0));
            brush.Fill(wing, plan.Wood.Darker(.25f));
            Lattice(brush, foot + (side * width / 4, -height * .5f), width * .38f, height * .46f, plan, 3, 5);
            brush.Edge(wing, 1.6f, Palette.Ink);
            brush.Dot(foot + (side * width * .06f, -height * .36f), MathF.Max(1.2f, width * .03f), Palette.Of("#D9A441"));
        }
    }

    private static void Window(Brush brush, Spot foot, float width, float height, HallPlan plan) => Lattice(brush, foot, width, height, plan, 4, 4);

    private static void Lattice(Brush brush, Spot foot, float width, float height, HallPlan plan, int columns, int rows)
    {
        var pane = Shape.Sharp(foot + (-width / 2, 0), foot + (-width / 2, -height), foot + (width / 2, -height), foot + (width / 2, 0));
        brush.Fill(pane, Palette.Of(plan.Glow > 0 ? "#DCCBA4" : "#57555A"));
        // Glow sets the strength of the first shine; the second is the same for any Glow above 0.
        // At 0 the pane keeps its dull fill.
        if (plan.Glow > 0)
        {
            brush.Shine(pane, plan.Window.Thin(plan.Glow * .8f), width * .3f);
            brush.Shine(pane, plan.Window.Mix(Palette.Of("#E0A048"), .6f));
        }

        var bar = MathF.Max(.8f, width * .035f);
        // Both bounds count, so the outer bars form the frame: four columns take five bars.
        for (var i = 0; i <= columns; i++)
        {
            var x = -width / 2 + width * i / columns;
            brush.Line([foot + (x, 0), foot + (x, -height / 2), foot + (x, -height)], bar, Palette.Ink.Thin(.85f), Pressure.Even, .2f);
        }

        for (var i = 0; i <= rows; i++)
        {
            var y = -height * i / rows;
            brush.Line([foot + (-width / 2, y), foot + (0, y), foot + (width / 2, y)], bar, Palette.Ink.Thin(.85f), Pressure.Even, .2f);
        }
    }
}
