/*
 * Holds one drawing for each place id and turns each into two pictures, one for day and one for
 * the lights. Works first compares the ids with the tables of places and route stops, and then
 * wraps every drawing in a small shrink towards its ground. The drawings are actions on a brush,
 * built from the helpers at the end such as Soil, Thing, Houses and Lights. They share no state
 * but that brush, so what is painted later lies on top, and lights are placed by hand to match the
 * things they belong to.
 */
namespace Mistvale.Artist;

/// <summary>A small drawing for each place of the map that is not a seat: what one would see of it from the next hill.</summary>
internal static class Landmarks
{
    /// <summary>
    /// The drawings below are written in numbers for a sheet of 128 by 98, with 64 as the middle. A
    /// change here resizes the sheet but not what is on it.
    /// </summary>
    private const float Width = 128;
    private const float Height = 98;

    /// <summary>Where the ground of each drawing lies; the game sets it on the place's point.</summary>
    private const float Ground = 84;

    /// <summary>
    /// Works scales by this about the point (64, 84), so the middle of the ground stays put while x
    /// 0 moves to 5.12 and x 128 to 122.88.
    /// </summary>
    private const float Inwards = .92f;

    /// <summary>
    /// The key is the place's id and also its file name under "map/", so it must match the tables
    /// letter for letter. A key written twice would keep only the later drawing.
    /// </summary>
    private static readonly Dictionary<string, Action<Brush>> Drawings = new()
    {
        ["town.hayloft"] = brush =>
        {
            Soil(brush, "#EEF0EA");
            // Houses are painted in the order given, so the one with the lowest foot, 82, comes
            // last and stands in front.
            Houses(brush, "#8A9AA3", (34, 70, 40), (92, 68, 42), (62, 82, 56));
            Thing(brush, "round-straw-bale", 100, 86, 22, "#DDBE72");
            Thing(brush, "round-straw-bale", 22, 86, 18, "#DDBE72");
        },
        ["town.ropewalk"] = brush =>
        {
            Soil(brush, "#D9CDB0");
            brush.Boulder((20, 84), 34, 52, Palette.Of("#9B9382"));
            brush.Boulder((108, 84), 34, 58, Palette.Of("#9B9382"));
            // y grows downwards, so a middle point at 54 between ends at 40 and 36 makes the rope
            // sag. The second rope repeats it 12 lower.
            brush.Line([(24, 40), (64, 54), (104, 36)], 3, Palette.Of("#6B4A2C"), Pressure.Even);
            brush.Line([(24, 52), (64, 66), (104, 48)], 3, Palette.Of("#6B4A2C"), Pressure.Even);
            Houses(brush, "#5C5148", (48, 74, 34), (78, 78, 40));
        },
        ["town.evenlamp"] = brush =>
        {
            Soil(brush, "#E2B98E");
            Houses(brush, "#7A4A3A", (22, 68, 36), (104, 68, 38), (64, 58, 44), (40, 80, 46), (86, 82, 46));
            // Each lamp has the x of one house and lies 6 or 8 above its foot. Move a house and
            // its lamp must move too.
            Lights(brush, (40, 72), (86, 74), (22, 62), (104, 62), (64, 50));
            // The puffs rise, widen and fade: 12 wide at y 22 with .7, 18 at y 16 with .55, 24 at
            // y 10 with .4.
            for (var i = 0; i < 3; i++)
                brush.Glow(Shape.Oval((66 + i * 4, 22 - i * 6), 12 + i * 6, 8 + i * 3), Palette.Mist.Thin(.7f - i * .15f), 3);
        },
        ["town.wending"] = brush =>
        {
            Soil(brush, "#CFD3AC");
            brush.SmallPine((19, 80), 40);
            Houses(brush, "#4F5F4C", (28, 62, 30), (52, 70, 34), (78, 74, 38), (102, 84, 42));
            brush.SmallPine((110, 72), 34);
            brush.SmallPine((64, 60), 32);
        },
        ["town.duckford"] = brush =>
        {
            Soil(brush, "#E8D3A6");
            Houses(brush, "#8E5A48", (40, 68, 40), (84, 66, 44), (62, 78, 46));
            // The water comes before the ducks, whose feet at 90 and 92 lie within it.
            Pond(brush, 64, 88, 84);
            Thing(brush, "duck", 46, 90, 17, "#FBF4E4");
            Thing(brush, "duck", 74, 92, 14, "#E3B94E");
        },
        ["town.saltstair"] = brush =>
        {
            Soil(brush, "#B9C9C0");
            // All steps share the right edge at 116 and the bottom at 90. Each later one starts 14
            // further right and 12 higher, and covers the earlier one except for a tread of 14.
            for (var step = 0; step < 4; step++)
                brush.Fill(
                    Shape.Sharp((22 + step * 14, 90), (22 + step * 14, 82 - step * 12), (116, 82 - step * 12), (116, 90)),
                    Palette.Of(step % 2 == 0 ? "#B7AF99" : "#CBC2AA"));
            // The feet 82, 70, 58 and 46 are the tops of the four steps, so they change with the
            // 12 in the loop.
            Houses(brush, "#456A78", (34, 82, 30), (52, 70, 32), (74, 58, 32), (100, 46, 34));
            Pond(brush, 60, 86, 106);
        },
        ["town.nine-bridges"] = brush =>
        {
            Pond(brush, 64, 80, 124);
            Houses(brush, "#35607A", (24, 64, 36), (64, 56, 44), (104, 64, 38), (42, 80, 40), (86, 82, 42));
            // Each bridge is 32 wide and rises 8 in the middle: the first goes from (12, 92) over
            // (28, 84) to (44, 92).
            foreach (var x in new[] { 28f, 64, 100 })
                brush.Band([(x - 16, 92), (x, 84), (x + 16, 92)], 5, Palette.Of("#A9543A"), 1.6f);
            Lights(brush, (42, 74), (86, 76), (64, 50));
        },

        ["site.windmill-pass"] = brush =>
        {
            Soil(brush, "#EEF0EA");
            Thing(brush, "windmill", 64, 86, 72, "#C7B79A");
            Lights(brush, (64, 66));
            brush.SmallPine((22, 84), 26);
            brush.SmallPine((106, 82), 30);
        },
        ["site.rime-steps"] = brush =>
        {
            Soil(brush, "#EEF3F4");
            Thing(brush, "3d-stairs", 64, 86, 66, "#BFDCE4");
            Glimmers(brush, "#A9DDEA", (44, 76), (58, 60), (76, 44));
        },
        ["site.jade-icefall"] = brush =>
        {
            Soil(brush, "#EEF3F4");
            brush.Boulder((30, 86), 46, 64, Palette.Of("#8FA9B5"));
            brush.Boulder((98, 86), 46, 72, Palette.Of("#8FA9B5"));
            // Painted after both boulders, so that the water falls in front of their inner sides.
            Thing(brush, "waterfall", 64, 88, 58, "#7FCBB4");
            Glimmers(brush, "#8FE8C8", (64, 50), (62, 72));
        },
        ["site.tinkers-gap"] = brush =>
        {
            Soil(brush, "#D9CDB0");
            Thing(brush, "camping-tent", 38, 84, 42, "#C98A5E");
            Thing(brush, "old-wagon", 88, 88, 46, "#B98F55");
            Lights(brush, (40, 74), (66, 78));
        },
        ["site.kite-cliffs"] = brush =>
        {
            Soil(brush, "#D9CDB0");
            brush.Boulder((44, 86), 66, 58, Palette.Of("#9B9382"));
            // For something in the air the foot is only its lower edge: 46 with size 36 puts the
            // middle at y 28.
            Thing(brush, "kite", 92, 46, 36, "#C9503C");
            Thing(brush, "kite", 62, 30, 24, "#35607A");
            Lights(brush, (86, 60), (56, 40));
        },
        ["site.ironsown"] = brush =>
        {
            Soil(brush, "#CFC5AD");
            // The rows run from the back to the front, so that nearer ones overlap those behind.
            foreach (var (x, y) in new[] { (30f, 62f), (64, 58), (98, 62), (46, 76), (82, 76), (28, 90), (64, 92), (100, 90) })
            {
                // The pale shaft ends at (x + 2, y - 24). The dark crosspiece is centred close to
                // that point and the short dark end starts from it, so all three strokes move
                // together.
                brush.Band([(x, y), (x + 1, y - 13), (x + 2, y - 24)], 3.2f, Palette.Of("#B9C3C8"), 1.3f);
                brush.Line([(x - 5, y - 22), (x + 2, y - 23), (x + 9, y - 24)], 3.4f, Palette.Of("#6B3B28"), Pressure.Even);
                brush.Line([(x + 2, y - 24), (x + 2.5f, y - 28), (x + 3, y - 31)], 3.4f, Palette.Of("#6B3B28"), Pressure.Even);
            }

            // These sit at the upper ends of three of the shapes above, those with feet at (30,
            // 62), (82, 76) and (64, 92), about 28 to 30 above the foot.
            Glimmers(brush, "#B9D3E8", (31, 34), (83, 48), (65, 62));
        },
        ["place.bounty-barn"] = brush =>
        {
            Soil(brush, "#D9CDB0");
            Thing(brush, "barn", 64, 88, 66, "#A9543A");
            Lights(brush, (64, 74));
        },
        ["site.ash-ladder"] = brush =>
        {
            Soil(brush, "#D9A98A");
            brush.Peak((64, 86), 108, 70, .05f, Palette.Of("#D9A98A"), Palette.Of("#A5674A"));
            // Six rungs climb from y 82 to y 42. Their ends drift left by .8 each time, while the
            // middle point stays at x 66 and 1 higher than the ends.
            for (var rung = 0; rung < 6; rung++)
                brush.Line([(58 - rung * .8f, 82 - rung * 8), (66, 81 - rung * 8), (74 - rung * .8f, 82 - rung * 8)], 3, Palette.Of("#F1DDB0"), Pressure.Even);
            Glimmers(brush, "#F28A4A", (62, 20), (92, 80));
        },
        ["site.quarry-of-sighs"] = brush =>
        {
            Soil(brush, "#D9B795");
            Thing(brush, "stone-block", 40, 74, 38, "#CBBFA6");
            Thing(brush, "stone-block", 84, 76, 42, "#BDB097");
            Thing(brush, "stone-block", 60, 90, 36, "#D6CBB2");
            Lights(brush, (92, 78));
        },
        ["site.furnace-mouth"] = brush =>
        {
            Soil(brush, "#D9A98A");
            brush.Peak((64, 88), 118, 66, 0, Palette.Of("#D9A98A"), Palette.Of("#8E4630"));
            brush.Glow(Shape.Oval((64, 28), 26, 16), Palette.Of("#F2A04A"), 5);
            // The spots follow the bends of the stroke below at y 28, 42 and 56, so the two lists
            // belong together.
            Glimmers(brush, "#FF8A3C", (64, 28), (62, 42), (65, 56));
            brush.Line([(64, 28), (60, 42), (66, 56), (62, 72)], 6, Palette.Of("#E8682C"), Pressure.Nail, .5f);
            // The smoke is painted last and so lies over the glow. It grows from 20 to 30 wide as
            // it drifts up and to the right.
            foreach (var (x, y, size) in new[] { (62f, 22f, 20f), (70, 16, 26), (80, 11, 30) })
                brush.Wash(Shape.Oval((x, y), size, size * .55f), Palette.Of("#7C736C").Thin(.8f), 2.4f, .5f, .2f);
        },
        ["place.anvil-fair"] = brush =>
        {
            Soil(brush, "#E2B98E");
            Thing(brush, "medieval-pavilion", 34, 78, 50, "#C9503C");
            Thing(brush, "medieval-pavilion", 98, 78, 46, "#35607A");
            Thing(brush, "anvil", 66, 92, 42, "#8E979C");
            Lights(brush, (34, 66), (98, 66), (66, 78));
        },

        ["site.mushroom-court"] = brush =>
        {
            Soil(brush, "#BFCBA2");
            brush.SmallPine((22, 74), 44);
            brush.SmallPine((107, 74), 40);
            Thing(brush, "mushroom-gills", 42, 84, 40, "#D98C6A");
            Thing(brush, "mushroom-gills", 84, 86, 48, "#C9503C");
            Thing(brush, "mushroom-gills", 62, 92, 24, "#E3C07A");
            Glimmers(brush, "#BFE88A", (42, 66), (84, 64), (62, 84));
        },
        ["site.leaning-pines"] = brush =>
        {
            Soil(brush, "#BFCBA2");
            brush.GreatPine((38, 84), 76, .34f);
            brush.GreatPine((80, 88), 82, .3f);
            Lights(brush, (62, 82));
        },
        ["site.crow-parliament"] = brush =>
        {
            Soil(brush, "#BFCBA2");
            Thing(brush, "dead-wood", 64, 88, 78, "#7A6352");
            Thing(brush, "raven", 26, 88, 24, "#3A4148");
            Thing(brush, "raven", 102, 90, 26, "#3A4148");
            // A foot at 26 sets this bird on the top of the dead wood, which begins at y 10 (88
            // less 78).
            Thing(brush, "raven", 64, 26, 20, "#3A4148");
            // The eyes are placed by hand within the square that each raven fills, such as x 14 to
            // 38 and y 64 to 88 for the first. They must follow when a raven moves.
            Eyes(brush, (20, 72), (96, 74), (60, 20));
        },
        ["place.magpie-wood"] = brush =>
        {
            Soil(brush, "#BFCBA2");
            brush.Wood((64, 76), 104, 26, 13, 34, .5f);
            Thing(brush, "raven", 66, 92, 30, "#FBF4E4");
            Lights(brush, (40, 66), (88, 62));
        },

        ["site.scarecrow-field"] = brush =>
        {
            Soil(brush, "#E0CB85");
            // The field is painted in two halves. These stalks stand behind the scarecrow, and
            // those with feet from 86 to 96 come after it and hide its foot.
            Stalks(brush, 62, 90);
            brush.Scarecrow((64, 88), 74, Palette.Of("#5E7F95"));
            Stalks(brush, 86, 96);
            Lights(brush, (33, 54));
        },
        ["site.bent-orchard"] = brush =>
        {
            Soil(brush, "#D8D79B");
            foreach (var (x, foot, lean) in new[] { (36f, 82f, .34f), (92, 88, -.3f) })
            {
                brush.LeafyTree((x, foot), 74, Palette.Of("#7FA05A"), lean);
                // The fruit follows the lean of the crown: its middle is x 56.4 for the first tree
                // (36 + .34 * 60) and x 74 for the second (92 - .3 * 60).
                for (var i = 0; i < 13; i++)
                    brush.Dot((x + lean * 60 + brush.Sway(22), foot - 52 + brush.Sway(13)), 2.6f, Palette.Red);
            }

            Lights(brush, (66, 76));
        },
        ["site.giants-doorstep"] = brush =>
        {
            Soil(brush, "#D8D79B");
            Thing(brush, "dolmen", 64, 86, 76, "#BDB4A0");
            brush.House((104, 92), 20, 18);
        },
        ["place.noon-stone"] = brush =>
        {
            Soil(brush, "#E8D3A6");
            // Painted before the stone, so that the stone covers whatever part of the arc it
            // meets.
            brush.Dry(Strikes.Arc((64, 80), 52, .2f, 6.2f, .26f), 5, Palette.Of("#8C4A2B"), 0, .5f, bristle: 1.1f);
            Thing(brush, "menhir", 64, 86, 60, "#D9CFB8");
            Lights(brush, (38, 82), (90, 82));
        },

        ["site.eel-stairs"] = brush =>
        {
            Soil(brush, "#B9C9C0");
            Thing(brush, "3d-stairs", 50, 80, 52, "#B7AF99");
            // The water covers the foot of the stairs at 80, and the eel comes after it to stay
            // visible.
            Pond(brush, 70, 84, 100);
            Thing(brush, "eel", 88, 86, 32, "#5E8F8A");
            Glimmers(brush, "#8FD8E0", (88, 76));
        },
        ["site.nightjar-fen"] = brush =>
        {
            Pond(brush, 64, 84, 118);
            // The two clumps leave the water open between x 60 and 72.
            Cattails(brush, 16, 60);
            Cattails(brush, 72, 116);
            Lights(brush, (40, 50), (64, 34), (90, 48), (78, 66));
        },
        ["site.drowned-belfry"] = brush =>
        {
            Thing(brush, "church", 64, 84, 70, "#A9B0A8");
            Glimmers(brush, "#9FE0C0", (64, 42));
            // The pond must come last. It reaches from about y 72 to y 96 and so swallows the foot
            // of the church at 84.
            Pond(brush, 64, 84, 118);
        },
        ["place.mistwell"] = brush =>
        {
            Soil(brush, "#B9C9C0");
            Thing(brush, "well", 64, 88, 62, "#A9A08C");
            brush.Mist((64, 60), 76, 18, .8f);
            brush.Mist((64, 40), 60, 16, .6f);
            Glimmers(brush, "#DCE6F2", (64, 66));
        },

        ["site.otter-landing"] = brush =>
        {
            Pond(brush, 64, 82, 120);
            brush.House((30, 74), 34, 32, Palette.Of("#5C5148"));
            for (var post = 0; post < 4; post++)
                brush.Band([(48 + post * 14, 92), (48 + post * 14, 85), (48 + post * 14, 77)], 3, Palette.Of("#7A5233"), 1.2f);
            // The deck at 78 is painted after the posts, which end at 77, and so hides their tops.
            brush.Band([(38, 78), (66, 78), (98, 78)], 6, Palette.Of("#A9784A"), 1.5f);
            brush.Boat((104, 70), 15);
        },
        ["site.pearl-shoals"] = brush =>
        {
            Pond(brush, 64, 80, 120);
            Thing(brush, "oyster-pearl", 46, 86, 38, "#E3C9D2");
            Thing(brush, "oyster-pearl", 86, 82, 32, "#D9DDE6");
            Glimmers(brush, "#E6DCF4", (46, 84), (86, 80));
        },
        ["site.hundred-wrecks"] = brush =>
        {
            Thing(brush, "ship-wreck", 38, 84, 54, "#8C6A4A");
            Thing(brush, "ship-wreck", 92, 82, 50, "#7A5C42");
            // As the wrecks are already painted, the water lies over their lower parts and they
            // seem sunk.
            Pond(brush, 64, 83, 116);
            Glimmers(brush, "#9FD0E0", (40, 56), (96, 60));
        },
        ["hall.broom-yard"] = brush =>
        {
            Soil(brush, "#E0CB85");
            Houses(brush, "#9A7B3F", (34, 70, 40), (94, 70, 40));
            for (var i = 0; i < 4; i++)
            {
                // All points of a broom are offsets from this foot, with negative y going up. The
                // handle ends at -12, inside the head that starts at -15, so no gap shows.
                Spot foot = (40 + i * 16, 94);
                brush.Band([foot + (4, -44), foot + (2, -26), foot + (0, -12)], 2.6f, Palette.Of("#7A5233"), 1.2f);
                brush.Fill(Shape.Sharp(foot + (-1, -15), foot + (3, -15), foot + (7, 0), foot + (-7, 0)), Palette.Of("#D9B45E"));
                // The outline repeats the four points of the fill above, so both must be changed
                // alike.
                brush.Edge(Shape.Sharp(foot + (-1, -15), foot + (3, -15), foot + (7, 0), foot + (-7, 0)), 1.4f, Palette.Ink.Thin(.8f));
            }
        },
        ["hall.side-gate"] = brush =>
        {
            Soil(brush, "#E2B98E");
            Houses(brush, "#B4532A", (40, 72, 44), (88, 72, 44));
            // The houses leave a gap from x 62 to 66. The door, 36 wide and painted after them,
            // closes it and overlaps both.
            Thing(brush, "wooden-door", 64, 92, 36, "#3F7F73");
        },
        ["hall.crow-parliament"] = brush =>
        {
            Soil(brush, "#BFCBA2");
            Houses(brush, "#4A4048", (64, 74, 56));
            // The last raven sits on the roof: the house is about 53 high on a foot of 74, so its
            // top lies near y 21, above this foot of 34.
            foreach (var (x, foot, size) in new[] { (24f, 90f, 24f), (52, 94, 22), (80, 94, 24), (106, 90, 22), (64, 34, 20) })
                Thing(brush, "raven", x, foot, size, "#3A4148");
        },
        ["hall.feather-loft"] = brush =>
        {
            Soil(brush, "#CBD0A0");
            Houses(brush, "#7F9A86", (44, 84, 56), (90, 80, 40));
            Thing(brush, "feather", 100, 54, 38, "#F4F0E4");
        },
        ["hall.old-slippers"] = brush =>
        {
            Soil(brush, "#D9CDB0");
            Houses(brush, "#8A6F7A", (64, 76, 64));
            Thing(brush, "slippers", 64, 96, 34, "#C9503C");
        },
        ["place.halfway-inn"] = brush =>
        {
            Soil(brush, "#E8D3A6");
            Houses(brush, "#8E5A48", (48, 82, 62));
            Lights(brush, (40, 70), (58, 70));
            Thing(brush, "cooking-pot", 100, 92, 34, "#8E979C");
        },
        ["place.open-road"] = brush =>
        {
            Soil(brush, "#E8D3A6");
            Thing(brush, "wooden-sign", 64, 88, 62, "#C79A62");
            Lights(brush, (90, 62));
        },
        ["place.old-lamp-house"] = brush =>
        {
            Soil(brush, "#CBD0A0");
            // The light comes first, so that both halls stand in front of it.
            brush.Lamplight((64, 42), 42, Palette.Of("#FFD98A").Thin(.9f));
            brush.Hall((64, 88), new HallPlan(44, 24, 20) { Bays = 3, Steps = 2, Glow = .8f });
            brush.Hall((64, 46), new HallPlan(24, 16, 15) { Bays = 1, Steps = 0, Glow = 1 });
        },
    };

    /// <summary>
    /// The getter is no iterator, so a mismatch throws as soon as the property is read. The
    /// pictures themselves are only made when the result is walked through.
    /// </summary>
    public static IEnumerable<Work> Works
    {
        get
        {
            var places = Atelier.Tables.Places.Places.Where(place => place.Point is not null && place.Kind != World.PlaceKind.Seat).Select(place => place.Id).ToHashSet();
            // The set joins both sources, so a stop that is also a place counts once.
            places.UnionWith(Atelier.Tables.Route.Stops.Where(stop => !World.FactionRegistry.IsMainFaction(stop.Id)).Select(stop => stop.Id));
            // What remains is named on one side only: tables with a and b against drawings of b
            // and c leave a and c, and both are reported.
            places.SymmetricExceptWith(Drawings.Keys);
            if (places.Count > 0)
                throw new InvalidDataException($"Landmarks.cs and the tables of places must name the same. Only one of them has {string.Join(", ", places)}.");

            // Both pictures of a place run the same action. The one for the lamps takes the name
            // without "-lamps" as its seed name, since its random positions have to agree with the
            // daylight picture.
            return Drawings.SelectMany(drawing => ByDayAndNight("map/" + drawing.Key, Width, Height, brush =>
            {
                // A little smaller than the sheet, so that no roof or pond ends at its edge.
                using var inwards = brush.Moved(Width * (1 - Inwards) / 2, Ground * (1 - Inwards), Inwards);
                // Runs while the shrink is in force; it ends when this action returns.
                drawing.Value(brush);
            }));
        }
    }

    /// <summary>The drawing as the sun shows it, and another one of what shines there in the dark.</summary>
    public static IEnumerable<Picture> ByDayAndNight(string name, float width, float height, Action<Brush> draw) =>
    [
        new Picture(name + ".png", width, height, draw) { Finer = 2, Lamps = Lamps.Out },
        new Picture(name + "-lamps.jpg", width, height, draw) { Finer = 2, Lamps = Lamps.Alone, SeedName = Path.GetFileName(name) },
    ];

    /// <summary>
    /// A flat patch from x 4 to 124, reaching 22 above the ground line and 5 below. It is called
    /// before anything else in a drawing, as it would cover the feet of things already there.
    /// </summary>
    private static void Soil(Brush brush, string colour) =>
        brush.Wash(Shape.Soft((4, Ground), (64, Ground - 22), (124, Ground), (64, Ground + 5)), Palette.Of(colour).Thin(.9f), 4, .3f, 0);

    /// <summary>
    /// The emblem is placed by its middle, so half the size is taken off the foot: foot 86 and size
    /// 22 give y 75.
    /// </summary>
    private static void Thing(Brush brush, string emblem, float x, float foot, float size, string colour) =>
        brush.Drawn(emblem, (x, foot - size / 2), size, Palette.Of(colour), 2.6f);

    /// <summary>
    /// Height follows width, so a house 40 wide is 37.6 high. The list is not sorted; the caller
    /// puts the nearer houses later.
    /// </summary>
    private static void Houses(Brush brush, string roof, params ReadOnlySpan<(float X, float Foot, float Width)> houses)
    {
        foreach (var (x, foot, width) in houses)
            brush.House((x, foot), width, width * .94f, Palette.Of(roof));
    }

    private static void Pond(Brush brush, float x, float y, float width)
    {
        // The pond is seen at a slant: 120 wide gives 24 high, half of it above y and half below.
        // Callers use that to drown what they painted before.
        var pond = Shape.Oval((x, y), width, width * .2f);
        brush.Wash(pond, Palette.Water.Thin(.85f), 1.4f, .35f, .5f);
        for (var i = 0; i < 6; i++)
        {
            Spot at = (x + brush.Sway(width * .34f), y + brush.Sway(width * .06f));
            brush.Line([at + (-7, 0), at + (0, -1), at + (7, 0)], 1.4f, Palette.Cream.Thin(.8f));
        }
    }

    private static void Lights(Brush brush, params ReadOnlySpan<Spot> lamps)
    {
        foreach (var lamp in lamps)
        {
            // The wide soft halo goes first and the small core, with far less blur, on top of it.
            brush.Shine(Shape.Oval(lamp, 22, 22), Palette.Of("#FFB24E").Thin(.7f), 6);
            brush.Shine(Shape.Oval(lamp, 6, 7), Palette.Of("#FFE9B4"), .6f);
        }
    }

    /// <summary>Not everything that shines at night was lit by somebody.</summary>
    private static void Glimmers(Brush brush, string colour, params ReadOnlySpan<Spot> spots)
    {
        // Only a coloured halo and no bright core, which sets these apart from the lamps in
        // Lights.
        foreach (var spot in spots)
            brush.Shine(Shape.Oval(spot, 22, 18), Palette.Of(colour).Thin(.6f), 6);
    }

    private static void Eyes(Brush brush, params ReadOnlySpan<Spot> birds)
    {
        foreach (var bird in birds)
        {
            brush.Shine(Shape.Oval(bird, 2.2f, 2.2f), Palette.Of("#FFE58A"));
            // The given spot is the left eye; the right one lies 5 beside it.
            brush.Shine(Shape.Oval(bird + (5, 0), 2.2f, 2.2f), Palette.Of("#FFE58A"));
        }
    }

    private static void Stalks(Brush brush, float from, float to)
    {
        // Of the 46 stalks 16 are light and 30 dark. The feet spread from x 14 to 114, and only
        // the depth is left to the caller.
        for (var i = 0; i < 46; i++)
        {
            Spot foot = (brush.Between(14, 114), brush.Between(from, to));
            brush.Line([foot, foot + (1, -8), foot + (brush.Sway(4), -16)], 2.2f, Palette.Of(i % 3 == 0 ? "#F0DB98" : "#B8943C"), Pressure.Tail);
        }
    }

    private static void Cattails(Brush brush, float from, float to)
    {
        for (var i = 0; i < 16; i++)
        {
            Spot foot = (brush.Between(from, to), brush.Between(84, 94));
            // Between gives a positive height, so the minus sign makes the stem rise, by 22 to 46.
            var tip = foot + (brush.Sway(6), -brush.Between(22, 46));
            brush.Line([foot, foot.Towards(tip, .5f), tip], 1.8f, Palette.Of("#4E6A4C"), Pressure.Nail);
            // Every second stem, 8 of 16, carries a head that hangs 9 down from the tip along the
            // stem.
            if (i % 2 == 0)
                brush.Line([tip, tip + (0, 4), tip + (0, 9)], 3.6f, Palette.Of("#7A5233"), Pressure.Swell);
        }
    }
}
