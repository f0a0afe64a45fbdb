/*
 * Paints the map's landscape on one brush, from bare paper to mist. Paper, tints, river, lake and
 * roads go straight onto the sheet. Mountains, plants, island trees and lamps are queued instead,
 * each as a drawing action with the Y of its foot, and the queue is then drawn in order of that Y,
 * so that nearer things overlap farther ones. Mountains and the wider plantings also record the
 * ground they cover, and later plantings keep off it. Mist goes over everything at the end.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>
/// The valley from above, all seven countries on one sheet of paper. Places, roads and water lie where the table has them; the rest grows
/// around them. Houses, banners and names are laid on by the game.
/// </summary>
internal sealed class WorldPicture
{
    /// <summary>
    /// Sheet coordinates, with Y growing downwards. The lake's ripples, the islands, the boats and
    /// the mist have fixed positions in these units, so a new size would not move them along.
    /// </summary>
    public const float Width = 2560;
    public const float Height = 1920;

    private static readonly SKColor Snow = Palette.Of("#FBF8F0");

    private readonly Brush brush;
    private readonly MapGround terrain = new(Atelier.Tables.Places);

    /// <summary>What stands on the land, to be drawn from the back to the front.</summary>
    private readonly List<(float Foot, Action Draw)> things = [];

    /// <summary>Ground that a mountain or a field has taken.</summary>
    private readonly List<SKRect> taken = [];

    private WorldPicture(Brush brush) => this.brush = brush;

    /// <summary>
    /// A fresh instance for each drawing starts with an empty queue and no ground taken.
    /// </summary>
    public static void Draw(Brush brush) => new WorldPicture(brush).DrawAll();

    private void DrawAll()
    {
        brush.Paper(new SKRect(0, 0, Width, Height), Palette.MapPaper, .8f);
        TintCountries();
        // The river goes down before the lake, whose washes then cover the river's lower end.
        brush.River(terrain.River, 7, 27);
        Lake();
        Roads();
        // Mountains must come before Grow. They fill the list of taken ground but never consult
        // it, so in the other order they could rise in the middle of a field.
        RaiseMountains();
        Grow();
        foreach (var lamp in terrain.Lamps)
            things.Add((lamp.Y, () => WaysideLamp(lamp)));
        // OrderBy is stable, so things with the same foot are drawn in the order they were queued.
        // Actions run only here, and the random values they ask of the brush are drawn after all
        // the placing is done.
        foreach (var (_, draw) in things.OrderBy(thing => thing.Foot))
            draw();
        LayMist();
    }

    /// <summary>Each country has its own breath of colour.</summary>
    private void TintCountries()
    {
        foreach (var (region, colour, opacity) in new[]
        {
            ("region.snowsill", "#EEF3F4", 1.2f),
            ("region.ramshorn", "#B7A98C", .34f),
            ("region.kilnback", "#C98A5E", .3f),
            ("region.hushwood", "#5E8F7B", .34f),
            ("region.barleydown", "#D3B65E", .3f),
            ("region.fogfen", "#7FA3A0", .36f),
            ("region.lastwater", "#7FA9B5", .28f),
        })
        {
            // A country gets one oval for each of its places, and where the ovals overlap the tint
            // deepens. The table's opacity is halved here, so 1.2 becomes .6 and .34 becomes .17.
            foreach (var place in terrain.PlacesOf(region))
                brush.Wash(Shape.Oval(place, 620, 470), Palette.Of(colour).Thin(opacity * .5f), 56, .8f, 0, .007f);
        }
    }

    private void Lake()
    {
        var lake = terrain.Shore;
        Spot mouth = terrain.River[^1];
        // A pale undercoat goes first, so that the river and the tints beneath do not colour the
        // thinned water laid over it.
        brush.Wash(lake, Palette.Of("#E9E7D6"), 2, 0, 0);
        brush.Wash(lake, Palette.Water.Thin(.68f), 3, .45f, .6f, .006f);
        // The first point is repeated at the end to close the bank.
        brush.Bank([.. lake.Outline, lake.Outline[0]]);
        brush.Wash(Shape.Oval(mouth + (0, 12), 62, 46), Palette.Of("#A3C0C2"), 7, .2f, 0);
        // Ripples are scattered over a plain rectangle, so the clip is what keeps them off the
        // shore.
        using (brush.Inside(lake))
        {
            brush.Wash(Shape.Oval((1340, 1690), 640, 250), Palette.Azurite.Thin(.35f), 50, .6f, 0, .006f);
            for (var i = 0; i < 170; i++)
            {
                Spot at = (brush.Between(890, 1750), brush.Between(1480, 1870));
                var reach = brush.Between(10, 26);
                brush.Line([at + (-reach, 0), at + (0, -2.5f), at + (reach, 0)], 1.8f, Palette.Azurite.Thin(.4f));
            }
        }

        // Islands and boats follow once the clip has ended, and so lie on top of the ripples.
        Island((1290, 1704), 200, 78);
        Island((1010, 1716), 74, 24);
        Island((1636, 1700), 90, 30);
        Island((1422, 1548), 56, 18);
        foreach (var (at, size) in new (Spot, float)[] { ((1060, 1630), 17), ((1500, 1800), 19), ((1180, 1812), 15), ((1560, 1596), 14) })
            brush.Boat(at, size);
    }

    private void Island(Spot middle, float width, float height)
    {
        brush.Wash(Shape.Oval(middle, width, height), Palette.Of("#EFE2BF"), 1.4f, .3f, .5f);
        brush.Wash(Shape.Oval(middle + (0, -height * .06f), width * .76f, height * .6f), Palette.Of("#9DB27E").Thin(.8f), 3, .5f, 0);
        // One tree for every nine units of width: 22 on the largest island, 6 on the smallest.
        var trees = (int)(width / 9);
        // Each step turns by 2.4 radians, about 137 degrees, which spreads the feet around an
        // ellipse without soon repeating a direction.
        for (var i = 0; i < trees; i++)
        {
            // The big island keeps its middle for the lamp house.
            var foot = middle + (MathF.Cos(i * 2.4f) * width * .36f, MathF.Sin(i * 2.4f) * height * .22f);
            // Islands narrower than 100 keep all their trees. On the one 200 wide the ellipse
            // reaches 72 to either side, and only feet more than 56 from the middle stay. These
            // trees skip the checks in Plant.
            if (width < 100 || MathF.Abs(foot.X - middle.X) > 56)
                things.Add((foot.Y, () => Tree(foot, 19, .6f)));
        }
    }

    private void Roads()
    {
        foreach (var road in terrain.Roads)
        {
            var line = Curve.Open(road, 3);
            // Takes every eighth point and the last one, leaving out those over water. The pale
            // bed is drawn only if more than three remain.
            var land = line.Where((point, i) => (i % 8 == 0 || i == line.Length - 1) && !terrain.IsWater(point, -8)).Select(point => (Spot)point).ToArray();
            if (land.Length > 3)
                brush.Line(land, 8, Palette.Of("#F8EFD9").Thin(.8f), Pressure.Even, .3f);
            // A dash spans four steps of the curve and the next starts after seven, which leaves a
            // gap of three. Stopping six short of the end keeps i + 4 inside the array.
            for (var i = 3; i < line.Length - 6; i += 7)
            {
                // The first point decides for the whole dash, so one that crosses the shore keeps
                // a single style.
                var isFerry = terrain.IsWater(line[i], -8);
                brush.Line(
                    [line[i], line[i + 2], line[i + 4]], isFerry ? 2.4f : 3.3f, isFerry ? Palette.Cream.Thin(.9f) : Palette.Of("#8C4A2B").Thin(.85f),
                    Pressure.Swell, .3f);
            }
        }

        // Bridges wait for a second pass, or the dashes of a later road could run across a bridge
        // already drawn.
        foreach (var road in terrain.Roads)
        {
            Bridge(Curve.Open(road, 3));
        }
    }

    /// <summary>Where a road meets the river, somebody has built a bridge.</summary>
    private void Bridge(SKPoint[] road)
    {
        var river = Curve.Open(terrain.River, 6);
        for (var i = 0; i < road.Length; i++)
        {
            Spot at = road[i];
            // The first road point within 5 units of a point on the river's curve gets the bridge.
            // The method then returns, so a road has one bridge at most, and none if it stays
            // farther away.
            if (!river.Any(water => ((Spot)water - at).Length < 5))
                continue;

            var way = Curve.Direction(road, i);
            // A way that points left is turned round, so the deck's first end is never the
            // right-hand one.
            if (way.X < 0)
                way *= -1;
            var half = 38f;
            brush.Line([at - way * half, at + (0, -15), at + way * half], 15, Palette.Of("#7C4A2E"), Pressure.Even, .1f);
            // The rails follow the deck's arch, whose middle is raised by 15: the far rail passes
            // 8 above that at -23, the near one 8 below it at -7.
            brush.Line([at - way * half + (0, -7), at + (0, -23), at + way * half + (0, -7)], 3, Palette.Ink, Pressure.Even, .2f);
            brush.Line([at - way * half + (0, 8), at + (0, -7), at + way * half + (0, 8)], 3, Palette.Ink, Pressure.Even, .2f);
            return;
        }
    }

    /// <summary>A lamp on a post, with a roof against the mist. The game lights it.</summary>
    private void WaysideLamp(Spot foot)
    {
        brush.Wash(Shape.Oval(foot + (2, 0), 16, 5), Palette.Ink.Thin(.35f), 1.5f, .3f, 0);
        // The lamp is stacked upwards from its foot: post to 13, glass house from there to 21,
        // roof to 25.
        brush.Band([foot, foot + (0, -7), foot + (0, -13)], 2.4f, Palette.Of("#7C4A2E"), .9f);
        var house = Shape.Sharp(foot + (-4.5f, -13), foot + (-5, -21), foot + (5, -21), foot + (4.5f, -13));
        brush.Fill(house, Palette.Of("#F6E7C0"));
        brush.Edge(house, 1.3f, Palette.Ink.Thin(.9f));
        brush.Line([foot + (-8, -21), foot + (0, -25), foot + (8, -21)], 3.4f, Palette.Of("#6B3B28"), Pressure.Swell, .2f);
    }

    private void RaiseMountains()
    {
        // The grid runs past the sides and the bottom of the sheet, so a mountain whose foot is
        // outside can still show its slopes or its top.
        for (var y = 30f; y < Height + 60; y += 52)
        {
            for (var x = -60f; x < Width + 90; x += 92)
            {
                Spot foot = (x + brush.Sway(34), y + brush.Sway(20));
                // Distance to the left, right or top edge, whichever is least. The top counts 1.3
                // times, so its rim ends near Y 92, and the bottom does not count at all. Feet
                // outside the sheet at the sides come out negative and belong to the rim.
                var edge = MathF.Min(MathF.Min(foot.X, Width - foot.X), foot.Y * 1.3f);
                var region = terrain.RegionAt(foot);
                // The rim is high in any country. Elsewhere the roll of .62 applies to all three
                // named regions, because the pattern after "is" ends before the &&. The dice are
                // not rolled for the rim or for other regions.
                var isHigh = edge < 120 || region is "region.snowsill" or "region.ramshorn" or "region.kilnback" && brush.Chance() < .62f;
                if (!isHigh)
                    continue;

                // Below Y 1000 heights shrink to three quarters, so a rim mountain there is 82 to
                // 142 tall instead of 110 to 190.
                var tall = (edge < 120 ? brush.Between(110, 190) : brush.Between(70, 135)) * (foot.Y > 1000 ? .75f : 1);
                var wide = tall * brush.Between(1.25f, 1.7f);
                if (!terrain.IsFree(foot, wide * .8f, tall))
                    continue;

                // Claims the middle 72 per cent of the width, so plants may still stand at the
                // ends of the slopes. At foot (500, 400), 150 wide and 100 tall, that is X 446 to
                // 554 and Y 315 to 406.
                taken.Add(new SKRect(foot.X - wide * .36f, foot.Y - tall * .85f, foot.X + wide * .36f, foot.Y + 6));
                things.Add((foot.Y, () => Mountain(foot, wide, tall, region)));
            }
        }
    }

    private void Mountain(Spot foot, float wide, float tall, string region)
    {
        // Rim mountains in the other countries have no rock colour of their own and pass null to
        // the brush.
        var rock = region switch
        {
            "region.snowsill" => Palette.Of("#8FA9B5"),
            "region.ramshorn" => Palette.Of("#6F7A70"),
            "region.kilnback" => Palette.Of("#A5674A"),
            _ => (SKColor?)null,
        };
        brush.Peak(foot, wide, tall, .05f, rock: rock, snow: region == "region.snowsill" ? Snow : null);
        // About half the mountains get mist at the foot. It belongs to the same action, so
        // whatever stands nearer is drawn over it.
        if (brush.Chance() < .5f)
            brush.Mist(foot + (brush.Sway(30), 4), wide * 1.2f, 22, .6f);
    }

    /// <summary>Fields, woods, reeds and stones: whatever the country is known for.</summary>
    private void Grow()
    {
        for (var y = 40f; y < Height; y += 22)
        {
            for (var x = 10f; x < Width; x += 30)
            {
                Spot foot = (x + brush.Sway(14), y + brush.Sway(10));
                // One roll serves all cases of a cell, and they are tried from the top, so their
                // limits form bands. In ramshorn .05 gives a tree, .12 a stone and .5 nothing.
                var luck = brush.Chance();
                switch (terrain.RegionAt(foot))
                {
                    // No luck is asked here: every cell in a thick patch tries for a tree. Thick
                    // averages two slow noises over the position, so neighbouring cells tend to
                    // agree, and a higher limit leaves fewer patches.
                    case "region.hushwood" when Thick(foot, .36f):
                        Plant(foot, 26, 30, () => Tree(foot, 27, .72f));
                        break;
                    case "region.snowsill" when luck < .2f:
                        Plant(foot, 20, 26, () => SnowyPine(foot));
                        break;
                    case "region.ramshorn" when luck < .1f:
                        Plant(foot, 20, 26, () => Tree(foot, 20, .9f));
                        break;
                    case "region.ramshorn" when luck < .17f:
                        Plant(foot, 24, 14, () => Stone(foot));
                        break;
                    case "region.kilnback" when luck < .07f:
                        Plant(foot, 22, 40, () => Steam(foot));
                        break;
                    case "region.kilnback" when luck < .17f:
                        Plant(foot, 20, 26, () => brush.SmallTree(foot, 21, Palette.Of("#B9673A")));
                        break;
                    case "region.barleydown" when Thick(foot, .3f) && luck < .4f:
                        Plant(foot, 126, 44, () => Barley(foot));
                        break;
                    // Starts where the barley's band ends, so a cell never qualifies for both. A
                    // roll of .2 outside a thick patch leaves the ground bare.
                    case "region.barleydown" when luck is > .4f and < .455f:
                        Plant(foot, 120, 30, () => Hill(foot));
                        break;
                    case "region.barleydown" when luck is > .9f:
                        Plant(foot, 22, 26, () => Tree(foot, 22, .25f));
                        break;
                    case "region.fogfen" when luck < .1f:
                        Plant(foot, 60, 18, () => Pool(foot));
                        break;
                    case "region.fogfen" when luck < .42f:
                        Plant(foot, 16, 18, () => Reeds(foot));
                        break;
                    case "region.lastwater" when luck < .16f:
                        Plant(foot, 22, 26, () => brush.SmallTree(foot, 23, Palette.Of("#7FA06A")));
                        break;
                    default:
                        // Reached by any cell that no case above accepted. Barleydown gets no
                        // tufts, since its trees already take every roll above .9.
                        if (luck > .93f)
                            Plant(foot, 10, 8, () => brush.Tuft(foot));
                        break;
                }
            }
        }
    }

    /// <summary>Woods and fields come in patches.</summary>
    private static bool Thick(Spot spot, float least) =>
        (Noise.Smooth(spot.X * .009f + spot.Y * .002f, 71) + Noise.Smooth(spot.Y * .011f - spot.X * .003f, 72)) / 2 > least;

    private void Plant(Spot foot, float width, float height, Action draw)
    {
        // The footprint is shallow, from .4 of the height above the foot to 2 below it, so a plant
        // may rise in front of taken ground behind it.
        var ground = new SKRect(foot.X - width / 2, foot.Y - height * .4f, foot.X + width / 2, foot.Y + 2);
        if (!terrain.IsFree(foot, width, height) || taken.Any(ground.IntersectsWith))
            return;

        // Barley, hills and pools claim their ground. Smaller plants do not, so trees can crowd
        // together, and a field planted later may overlap them.
        if (width > 50)
            taken.Add(ground);
        things.Add((foot.Y, draw));
    }

    private void Tree(Spot foot, float height, float pines)
    {
        // The third argument is the chance of a pine. With .72 in hushwood, 28 in 100 are leafy
        // trees, and about 4 in 100 are the rust-coloured ones.
        if (brush.Chance() < pines)
            brush.SmallPine(foot, height * brush.Between(.85f, 1.3f));
        else
            brush.SmallTree(foot, height * brush.Between(.8f, 1.1f), Palette.Of(brush.Chance() < .14f ? "#B9673A" : "#5F7F5A"));
    }

    private void SnowyPine(Spot foot)
    {
        var height = brush.Between(19, 29);
        brush.SmallPine(foot, height);
        // Snow lies in four bows from the top down, each lower and wider. On a pine 20 high they
        // sit 20, 16.9, 13.8 and 10.7 above the foot and reach 2 to 5.3 to each side.
        for (var tier = 0; tier < 4; tier++)
        {
            var reach = height * (.1f + .055f * tier);
            var y = foot.Y - height * (1 - .155f * tier);
            brush.Line([(foot.X - reach, y + height * .04f), (foot.X, y - height * .04f), (foot.X + reach, y + height * .03f)], height * .08f, Snow, roughness: .5f);
        }
    }

    private void Steam(Spot foot)
    {
        brush.Wash(Shape.Oval(foot, 26, 9), Palette.Of("#6F9CA8").Thin(.8f), 1.2f, .3f, .5f);
        // Each puff is higher, larger and fainter than the last: opacity falls from .62 to .26
        // while the rise grows from 9 to 39.
        for (var i = 0; i < 4; i++)
            brush.Glow(Shape.Oval(foot + (brush.Sway(6) + i * 3, -9 - i * 10), 12 + i * 6, 10 + i * 4), Snow.Thin(.62f - i * .12f), 4);
    }

    private void Stone(Spot foot)
    {
        var (wide, high) = (brush.Between(9, 19), brush.Between(7, 14));
        var stone = Shape.Sharp(
            foot + (-wide, 0), foot + (-wide * .7f, -high * .7f), foot + (-wide * .1f, -high), foot + (wide * .6f, -high * .75f), foot + (wide, 0),
            foot + (0, 2));
        brush.Fill(stone, Palette.Of("#CFC5AD"));
        // The shade covers a rough block on the right, and the clip trims it to the stone.
        using (brush.Inside(stone))
            brush.Wash(Shape.Sharp(foot + (0, -high), foot + (wide, -high), foot + (wide, 3), foot + (wide * .2f, 3)), Palette.Of("#6E6A5C").Thin(.7f), 1, .3f, 0);
        brush.Edge(stone, 1.7f, Palette.Ink.Thin(.85f));
    }

    /// <summary>A soft hill, no higher than a house.</summary>
    private void Hill(Spot foot)
    {
        var (wide, high) = (brush.Between(46, 76), brush.Between(17, 30));
        Spot[] back = [foot + (-wide, 0), foot + (-wide * .5f, -high * .75f), foot + (brush.Sway(6), -high), foot + (wide * .5f, -high * .7f), foot + (wide, 0)];
        var hill = new Shape([.. Curve.Open(back)]);
        // Paper colour goes under the thinned green, so that things drawn earlier behind the hill
        // show through less.
        brush.Wash(hill, Palette.MapPaper, 1, 0, 0, fade: Fade.Down(foot.Y - high, foot.Y));
        brush.Wash(hill, Palette.Of("#A9B06A").Thin(.75f), 1.4f, .4f, .2f, .03f, Fade.Down(foot.Y - high, foot.Y + 2, 1, .1f));
        // Only the crest is inked. The base has no line and runs out into the ground.
        brush.Line(back, 2.4f, Palette.Of("#4D5A34").Thin(.8f), roughness: .6f);
        for (var i = 0; i < 7; i++)
        {
            var at = foot + (brush.Sway(wide * .6f), -high * brush.Between(.2f, .7f));
            brush.Line([at, at + (4, 3), at + (9, 8)], 1.6f, Palette.Of("#5C6A3C").Thin(.6f), Pressure.Nail);
        }
    }

    private void Barley(Spot foot)
    {
        for (var strip = 0; strip < 4; strip++)
        {
            var left = foot + (-56 + strip * 28, -24);
            // The lean runs from -4.5 to 4.5 across the four strips, so the field spreads towards
            // the viewer: 109 wide at the top and 119 at the bottom, within the 126 that Grow
            // reserves.
            var lean = (strip - 1.5f) * 3;
            var field = Shape.Sharp(left + (1, 0), left + (26, -1), left + (27 + lean, 22), left + (1 + lean, 22));
            brush.Wash(field, Palette.Of(brush.Pick("#D9BE6A", "#C9B56E", "#A9B877", "#E0CB85")).Thin(.85f), 1, .35f, .4f);
            // Each row shifts by its part of the lean, and so keeps in line with the slanting
            // sides.
            for (var row = 0; row < 4; row++)
                brush.Line(
                    [left + (3 + lean * row / 4, 3 + row * 5.2f), left + (14 + lean * row / 4, 2 + row * 5.2f), left + (25 + lean * row / 4, 3 + row * 5.2f)],
                    1.3f, Palette.Of("#7A6A34").Thin(.55f), Pressure.Even, .7f);
        }
    }

    private void Pool(Spot foot)
    {
        var pool = Shape.Oval(foot, brush.Between(36, 66), brush.Between(11, 19));
        brush.Wash(pool, Palette.Of("#E9E7D6"), 1, 0, 0);
        brush.Wash(pool, Palette.Water.Thin(.7f), 1.4f, .4f, .5f);
        // These reeds are drawn at once rather than queued, because they must lie over this pool's
        // water.
        for (var i = 0; i < 4; i++)
            Reeds(foot + (brush.Sway(30), 5 + brush.Sway(3)));
    }

    private void Reeds(Spot foot)
    {
        for (var i = 0; i < 5; i++)
        {
            // Tips stand 3.4 apart and roots 1.5, which opens the stalks into a fan. The first,
            // third and fifth carry a brown head.
            var tip = foot + ((i - 2) * 3.4f + brush.Sway(2), -brush.Between(11, 20));
            brush.Line([foot + ((i - 2) * 1.5f, 0), foot.Towards(tip, .5f), tip], 1.5f, Palette.Of("#5C7A5E").Thin(.85f), Pressure.Nail);
            if (i % 2 == 0)
                brush.Line([tip + (0, 1), tip + (0, 3), tip + (0, 5)], 3, Palette.Of("#7A5233"), Pressure.Swell);
        }
    }

    /// <summary>The mist rises from the fen, hides the edges and keeps some of the land to itself.</summary>
    private void LayMist()
    {
        // Ten banks lie along the rim of the sheet, then eight inland. Being last, they veil
        // whatever is beneath them, mountains and trees included.
        foreach (var (at, width, height, opacity) in new (Spot, float, float, float)[]
        {
            ((300, 30), 900, 60, .8f), ((1300, 16), 900, 40, .7f), ((2250, 30), 800, 60, .8f),
            ((20, 700), 300, 120, .7f), ((2550, 760), 280, 120, .7f), ((10, 1560), 420, 200, .9f), ((2540, 1760), 520, 220, .95f),
            ((400, 1900), 1100, 110, .95f), ((1500, 1912), 1200, 70, .8f), ((2200, 1900), 900, 130, .95f),
            ((2260, 1400), 420, 44, .55f), ((2000, 1110), 360, 32, .45f), ((2420, 1180), 320, 44, .55f), ((2380, 1590), 420, 70, .8f),
            ((760, 420), 380, 34, .5f), ((1480, 400), 420, 34, .5f), ((560, 900), 460, 32, .4f), ((1740, 780), 360, 30, .45f),
        })
            brush.Mist(at, width, height, opacity);
    }
}
