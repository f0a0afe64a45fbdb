/*
 * Draws the icons for resources and for the purse. Works ties each id to a drawing method, and
 * Good wraps that method in a picture, scales the brush and passes it a Still. The methods then
 * build the object from Still's shapes, marks and sticks on the 64-unit grid. Order matters
 * throughout: what is drawn later covers what came before, so parts at the back come first. Books
 * draws with the same Still but sets its own scale.
 */
namespace Mistvale.Artist;

/// <summary>What lies in the stores and in the purse: our own drawings, on a square of 64 units.</summary>
internal static class Goods
{
    /// <summary>
    /// The ids keep similar goods apart: resource.merit uses Merit, while purse.merit uses
    /// RoadMerit. The list is built anew on each read.
    /// </summary>
    public static IEnumerable<Work> Works =>
    [
        Good("resource.grain", Grain),
        Good("resource.silver", Silver),
        Good("resource.iron", Iron),
        Good("resource.herbs", Herbs),
        Good("resource.lore", Lore),
        Good("resource.merit", Merit),
        Good("resource.jade", Jade),
        Good("resource.amber", Amber),
        Good("resource.lots", Lots),
        Good("resource.stamina", Stamina),
        Good("resource.wisdom", Wisdom),
        Good("purse.coppers", Coppers),
        Good("purse.provisions", Provisions),
        Good("purse.morale", Morale),
        Good("purse.lessons", Lessons),
        Good("purse.merit", RoadMerit),
        Good("purse.coins", RoadCoins),
        Good("purse.tickets", Tickets),
    ];

    public static Picture Good(string id, Action<Still> draw) => Icons.Thing(id, brush =>
    {
        // Brings 64 units down to 38, so drawing methods can keep to whole grid numbers. The scale
        // must stay in force until draw returns.
        using (brush.Moved(1, 1, 38 / 64f))
            draw(new Still(brush));
    });

    private static void Grain(Still still)
    {
        // The sack's body starts at y = 22 and its neck reaches down to 23, so the two overlap,
        // and the red tie drawn next hides the seam.
        still.Thing(Shape.Soft((20, 22), (10, 40), (14, 58), (50, 58), (54, 40), (44, 22)), "#D2A75C");
        still.Thing(Shape.Soft((20, 20), (18, 8), (32, 12), (46, 8), (44, 20), (32, 23)), "#E3C07A");
        still.Mark(6, "#A93226", (17, 22), (32, 26), (47, 22));
        still.Mark(4, "#6B4A1A", (32, 34), (32, 44), (32, 52));
        // This stroke and its mirror image end at (32, 46), on the upright one, so the three read
        // as a single ear.
        still.Mark(4, "#6B4A1A", (24, 40), (28, 44), (32, 46));
        still.Mark(4, "#6B4A1A", (40, 40), (36, 44), (32, 46));
    }

    /// <summary>A ribbon that somebody pins on.</summary>
    private static void RoadMerit(Still still)
    {
        // The tails start at y = 34 to 38, while the disc, 38 wide around y = 23, reaches down to
        // 42. Drawn afterwards, it hides their upper ends.
        still.Thing(Shape.Sharp((20, 34), (31, 38), (27, 61), (20, 54), (12, 58)), "#35607A");
        still.Thing(Shape.Sharp((44, 34), (33, 38), (37, 61), (44, 54), (52, 58)), "#35607A");
        still.Thing(Shape.Oval((32, 23), 38, 38), "#C9503C");
        still.Thing(Shape.Oval((32, 23), 19, 19), "#F1E6CF", shaded: false);
    }

    /// <summary>Wooden, with a hole to string them on.</summary>
    private static void RoadCoins(Still still)
    {
        still.Thing(Shape.Oval((24, 40), 36, 36), "#7FA3A0");
        still.Thing(Shape.Oval((40, 26), 40, 40), "#68B09A");
        // The hole is a pale patch and not a real opening, so the coin behind does not show
        // through. It is centred on the front coin's middle, (40, 26).
        still.Thing(Shape.Sharp((34, 20), (46, 20), (46, 32), (34, 32)), "#F1E6CF", shaded: false);
    }

    private static void Tickets(Still still)
    {
        still.Thing(Shape.Sharp((6, 26), (50, 10), (58, 32), (14, 48)), "#F0DB98");
        // Both lines of writing climb 9 units over 24, close to the 16 over 44 of the ticket's
        // upper edge, so they look printed on the tilted paper.
        still.Mark(3.4f, "#A93226", (20, 30), (32, 26), (44, 21));
        still.Mark(3.4f, "#A93226", (23, 38), (35, 34), (47, 29));
    }

    private static void Silver(Still still)
    {
        // The hump reaches down to y = 38, but the ingot's upper edge dips only to 34. Drawing the
        // ingot second tucks the hump in behind its rim.
        still.Thing(Shape.Soft((22, 30), (32, 14), (43, 30), (32, 38)), "#E9E6DA");
        still.Thing(Shape.Soft((4, 22), (14, 30), (32, 34), (50, 30), (60, 22), (54, 46), (40, 54), (24, 54), (10, 46)), "#D8D4C6");
        still.Mark(4, "#FFFFFF", (14, 38), (22, 44), (32, 46));
    }

    private static void Iron(Still still)
    {
        still.Thing(Shape.Sharp((6, 54), (14, 38), (42, 38), (50, 54)), "#75828C");
        still.Thing(Shape.Sharp((18, 36), (26, 20), (52, 20), (60, 36)), "#93A0A8");
        still.Mark(3, "#E7EDF0", (28, 24), (39, 24), (50, 24));
        still.Mark(3, "#D3DBDF", (16, 42), (28, 42), (40, 42));
    }

    private static void Herbs(Still still)
    {
        // The stem comes first so that the leaves cover it where they join.
        still.Mark(5, "#3B4B2E", (32, 60), (32, 40), (34, 16));
        still.Thing(Shape.Soft((32, 40), (14, 36), (6, 20), (22, 22)), "#6FA173");
        still.Thing(Shape.Soft((33, 42), (48, 40), (60, 24), (44, 24)), "#5A8F66");
        still.Thing(Shape.Soft((33, 26), (25, 14), (33, 3), (42, 14)), "#86B583");
    }

    private static void Jade(Still still)
    {
        still.Thing(Shape.Oval((32, 36), 44, 44), "#68B09A");
        // As with the wooden coins, the hole is painted on, so it has to follow the disc.
        still.Thing(Shape.Oval((32, 36), 15, 15), "#F1E6CF", shaded: false);
        // The cord starts at y = 14, exactly the top of the disc: 36 less half of 44.
        still.Mark(5, "#A93226", (32, 14), (30, 6), (36, 2));
        still.Mark(4, "#D9F0E4", (16, 34), (19, 25), (27, 19));
    }

    /// <summary>A book tied shut.</summary>
    private static void Lore(Still still)
    {
        // The pages are the cover's outline moved about 4 right and 2 down, so a pale strip stays
        // visible along the right and the bottom once the cover is on.
        still.Thing(Shape.Sharp((10, 12), (48, 6), (56, 50), (18, 58)), "#F3EAD2");
        still.Thing(Shape.Sharp((6, 10), (44, 4), (52, 48), (14, 55)), "#3F6A86");
        still.Thing(Shape.Sharp((20, 15), (34, 12.5f), (37, 28), (23, 30.5f)), "#F3EAD2", shaded: false);
        still.Mark(3.4f, "#F3EAD2", (9, 14), (13, 34), (17, 52));
    }

    /// <summary>A knot of ribbon with a seal.</summary>
    private static void Merit(Still still)
    {
        // The two tails run up under the knot, which reaches y = 42 and is drawn over them; the
        // other order would lay their ends across it.
        still.Thing(Shape.Sharp((20, 30), (10, 60), (20, 54), (27, 61), (33, 34)), "#A93226");
        still.Thing(Shape.Sharp((32, 34), (37, 61), (44, 54), (54, 60), (44, 30)), "#A93226");
        still.Thing(Shape.Soft((32, 4), (43, 8), (52, 16), (52, 28), (44, 38), (32, 42), (20, 38), (12, 28), (12, 16), (21, 8)), "#E0B65A");
        still.Thing(Shape.Oval((32, 23), 19, 19), "#C9923A", shaded: false);
    }

    private static void Amber(Still still)
    {
        still.Thing(Shape.Soft((30, 6), (46, 12), (56, 30), (48, 50), (30, 58), (14, 50), (8, 32), (14, 14)), "#DF9A33");
        // The two dark strokes cross near (32, 32), inside the stone. They have no outline of
        // their own, which keeps them looking enclosed.
        still.Mark(3, "#6B3B12", (26, 38), (32, 32), (40, 30));
        still.Mark(2.4f, "#6B3B12", (30, 27), (33, 32), (38, 38));
        still.Mark(4.5f, "#FBE3A6", (16, 28), (19, 19), (28, 14));
    }

    /// <summary>Drawing sticks in their cup.</summary>
    private static void Lots(Still still)
    {
        // Feet stand 5 apart and heads 12 apart, which fans the sticks out. The feet end at y =
        // 40, below the cup's rim at 28, so the cup must be drawn after this loop to hide them.
        foreach (var (foot, head) in new[] { (26f, 15f), (31f, 27f), (36f, 39f), (41f, 51f) })
            still.Stick((foot, 40), (head, 6), 5.5f, "#E6CD94");
        // Follows the second stick, whose head is at x = 27, and marks its tip; move both
        // together.
        still.Mark(5, "#A93226", (25, 6), (27, 8), (28, 13));
        still.Thing(Shape.Sharp((12, 28), (54, 28), (50, 60), (16, 60)), "#8E4A2E");
        still.Mark(3.6f, "#D9A441", (15, 36), (33, 37), (52, 36));
    }

    /// <summary>A sandal: as far as the feet carry.</summary>
    private static void Stamina(Still still)
    {
        still.Thing(Shape.Soft((22, 4), (36, 4), (44, 18), (42, 34), (46, 50), (36, 61), (22, 59), (17, 46), (21, 32), (14, 18)), "#D7B873");
        // This strap and the next share the point (31, 12), which makes the V between the toes.
        still.Mark(5.5f, "#A93226", (16, 28), (26, 20), (31, 12));
        still.Mark(5.5f, "#A93226", (31, 12), (38, 20), (43, 30));
    }

    private static void Wisdom(Still still)
    {
        still.Thing(Shape.Soft((32, 4), (41, 16), (40, 26), (32, 31), (24, 26), (24, 16)), "#F0B84A");
        still.Mark(4, "#FFF1C2", (32, 24), (32, 19), (31, 14));
        still.Thing(Shape.Soft((6, 34), (20, 38), (44, 38), (58, 34), (50, 50), (40, 55), (24, 55), (14, 50)), "#4E7F6A");
        still.Mark(3, "#B9DCCB", (14, 42), (20, 48), (28, 50));
    }

    private static void Coppers(Still still)
    {
        foreach (var (x, y) in new[] { (22f, 42f), (42f, 38f), (30f, 22f) })
        {
            // Each coin gets its hole before the next coin is drawn, so that a later coin can
            // cover part of an earlier hole. The third reaches 15 from (30, 22) and just takes the
            // corner of the second's hole at (38, 34), about 14.4 away.
            still.Thing(Shape.Oval((x, y), 30, 30), "#C77B45");
            still.Thing(Shape.Sharp((x - 4, y - 4), (x + 4, y - 4), (x + 4, y + 4), (x - 4, y + 4)), "#F1E6CF", shaded: false);
        }
    }

    private static void Provisions(Still still)
    {
        still.Thing(Shape.Soft((8, 34), (32, 38), (56, 34), (50, 54), (32, 60), (14, 54)), "#E9E2D0");
        still.Mark(3.4f, "#35607A", (13, 44), (32, 49), (51, 44));
        still.Thing(Shape.Soft((9, 33), (18, 20), (32, 15), (46, 20), (55, 33), (32, 37)), "#FBF6EA");
        // The chopsticks come last so that they lie across the heap of rice.
        still.Stick((36, 28), (60, 4), 3.6f, "#8E4A2E");
        still.Stick((28, 26), (50, 2), 3.6f, "#8E4A2E");
    }

    private static void Morale(Still still)
    {
        still.Stick((14, 61), (14, 3), 4.5f, "#8E5A34");
        // The cloth begins only 2 units from the pole's middle line and is drawn second, so no gap
        // opens between them.
        still.Thing(Shape.Sharp((16, 6), (56, 9), (46, 21), (57, 34), (16, 36)), "#C9402F");
        still.Mark(3.4f, "#F1D9B0", (23, 14), (32, 20), (42, 21));
    }

    private static void Lessons(Still still)
    {
        still.Thing(Shape.Sharp((10, 14), (52, 14), (52, 52), (10, 52)), "#F3EAD2");
        // The rods lie over the upper and lower edges of the sheet, at y = 14 and 52, and stick
        // out at both sides, so the sheet seems to hang between them.
        still.Stick((6, 12), (57, 12), 7, "#8E4A2E");
        still.Stick((6, 54), (57, 54), 7, "#8E4A2E");
        foreach (var x in new[] { 20f, 30f, 40f })
            still.Mark(3.4f, "#2A2522", (x, 21), (x + 1, 32), (x, 44));
    }

    /// <summary>Small objects in the same hand: flat colour, a shade from the right, a line of ink around.</summary>
    internal readonly struct Still(Brush brush)
    {
        /// <summary>
        /// Fill, shade and edge must keep this order, or the colour would cover the ink. Holes,
        /// labels and paper pass shaded as false to stay flat and pale.
        /// </summary>
        public void Thing(Shape shape, string colour, bool shaded = true)
        {
            brush.Fill(shape, Palette.Of(colour));
            if (shaded)
            {
                // The shade is one fixed area on the grid, not fitted to the shape, so how dark a
                // thing gets depends on where it stands. It runs out to 70, and the clip keeps it
                // within the outline.
                using (brush.Inside(shape))
                    brush.Wash(Shape.Soft((34, 10), (70, 10), (70, 70), (20, 70), (40, 44)), Palette.Ink.Thin(.3f), 4, .2f, 0);
            }

            brush.Edge(shape, 4, Palette.Ink);
        }

        /// <summary>
        /// Paints a bare stroke with neither shade nor ink edge, for details on top of a Thing.
        /// </summary>
        public void Mark(float width, string colour, params ReadOnlySpan<Spot> through) =>
            brush.Line(through, width, Palette.Of(colour), roughness: .2f);

        /// <summary>
        /// The band gets the midpoint as a third joint: from (14, 61) to (14, 3) it also passes
        /// through (14, 32).
        /// </summary>
        public void Stick(Spot from, Spot to, float width, string colour) =>
            brush.Band([from, from.Towards(to, .5f), to], width, Palette.Of(colour), 2);
    }
}
