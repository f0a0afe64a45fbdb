/*
 * Supplies a set of small yard scenes, one picture for each named task. Works walks the Drawings
 * table and wraps each entry's drawing method in a Picture of a common sheet size, so a drawing
 * runs only when its Picture calls it with a brush. Unlike scenery that scales from a foot and a
 * size, these scenes use fixed sheet coordinates, with y growing downwards and Ground as the base
 * line. Table and Frame are shared furniture: callers draw them first and then place things on or
 * under them by matching numbers. Paint order decides what stands in front.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What somebody works at for hours, or sits at. The feet of all of it stand on one line, near the sheet's lower edge.</summary>
internal static class YardThings
{
    /// <summary>
    /// Scenes are centred on a written-out 95, half of this width. Changing the width alone would
    /// leave them off centre.
    /// </summary>
    private const float Width = 190;
    private const float Height = 150;
    /// <summary>
    /// The 13 units left below hold shadows and whatever comes forward: the water in Scrap, 36 high
    /// around 129, reaches 147 of 150. Things further back stand 4 to 8 units above this line and
    /// are painted earlier.
    /// </summary>
    private const float Ground = 137;

    private static readonly SKColor Wood = Palette.Of("#A9784A");

    /// <summary>
    /// The key becomes the file name, so renaming one renames its picture. Two keys may share a
    /// method, as the two harvest tasks do with Sheaves, and each still gets its own file. The
    /// indexer form lets a repeated key replace the earlier entry without an error.
    /// </summary>
    private static readonly Dictionary<string, Action<Brush>> Drawings = new()
    {
        ["supper"] = Supper,
        ["stir-the-pot"] = Pot,
        ["carry-sacks"] = Sacks,
        ["chase-the-ducks"] = Ducks,
        ["hold-the-ladder"] = Ladder,
        ["walk-the-rope"] = Rope,
        ["listen-to-the-bell"] = Bell,
        ["copy-a-book"] = Desk,
        ["move-the-anvil"] = brush => brush.Standing("anvil", (95, Ground), 104, Palette.Of("#7F898F"), 4),
        ["weed-the-physic-garden"] = brush => Herbs(brush, hasLabels: true),
        ["pull-nails"] = Barrels,
        ["sit-up-with-the-sheep"] = Flock,
        ["bring-in-the-harvest"] = Sheaves,
        ["hire-threshers"] = Sheaves,
        ["hire-diggers"] = Ore,
        ["hire-gatherers"] = brush => Herbs(brush, hasLabels: false),
        ["night-watch"] = Gong,
        ["fiddle-at-a-wedding"] = Wedding,
        ["dive-for-scrap"] = Scrap,
        ["winter-bath"] = Bath,
    };

    /// <summary>
    /// Nothing is built until this is enumerated, and a second pass makes new Picture objects from
    /// the same table.
    /// </summary>
    public static IEnumerable<Work> Works => Drawings.Select(thing => new Picture($"yard/{thing.Key}.png", Width, Height, thing.Value) { Scale = 3, Indexed = true });

    private static void Supper(Brush brush)
    {
        // With a height of 30 the table top spans 99 to 111. The teapot and dumplings are placed
        // against that, so a new height means new y values below.
        Table(brush, 95, 92, 30);
        brush.Drawn("teapot", (92, 92), 34, Palette.Of("#A9543A"), 2.4f);
        foreach (var x in new[] { 58f, 128 })
            brush.Drawn("dumpling-bao", (x, 94), 21, Palette.Of("#F3E6C8"), 2);
    }

    private static void Pot(Brush brush)
    {
        foreach (var (from, to) in new[] { (58f, 118f), (70, 132), (64, 126) })
            brush.Band([(from, Ground), ((from + to) / 2, Ground - 4), (to, Ground - 1)], 8, Palette.Of("#6B4A33"), 2);
        // The flames go on before the cauldron, which stands 22 above the ground and so hides
        // their upper parts. The spoon and the steam follow, over its rim.
        foreach (var x in new[] { 78f, 96, 113 })
            brush.Drawn("small-fire", (x, Ground - 19), 34, Palette.Of("#E8823A"), 2.2f);
        brush.Standing("cauldron", (95, Ground - 22), 86, Palette.Of("#5F6468"), 3.6f);
        brush.Band([(104, 50), (114, 30), (124, 10)], 5, Wood, 2);
        foreach (var (x, y) in new[] { (78f, 40f), (90, 26), (74, 14) })
            brush.Wash(Shape.Oval((x, y), 30, 15), Palette.Cream.Thin(.5f), 5, .4f, 0);
    }

    private static void Sacks(Brush brush)
    {
        // The list is in paint order: two at the back, then the one on top, then the front row.
        // The top sack's foot is at 91, while the front middle sack, 64 high, reaches up to 73, so
        // it hides where the top one rests.
        foreach (var (x, foot, high, lean) in new[] { (62f, Ground - 4, 62f, .04f), (124, Ground - 4, 60, -.05f), (93, Ground - 46, 58, .03f), (42, Ground, 56, .08f), (92, Ground, 64, -.02f), (146, Ground, 58, -.08f) })
            brush.Sack((x, foot), high, Palette.Of("#D8B98A"), lean);
    }

    /// <summary>In order of size.</summary>
    private static void Ducks(Brush brush)
    {
        // Pen width shrinks with the bird, 3, 2.8, 2.6, so the smallest is not swamped by its own
        // outline.
        brush.Standing("duck", (142, Ground), 62, Palette.Of("#F4EEDD"), 3);
        brush.Standing("duck", (86, Ground), 48, Palette.Of("#E3C07A"), 2.8f);
        brush.Standing("duck", (42, Ground), 36, Palette.Of("#F4EEDD"), 2.6f);
    }

    private static void Ladder(Brush brush)
    {
        brush.Wash(Shape.Oval((95, Ground), 120, 12), Palette.Ink.Thin(.35f), 4, .3f, 0);
        // The rear leg has to come first, so that rungs and rails cross over it.
        brush.Band([(128, Ground - 4), (116, 80), (103, 24)], 5, Wood.Darker(.2f), 2);
        for (var rung = 0; rung < 6; rung++)
        {
            // The six rungs fall between .09 and .875 of the way up, clear of both ends. They are
            // painted before the rails, which then cover their ends.
            var up = (rung + .6f) / 6.4f;
            brush.Band([Rail(46, up), Rail(66, up), Rail(86, up)], 5, Wood.Lighter(.15f), 1.8f);
        }

        foreach (var side in new[] { 46f, 86 })
            brush.Band([Rail(side, 0), Rail(side, .5f), Rail(side, 1)], 6.5f, Wood, 2.2f);
        var pot = Shape.Sharp((84, 8), (112, 8), (109, 27), (87, 27));
        brush.Fill(pot, Palette.Of("#8E979C"));
        brush.Edge(pot, 2.2f, Palette.Ink);
        brush.Line([(84, 9), (98, 10), (112, 9)], 4.5f, Palette.Red, Pressure.Even);
        // The run of paint, the falling drop at 52 and the puddle near the ground share nearly the
        // same x, 88 to 90. They need to move with the pot.
        brush.Line([(90, 10), (90.5f, 20), (90, 33)], 4, Palette.Red, Pressure.Swell);
        brush.Dot((89, 52), 2.4f, 3.4f, Palette.Red);
        brush.Dot((88, Ground - 2), 6, 2.2f, Palette.Red);

        // A rail goes from the ground at up = 0 to y 24 at up = 1, drawn halfway towards 93 and
        // shifted 10 to the right. The feet at 46 and 86 thus end at 79.5 and 99.5: 40 apart
        // below, 20 above. Values in between stay on the same slant, so a rung through 66 is
        // straight.
        static Spot Rail(float foot, float up) => (foot + (up * (93 - foot) * .5f) + (up * 10), Ground - (up * (Ground - 24)));
    }

    /// <summary>Two posts, and whatever is left between them once the middle hangs down.</summary>
    private static void Rope(Brush brush)
    {
        brush.Wash(Shape.Oval((95, Ground), 170, 9), Palette.Ink.Thin(.28f), 4, .3f, 0);
        foreach (var x in new[] { 14f, 176 })
            brush.Band([(x, Ground), (x, Ground - 27), (x, Ground - 54)], 8, Wood, 2.2f);
        // The rope is tied 48 above the ground and sags to 41 in the middle, below the post tops
        // at 54.
        brush.Band([(14, Ground - 48), (54, Ground - 43), (95, Ground - 41), (136, Ground - 43), (176, Ground - 48)], 3.6f, Palette.Of("#D9BE86"), 1.5f);
    }

    private static void Bell(Brush brush)
    {
        Frame(brush, Palette.Of("#8E3F2C"));
        brush.Line([(95, 16), (95, 24), (95, 32)], 4, Palette.Ink, Pressure.Even);
        // The crown starts at 28 while the hanger runs down to 32, so the bell covers the hanger's
        // end and no gap shows.
        var bell = Shape.Soft((95, 28), (116, 36), (122, 66), (126, 96), (134, 108), (56, 108), (64, 96), (68, 66), (74, 36));
        brush.Fill(bell, Palette.Of("#B08A3E"));
        using (brush.Inside(bell))
        {
            brush.Wash(Shape.Oval((130, 74), 50, 110), Palette.Ink.Thin(.4f), 8, .3f, 0);
            foreach (var y in new[] { 52f, 90 })
                brush.Line([(56, y), (95, y + 3), (134, y)], 2.4f, Palette.Ink.Thin(.6f), Pressure.Even);
            brush.Line([(78, 42), (73, 64), (71, 86)], 5, Palette.Of("#E9CF8A").Thin(.8f), Pressure.Swell);
        }

        brush.Edge(bell, 3, Palette.Ink);
    }

    private static void Desk(Brush brush)
    {
        Table(brush, 95, 118, 34);
        // Each book is 7 high and its y is its lower edge, so steps of 7 stack them without gaps:
        // 98, 91, 84. The lowest rests within the table top, which spans 95 to 107.
        foreach (var (y, colour) in new[] { (98f, "#35607A"), (91, "#A93226"), (84, "#B8892F") })
        {
            var book = Shape.Sharp((118, y - 7), (150, y - 7), (150, y), (118, y));
            brush.Fill(book, Palette.Of(colour));
            brush.Edge(book, 1.8f, Palette.Ink);
        }

        brush.Drawn("open-book", (82, 88), 46, Palette.Of("#F3EAD2"), 2.2f);
        brush.Drawn("quill-ink", (50, 89), 26, Palette.Of("#59564F"), 1.8f);
    }

    private static void Herbs(Brush brush, bool hasLabels)
    {
        brush.Wash(Shape.Oval((95, Ground - 8), 176, 32), Palette.Of("#6E5138").Thin(.85f), 3, .4f, .3f);
        // The back row is painted first, so the front row overlaps it.
        foreach (var row in new[] { Ground - 15, Ground - 2 })
        {
            for (var i = 0; i < 6; i++)
            {
                // Only the front row passes the test and moves 6 to the right, which staggers the
                // rows: its plants stand at 30, 58 and so on, against 24 and 52 behind.
                Spot foot = (24 + (i * 28) + (row > Ground - 10 ? 6 : 0), row);
                var leaf = Palette.Of(i % 3 == 0 ? "#8FA86C" : i % 3 == 1 ? "#4E7F6A" : "#66875A");
                // Counting from -2 to 2 fans five leaves evenly around the foot, bending outwards
                // because the tip moves 8 per step and the middle only 4.
                for (var stem = -2; stem <= 2; stem++)
                    brush.Line([foot, foot + (stem * 4, -15), foot + ((stem * 8) + brush.Sway(3), -brush.Between(22, 38))], 6, leaf, Pressure.Swell, .3f);
                if (i % 2 == 0)
                    brush.Dot(foot + (brush.Sway(8), -36), 3.4f, Palette.Of(i == 2 ? "#C9503C" : "#E9D9F0"));
            }
        }

        if (!hasLabels)
            return;

        foreach (var x in new[] { 52f, 134 })
            brush.Standing("wooden-sign", (x, Ground + 2), 34, Palette.Of("#D9C39A"), 2);
    }

    private static void Barrels(Brush brush)
    {
        brush.Barrel((62, Ground - 4), 84);
        brush.Barrel((128, Ground), 72);
        // The nails come last and begin between the barrels, at about 84, 89 and on to 124, so the
        // later ones lie across the foot of the right barrel.
        for (var i = 0; i < 9; i++)
        {
            Spot at = (84 + (i * 5) + brush.Sway(3), Ground + 2 + brush.Sway(4));
            brush.Line([at, at + (5, brush.Sway(3)), at + (10, brush.Sway(4))], 2, Palette.Of("#4A4C50"), Pressure.Even);
        }
    }

    /// <summary>One of them is awake.</summary>
    private static void Flock(Brush brush)
    {
        Sheep((60, Ground - 8), 62, isAwake: false);
        Sheep((122, Ground), 76, isAwake: true);

        void Sheep(Spot foot, float size, bool isAwake)
        {
            brush.Wash(Shape.Oval(foot, size * 1.1f, 12), Palette.Ink.Thin(.36f), 4, .3f, 0);
            // The legs reach .26 up, above the fleece's lower edge at about .18, so the fleece
            // painted next hides their tops.
            foreach (var leg in new[] { -.26f, -.12f, .14f, .28f })
                brush.Band([foot + (leg * size, -size * .26f), foot + (leg * size, -size * .12f), foot + (leg * size, 0)], size * .08f, Palette.Of("#4A4340"), 1.4f);
            var fleece = new Spot[11];
            for (var i = 0; i < fleece.Length; i++)
            {
                // Eleven points at equal angles go round an oval centred .45 of the size above the
                // foot. Each one's radii are swayed separately, around .43 across and .27 up,
                // which makes the outline woolly instead of smooth.
                var angle = i * MathF.Tau / fleece.Length;
                fleece[i] = foot + (MathF.Cos(angle) * size * (.43f + brush.Sway(.04f)), (-size * .45f) + (MathF.Sin(angle) * size * (.27f + brush.Sway(.03f))));
            }

            var body = Shape.Soft(fleece);
            brush.Fill(body, Palette.Of("#F1E9D6"));
            using (brush.Inside(body))
                brush.Wash(Shape.Oval(foot + (size * .1f, -size * .16f), size * .9f, size * .3f), Palette.Ink.Thin(.35f), 5, .3f, 0);
            for (var i = 0; i < 9; i++)
            {
                var curl = foot + (brush.Sway(size * .3f), (-size * .46f) + brush.Sway(size * .17f));
                brush.Line([curl + (-4, 0), curl + (0, -4), curl + (4, 0)], 1.6f, Palette.Ink.Thin(.45f), Pressure.Taper);
            }

            brush.Edge(body, 2.6f, Palette.Ink);
            // Waking lifts the head: at size 76 the nose sits about 47 above the foot, where the
            // sleeping pose would give about 30. Head, ear and eye are placed from this point and
            // move with it.
            var nose = foot + (size * .46f, -size * (isAwake ? .62f : .4f));
            var head = Shape.Soft(nose + (-size * .14f, -size * .12f), nose + (size * .04f, -size * .1f), nose + (size * .16f, size * .08f), nose + (size * .04f, size * .14f), nose + (-size * .12f, size * .08f));
            brush.Fill(head, Palette.Of("#5A504A"));
            brush.Edge(head, 2.2f, Palette.Ink);
            brush.Line([nose + (-size * .1f, -size * .08f), nose + (-size * .2f, -size * .05f), nose + (-size * .24f, size * .02f)], 5, Palette.Of("#4A4340"), Pressure.Swell);
            if (isAwake)
                brush.Dot(nose + (size * .02f, -size * .01f), 2.2f, Palette.Cream);
            else
                brush.Line([nose + (-1, 0), nose + (2, 1.5f), nose + (5, 0)], 1.4f, Palette.Cream, Pressure.Taper);
        }
    }

    private static void Sheaves(Brush brush)
    {
        foreach (var (x, foot, size) in new[] { (56f, Ground - 8, 84f), (134, Ground - 8, 80), (95, Ground, 96) })
            brush.Standing("grain-bundle", (x, foot), size, Palette.Of("#DDB458"), 3);
    }

    private static void Ore(Brush brush)
    {
        brush.Standing("ore", (64, Ground - 6), 70, Palette.Of("#8C8A86"), 3);
        brush.Standing("ore", (122, Ground), 84, Palette.Of("#A08A72"), 3);
    }

    /// <summary>All is well, and everybody shall wake up and hear it.</summary>
    private static void Gong(Brush brush)
    {
        Frame(brush, Palette.Of("#5C4A3A"));
        // Each cord slants a fifth of the way to the centre: 74 ends at 78.2. Its end at y 38
        // falls inside the largest disc, which covers it when painted next.
        foreach (var x in new[] { 74f, 116 })
            brush.Line([(x, 16), (x + ((95 - x) * .1f), 26), (x + ((95 - x) * .2f), 38)], 2.4f, Palette.Ink, Pressure.Even);
        // Largest first, or the big disc would cover the others. Only the 84 one passes the size
        // test and gets the heavy outline.
        foreach (var (size, colour) in new[] { (84f, "#9A7434"), (66, "#C09A4C"), (24, "#D9B868") })
        {
            var disc = Shape.Oval((95, 72), size, size);
            brush.Fill(disc, Palette.Of(colour));
            brush.Edge(disc, size > 80 ? 3 : 1.6f, Palette.Ink);
        }
    }

    private static void Frame(Brush brush, SKColor wood)
    {
        brush.Wash(Shape.Oval((95, Ground), 150, 12), Palette.Ink.Thin(.35f), 4, .3f, 0);
        foreach (var x in new[] { 32f, 158 })
            brush.Band([(x, Ground), (x, 76), (x, 14)], 9, wood, 2.4f);
        // The beam goes over the post tops. Bell and Gong hang their cords from y 16, within its
        // thickness, so moving it means moving those as well.
        brush.Band([(18, 17), (95, 13), (172, 17)], 10, wood, 2.4f);
    }

    private static void Wedding(Brush brush)
    {
        foreach (var x in new[] { 16f, 174 })
            brush.Band([(x, Ground), (x, 74), (x, 10)], 5, Wood, 2);
        brush.Line([(16, 14), (95, 30), (174, 14)], 1.8f, Palette.Ink, Pressure.Even);
        for (var i = 0; i < 9; i++)
        {
            // along stays within about -.87 and .87, which keeps the pennants off the posts. The
            // curve below follows the cord, 30 in the middle and 14 at the posts: the first
            // pennant hangs at about x 26.3, y 17.9.
            var along = (i - 4) / 4.6f;
            Spot top = (95 + (along * 79), 30 - (along * along * 16));
            var pennant = Shape.Sharp(top + (-7, 0), top + (7, 0), top + (0, 16));
            brush.Fill(pennant, Palette.Of(i % 3 == 0 ? "#C9402F" : i % 3 == 1 ? "#E3B04B" : "#35607A"));
            brush.Edge(pennant, 1.6f, Palette.Ink);
        }

        Table(brush, 95, 104, 34);
        brush.Drawn("sake-bottle", (72, 86), 34, Palette.Of("#E9E2D0"), 2.2f);
        brush.Drawn("stairs-cake", (112, 85), 38, Palette.Of("#E9B9A6"), 2.2f);
    }

    private static void Scrap(Brush brush)
    {
        brush.Wash(Shape.Oval((95, Ground - 8), 180, 36), Palette.Water.Thin(.95f), 2, .35f, .5f);
        // Ground - 10 is the waterline. Anchor and cog are cut off below it, so they seem to be
        // sunk in the water already painted; the ripples come after the scope because they lie
        // lower.
        using (brush.Inside(Shape.Sharp((0, 0), (Width, 0), (Width, Ground - 10), (0, Ground - 10))))
        {
            brush.Drawn("anchor", (66, Ground - 30), 62, Palette.Of("#6F7A80"), 3);
            brush.Drawn("cog", (122, Ground - 16), 50, Palette.Of("#9A6A4A"), 3);
        }

        for (var i = 0; i < 8; i++)
        {
            Spot at = (95 + brush.Sway(66), Ground - 4 + brush.Sway(7));
            brush.Line([at + (-11, 0), at + (0, -1.4f), at + (11, 0)], 1.8f, Palette.Cream.Thin(.8f));
        }
    }

    /// <summary>Whoever bathes stands behind its wall. The ice has been broken, and has come to look.</summary>
    private static void Bath(Brush brush)
    {
        const float Rim = 72;
        brush.Wash(Shape.Oval((95, Ground), 176, 14), Palette.Ink.Thin(.36f), 4, .3f, 0);
        // The floes reach down to Rim + 8 and are painted before the wall, which hides their lower
        // edges and leaves only the tops showing over the rim.
        foreach (var (x, up, wide) in new[] { (38f, 13f, 34f), (74, 7, 26), (122, 8, 30), (156, 14, 30) })
        {
            var floe = Shape.Sharp((x - (wide / 2), Rim + 8), (x - (wide * .34f), Rim - up), (x + (wide * .2f), Rim - up - 4), (x + (wide / 2), Rim + 8));
            brush.Fill(floe, Palette.Of("#DCEBF0"));
            brush.Edge(floe, 2, Palette.Ink);
        }

        var wall = Shape.Soft((13, Rim), (50, Rim + 7), (95, Rim + 9), (140, Rim + 7), (177, Rim), (170, 108), (162, Ground - 3), (128, Ground + 3), (95, Ground + 4), (62, Ground + 3), (28, Ground - 3), (20, 108));
        brush.Fill(wall, Wood);
        using (brush.Inside(wall))
        {
            for (var stave = 0; stave < 9; stave++)
            {
                // Staves start from 22 to 167.6 and close in towards 95 on the way down, as the
                // tub narrows: the first ends at 29.3.
                var x = 22 + (stave * 18.2f);
                brush.Line([(x, Rim), (95 + ((x - 95) * .96f), 108), (95 + ((x - 95) * .9f), Ground + 4)], 1.8f, Palette.Ink.Thin(.5f), Pressure.Even);
            }

            // The hoops run from 12 to 178, wider than the tub, and let the scope trim them to its
            // curved sides.
            foreach (var y in new[] { Rim + 16, Ground - 14 })
                brush.Line([(12, y - 6), (95, y + 4), (178, y - 6)], 6, Palette.Of("#5F6468"), Pressure.Even);
            brush.Wash(Shape.Oval((166, 110), 50, 90), Palette.Ink.Thin(.35f), 7, .3f, 0);
            // Icicles start level at Rim, though the front edge dips to Rim + 9 in the middle. The
            // scope cuts their tops to that curve, and the final outline covers the cut.
            foreach (var (x, down) in new[] { (34f, 22f), (44, 17), (88, 22), (97, 29), (106, 18), (150, 21) })
            {
                var icicle = Shape.Sharp((x - 4, Rim), (x + 4, Rim), (x, Rim + down));
                brush.Fill(icicle, Palette.Of("#EAF4F7"));
                brush.Edge(icicle, 1.3f, Palette.Ink);
            }
        }

        brush.Edge(wall, 3, Palette.Ink);
    }

    private static void Table(Brush brush, float middle, float wide, float high)
    {
        brush.Wash(Shape.Oval((middle, Ground), wide * 1.1f, 12), Palette.Ink.Thin(.36f), 4, .3f, 0);
        foreach (var side in new[] { -.4f, .4f })
            brush.Band([(middle + (side * wide), Ground - high), (middle + (side * wide), Ground - (high / 2)), (middle + (side * wide), Ground)], 6, Wood.Darker(.2f), 2);
        // The back edge is narrower, .44 of the width each side against .5 in front, so the slab
        // looks seen from above. It runs from high + 8 above the ground down to high - 4, low
        // enough to cover the tops of the legs.
        var top = Shape.Sharp((middle - (wide * .44f), Ground - high - 8), (middle + (wide * .44f), Ground - high - 8), (middle + (wide / 2), Ground - high + 4), (middle - (wide / 2), Ground - high + 4));
        brush.Fill(top, Wood);
        brush.Wash(top, Palette.Of("#6B4A2C").Thin(.4f), 1, .6f, 0, .03f);
        brush.Edge(top, 2.6f, Palette.Ink);
    }
}
