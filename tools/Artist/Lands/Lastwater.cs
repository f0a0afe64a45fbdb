/*
 * Paints four scenes of a lake shore over one shared ground. Shore lays sky, islands and water,
 * runs the scene's callback for what stands on the water, then covers the near edge with beach,
 * waves, verges and reeds. What a scene paints after Shore returns stands on the beach, in front
 * of all that. Sizes, stroke lengths and haze are tied to height on the picture, and that is what
 * gives the flat water and sand their depth.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The lake that all water of the valley ends in. It keeps what it is lent.</summary>
internal static class Lastwater
{
    /// <summary>
    /// Haze for the islands, the mist and the wrecks; a wreck given 0 of it is near and clear.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#DDE4DC");

    /// <summary>A ferry stop whose ferry was stolen by rats. They run it well enough.</summary>
    public static void OtterLanding(Brush brush)
    {
        Shore(brush, () =>
        {
            Jetty(brush, (430, 270), (560, 196));
            // The posts go before the hall, which stands at 236 and so covers their tops at 226.
            foreach (var post in new[] { 800f, 850, 900, 950 })
                brush.Band([(post, 270), (post, 250), (post, 226)], 5, Palette.Of("#6B5240"), 1.5f);
            brush.Hall((876, 236), new HallPlan(170, 44, 48) { Bays = 3, Steps = 0, Roof = Palette.Of("#7A6A4A"), Wood = Palette.Of("#6B5240") });
            brush.Boat((640, 236), 46);
            brush.Boat((300, 222), 24);
            // The lantern's pole rises from the far end of the jetty, at (560, 196). Move the
            // jetty and the pole and lantern must go along.
            brush.Band([(568, 200), (568, 172), (560, 148)], 3, Palette.Of("#6B5240"), 1.2f);
            brush.PaperLantern((562, 150), 16, Palette.Of("#E3B04B"), 1);
        });
        brush.Beast("unit.marsh-rat", (56, 382), 76);
        brush.Beast("unit.marsh-rat", (1232, 396), 82, looksLeft: true);
        brush.Coil((-70, 614), 130);
        brush.Crate((1370, 684), 150);
    }

    /// <summary>Shallow water, deep pockets, sharp fins.</summary>
    public static void PearlShoals(Brush brush)
    {
        Shore(brush, () =>
        {
            for (var i = 0; i < 7; i++)
            {
                // Fins sit 150 apart, and the remainder puts them on three depths in turn, 222,
                // 236 and 250, so they make no straight row.
                Spot at = (190 + i * 150 + brush.Sway(40), 222 + i % 3 * 14);
                var fin = Shape.Soft(at + (-13, 0), at + (-2, -16), at + (9, -27), at + (8, -10), at + (13, 0));
                brush.Fill(fin, Palette.Of("#5F7C86"));
                brush.Edge(fin, 1.7f, Palette.Ink);
                // The pale ripple comes last and crosses the fin's foot, which sets it in the
                // water instead of on it.
                brush.Line([at + (-26, 2), at + (0, 4), at + (26, 2)], 2.2f, Palette.Cream.Thin(.9f));
            }

            foreach (var (x, y, width) in new[] { (300f, 252f, 260f), (760, 248, 340), (1100, 256, 240) })
                brush.Wash(Shape.Oval((x, y), width, 18), Palette.Of("#EFE3C2").Thin(.85f), 4, .3f, .2f);
        });
        foreach (var (x, y, size) in new[] { (86f, 340f, 42f), (30, 420, 62), (1206, 344, 42), (1262, 430, 64), (-90, 600, 120), (1384, 610, 126) })
        {
            // Here y is the middle of the shell, not its foot: the foot goes .42 of the size
            // lower, about half of the .86 drawn, so the shine below lands on the pearl.
            brush.Standing("oyster-pearl", (x, y + size * .42f), size * .86f, Palette.Of("#E3CDD4"));
            brush.Shine(Shape.Oval((x, y), size * .5f, size * .4f), Palette.Of("#DCD3F2").Thin(.7f), size * .14f);
        }
    }

    /// <summary>The lake has had a hundred loans, and no reminder.</summary>
    public static void HundredWrecks(Brush brush)
    {
        Shore(brush, () =>
        {
            for (var i = 0; i < 13; i++)
            {
                // Runs from 0 for the farthest to 1 for the nearest, and drives size (56 to 176),
                // height and haze (.5 to .08) together. The far ones come first, so near wrecks
                // cover them.
                var near = i / 12f;
                var size = 56 + near * 120;
                // The sine scatters the wrecks without chance, in a spread that narrows from 620
                // to 460. The first falls on 640 and the second near 1092.
                Spot at = (640 + MathF.Sin(i * 2.3f) * (620 - near * 160), 196 + near * 24);
                brush.Wreck(at + (0, size * .34f), size, .5f - near * .42f, Air);
                // A wash of water colour over the lower hull, so it must follow the wreck it
                // sinks.
                brush.Wash(Shape.Oval(at + (0, size * .43f), size * 1.3f, size * .26f), Palette.Of("#9CBBC0").Thin(.85f), 5, .3f, 0);
                if (i % 3 == 0)
                    brush.Shine(Shape.Oval(at + (size * .1f, size * .06f), 16, 14), Palette.Of("#8FD0E0").Thin(.8f), 6);
            }
        });
        brush.Lying("anchor", (-46, 462), 150, Palette.Of("#7F8A8C"), 4);
        brush.Wreck((1390, 560), 330, 0, Air);
        brush.Barrel((24, 694), 104);
    }

    /// <summary>Here the first flame was lit, and here they still argue about the oil.</summary>
    public static void OldLampHouse(Brush brush)
    {
        Shore(brush, () =>
        {
            var island = Shape.Soft((260, 276), (380, 244), (640, 226), (900, 244), (1020, 276));
            brush.Fill(island, Palette.Of("#B9BE90"));
            brush.Edge(island, 2, Palette.Ink.Thin(.8f));
            // Foot climbs as the storeys are stacked, each standing 1.32 walls above the last.
            // After the loop it has risen 171.6, to about 90, and the lamp is built from there;
            // change a wall and the lamp follows. Painting upward lets a storey cover the roof
            // beneath it.
            Spot foot = (640, 262);
            foreach (var (width, wall, bays) in new[] { (250f, 54f, 5), (196, 42, 5), (146, 34, 3) })
            {
                brush.Hall(foot, new HallPlan(width, wall, wall * .8f) { Bays = bays, Steps = 0, Roof = Palette.Of("#4A5459"), Wall = Palette.Of("#EADCC0") });
                foot += (0, -wall * 1.32f);
            }

            brush.Lamplight(foot + (0, -6), 560, Palette.Of("#FFC066").Thin(.8f));
            var lamp = Shape.Soft(foot + (-20, 8), foot + (-26, -14), foot + (0, -36), foot + (26, -14), foot + (20, 8));
            brush.Fill(lamp, Palette.Of("#F6DFA0"));
            brush.Shine(lamp, Palette.Of("#FFE9B4"), 3);
            brush.Edge(lamp, 2.4f, Palette.Ink);
        });
        foreach (var side in new[] { -1, 1 })
        {
            brush.StoneLamp((640 + side * 470, 322), 66, 1);
            brush.StoneLamp((640 + side * 610, 500), 116, 1);
        }

        brush.GreatPine((-110, 560), 460, .1f);
        brush.GreatPine((1396, 560), 460, -.1f);
    }

    /// <summary>Sky, islands, a wide water, and a beach to stand on.</summary>
    private static void Shore(Brush brush, Action onWater)
    {
        brush.Heavens(Palette.Of("#EEEDE0"), Palette.Of("#86B0BE").Thin(.9f), Palette.Of("#C9DAD6").Thin(.8f), Palette.Of("#F4E9CA").Thin(.75f));
        brush.Range((200, 186), 900, 100, 6, .68f, Air);
        brush.Range((1120, 186), 900, 110, 6, .66f, Air);
        brush.Mist((640, 188), 1900, 40, .9f, Air);
        // Ten units wider than the stage at both sides, and down to 290, below the 270 handed to
        // Floor, so the beach overlaps the water and leaves no gap.
        var water = Shape.Sharp((Stage.Left - 10, 184), (Stage.Right + 10, 184), (Stage.Right + 10, 290), (Stage.Left - 10, 290));
        brush.Fill(water, Palette.Of("#9CBDC4"));
        using (brush.Inside(water))
        {
            brush.Sky(new SKRect(Stage.Left, 184, Stage.Right, 290), Palette.Of("#DCE8E2").Thin(.9f), Palette.Of("#6F9CA8").Thin(.7f));
            for (var i = 0; i < 260; i++)
            {
                // One draw sets depth, length and thickness together. At 0 a glint lies at 186,
                // reaches 6 to either side and is 1 thick; at 1 it lies at 286, reaches 26 and is
                // 2 thick.
                var share = brush.Chance();
                Spot at = (brush.Between(Stage.Left, Stage.Right), 186 + share * 100);
                var reach = 6 + share * 20;
                brush.Line([at + (-reach, 0), at + (0, 1), at + (reach, 0)], 1 + share, Palette.Of(i % 2 == 0 ? "#F6F0DC" : "#54808E").Thin(.5f));
            }
        }

        onWater();
        brush.Floor(Palette.Of("#E9DCB8"), Palette.Of("#A9B09C"), Palette.Of("#C9A574"), 270);
        // Waves follow the floor because they lap over its edge: one dark line, then two pale
        // ones, each thinner and about 7 lower.
        for (var wave = 0; wave < 3; wave++)
        {
            Spot[] line = [(Stage.Left, 274 + wave * 7), (100, 279 + wave * 8 + brush.Sway(3)), (420, 272 + wave * 7), (760, 280 + wave * 7 + brush.Sway(3)), (1100, 273 + wave * 8), (Stage.Right, 279 + wave * 7)];
            brush.Line(line, 6 - wave, Palette.Of(wave == 0 ? "#7FA6AE" : "#FBF6E6").Thin(.7f), Pressure.Even, .7f);
        }

        for (var i = 0; i < 150; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(300, 715));
            // Ripples in the sand lengthen toward the viewer, from a reach of 10 at height 300 to
            // 39 at 715.
            var reach = 8 + (at.Y - 270) * .07f;
            brush.Line([at + (-reach, 0), at + (0, -reach * .1f), at + (reach, 0)], 1.6f, Palette.Of(i % 3 == 0 ? "#FBF3DC" : "#A98F62").Thin(.32f), roughness: .6f);
        }

        brush.Verges(Palette.Of("#A3B083"), 530, 730);
        foreach (var (x, y, size, stalks) in new[] { (20f, 356f, 64f, 14), (1258, 360, 64, 14), (-130, 470, 120, 22), (1420, 480, 120, 22), (-190, 716, 190, 26), (1480, 716, 190, 26) })
            brush.Reeds((x, y), size, stalks);
    }

    /// <summary>
    /// Near and far are the middles of the deck's two ends. The deck narrows from 60 to 15 either
    /// side, and the posts keep just within it, from 58 to 14. Alter one taper and the other must
    /// follow.
    /// </summary>
    private static void Jetty(Brush brush, Spot near, Spot far)
    {
        var deck = Shape.Sharp(near + (-60, 8), far + (-15, 0), far + (15, 0), near + (60, 8));
        for (var post = 0; post < 5; post++)
        {
            // The f matters: whole division would put the first four posts on the near end.
            var at = near.Towards(far, post / 4f);
            var wide = 58 - post * 11f;
            foreach (var side in new[] { -1, 1 })
                brush.Band([at + (side * wide, 14 - post * 2), at + (side * wide, 0), at + (side * wide, -16 + post * 2)], 6 - post * .7f, Palette.Of("#6B5240"), 1.4f);
        }

        brush.Fill(deck, Palette.Of("#B98F5F"));
        using (brush.Inside(deck))
        {
            for (var board = 0; board < 16; board++)
            {
                var at = near.Towards(far, board / 15f);
                // Boards are drawn 140 wide at any distance and the clip trims them to the deck.
                // The edge is inked after, outside the clip, so its line keeps its full width.
                brush.Line([at + (-70, 6), at + (0, 6.5f), at + (70, 6)], 1.6f, Palette.Ink.Thin(.6f), Pressure.Even);
            }
        }

        brush.Edge(deck, 2, Palette.Ink);
    }
}
