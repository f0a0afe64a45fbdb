/*
 * Draws the hair in two passes, HairBehind for what falls behind the head and HairOnHead for what
 * lies on it. HairOnHead either shaves the head or lays the combed cap first and then adds the
 * style, locks, band, fringe and parting over it. A hat that hides the hair leaves only the cap
 * and a woman's side locks. Jewels adds ornaments, and Flower and Feather are small drawings
 * placed by their callers. Strokes are scattered by random draws from the brush, so no two locks
 * need lie alike.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <content>Hair: a wash, a hundred combed lines over it, and single hairs that root in the skin.</content>
internal sealed partial class Portrait
{
    /// <summary>
    /// In face coordinates, just above the highest point of the skull in CombedCap, so the combed
    /// lines meet outside the cap and are cut at its edge before they form a visible knot.
    /// </summary>
    private static readonly Spot Crown = (.3f, -1.2f);

    /// <summary>
    /// A veil doesn't count as hiding: the style, fringe and jewels are still drawn with it.
    /// </summary>
    private bool IsHidden => face.Hat is not (Hat.None or Hat.Veil);

    /// <summary>
    /// Makes a new random draw at each reading, so read it once for each stroke. Kept in a variable
    /// outside a loop, it would give a whole lock a single colour.
    /// </summary>
    private SKColor Strand => brush.Chance() < .18f ? shine : hairColour;

    private void HairBehind()
    {
        // Only styles with hair hanging loose or in a mass behind need this layer; the others get
        // nothing here.
        if (face.Hair is not (Hair.Loose or Hair.Wild or Hair.HalfUp or Hair.Loops or Hair.HighTail or Hair.Bob))
            return;

        // Wild hair is spread a quarter wider, and a bob is cut to .62 of the length, so its
        // lowest wash point rises from 2.1 to about 1.3.
        var full = face.Hair == Hair.Wild ? 1.25f : 1;
        var length = face.Hair == Hair.Bob ? .62f : 1;
        brush.Wash(
            Patch(
                (.2f, -.9f), (.95f * full, -.55f), (1.12f * full, .1f), (1.15f * full, .9f * length), (1.3f * full * length, 1.75f * length),
                (.9f, 2.1f * length), (.25f, 1.8f * length), (.1f, 1 * length), (-.3f, .2f)),
            hairColour.Thin(.9f), 3, .25f, .2f, fade: new Fade(At(0, .9f * length), At(.4f, 2.1f), 1, face.Hair == Hair.Bob ? .9f : .25f));
        for (var i = 0; i < 34; i++)
        {
            // Goes from .25 to 1.1, or to about 1.31 for wild hair, so the strands keep to the
            // near side and the wash behind them.
            var x = .25f + i / 33f * .85f * full;
            brush.Line(
                On(
                    (x * .85f, .1f + Sway(.1f)), (x + .08f + Sway(.04f), .8f * length), (x + .12f + Sway(.12f), 1.4f * length),
                    (x + .1f + Sway(.2f), (1.85f + Sway(.2f)) * length)),
                brush.Between(1.6f, 4.6f), (IsOld ? Palette.Of("#6F6A64") : ink).Thin(brush.Between(.25f, .65f)));
        }
    }

    private void HairOnHead()
    {
        // A shaven head leaves early, so no lock, band or fringe can be drawn on it, whatever
        // extras the face has.
        if (face.Hair == Hair.Bald)
        {
            ShavenHead();
            return;
        }

        // The cap comes first because the knots, bands and fringe rest on it and have to cover its
        // lines.
        CombedCap();
        if (!IsHidden)
            Style();
        // Stays outside the hat test, since these locks hang below a brim. Bob is left out because
        // that style draws its own hair at both sides.
        if (face.IsWoman && face.Hair != Hair.Bob)
            SideLocks();
        if (face.Hair == Hair.Band && !IsHidden)
            BrowBand();
        if (IsHidden)
            return;
        if (face.Has(Extras.Fringe))
            Fringe();
        if (face.Has(Extras.Parting))
            Parting();
    }

    /// <summary>All hair is combed towards the crown.</summary>
    private void CombedCap()
    {
        // Lifts an old man's hairline by up to .08, from -.61 to -.69 at its highest; a woman's
        // line doesn't use it.
        var receding = IsOld ? -.08f : 0;
        Spot[] hairline = face.IsWoman
            ? On((-.82f, -.1f), (-.8f, -.3f), (-.62f, -.48f), (-.36f, -.61f), (-.02f, -.49f), (.3f, -.32f), (.46f, -.1f), (.5f, .12f), (.56f, .22f))
            : On(
                (-.8f, -.16f), (-.785f, -.36f), (-.56f, -.53f + receding), (-.28f, -.61f + receding), (.05f, -.58f + receding),
                (.33f, -.43f + receding * .5f), (.47f, -.22f), (.5f, .05f), (.545f, .14f));
        // Starts at the near ear, where the hairline ends, and returns over the back of the head
        // to the far temple. Joined in that order the two curves make one closed cap.
        Spot[] skull = On(
            (.66f, -.06f), (.8f, -.17f), (.91f, -.04f), (.9f, .2f), (1, 0), (1.06f, -.4f), (.92f, -.82f), (.55f, -1.1f), (.05f, -1.17f), (-.42f, -1.06f), (-.76f, -.74f), (-.87f, -.42f));
        var front = Curve.Open(hairline);
        var back = Curve.Open(skull);
        var cap = new Shape([.. front, .. back]);
        var crown = At(Crown.X, Crown.Y);
        brush.Wash(cap, hairColour.Thin(IsOld ? .97f : .93f), 1.6f, .22f, .2f, .03f);
        using (brush.Inside(cap))
        {
            for (var i = 0; i < 34; i++)
            {
                // Broad strokes from the first .42 of the back curve, the part behind the ear,
                // laid down before the finer ones.
                var from = Curve.Along(back, i / 33f * .42f) + (Sway(3), Sway(3));
                brush.Line(
                    [from, from * .65f + crown * .35f + (8 + Sway(4), (crown.Y - from.Y) * .15f + Sway(6)), crown],
                    brush.Between(2.4f, 5.4f), (brush.Chance() < .16f ? shine : combed).Thin(brush.Between(.5f, .9f)));
            }

            for (var i = 0; i < 70; i++)
            {
                var share = i / 69f;
                // Even strokes start from the back curve and odd ones from the hairline, so both
                // sides fill evenly while the lines meet at the crown.
                var from = (i % 2 == 0 ? Curve.Along(back, .18f + .8f * share) : Curve.Along(front, share)) + (Sway(2), Sway(2));
                // The sideways push grows with the distance from x .1 and points away from it, so
                // the lines arch over the skull like a dome.
                var bow = from.Towards(crown, .5f) + ((from.X - At(.1f, 0).X) * .22f + Sway(4), -10 + Sway(6));
                brush.Line([from, bow, crown], brush.Between(1.3f, 3.9f), (brush.Chance() < .22f ? shine : combed).Thin(brush.Between(.35f, .8f)));
            }
        }

        // Called after the block, because these hairs root on the bare skin outside the cap and
        // would be cut off within it.
        LooseHairs(front, crown);
    }

    /// <summary>Hairs at the temple and along the hairline: they make the head look drawn.</summary>
    private void LooseHairs(SKPoint[] hairline, Spot crown)
    {
        // Both arguments are already brush places, not face coordinates. This loop ignores them
        // and hangs a few wisps at the near temple, longer for a woman.
        for (var i = 0; i < 6; i++)
            brush.Line(
                On((.49f + Sway(.03f), .04f + brush.Chance() * .1f), (.47f + Sway(.05f), .22f), (.42f + Sway(.08f), .38f + brush.Chance() * (face.IsWoman ? .5f : .16f))),
                1.6f, combed.Thin(.7f), Pressure.Nail);
        for (var i = 0; i < 54; i++)
        {
            // Covers the hairline from .06 to .78 of its length and leaves its two ends free.
            var root = Curve.Along(hairline, .06f + .72f * i / 53);
            var way = (crown - root + ((root.X - At(-.1f, 0).X) * .9f, 0)).Unit;
            // Steps back from the crown by 2 to 7, out onto the forehead. The hair is 16 to 30
            // long, so it still crosses the hairline and ties cap and skin together.
            root -= way * brush.Between(2, 7);
            var length = brush.Between(16, 30);
            brush.Line(
                [root, root + way * (length * .5f) + (Sway(1), 0), root + way * length],
                brush.Between(1.5f, 2.6f), combed.Thin(brush.Between(.45f, .85f)), Pressure.Tail);
        }
    }

    /// <summary>Long locks before the ears, and an earring.</summary>
    private void SideLocks()
    {
        // Shortens a child's near locks: they end at about .6 to .8, where a grown woman's reach
        // 1.1 to 1.45. The roots stay where they are.
        var length = face.Age == AgeGroup.Child ? .55f : 1;
        for (var i = 0; i < 11; i++)
        {
            // One offset for the whole strand, so that it shifts sideways without kinking.
            var aside = Sway(.045f);
            brush.Line(
                On((.47f + aside, -.16f), (.55f + aside, .24f * length), (.5f + aside, .66f * length), (.57f + aside * 2, (1.1f + brush.Chance() * .35f) * length)),
                brush.Between(2, 5.2f), Strand.Thin(.95f));
        }

        for (var i = 0; i < 5; i++)
        {
            var aside = Sway(.02f);
            brush.Line(On((-.8f + aside, -.3f), (-.86f + aside, .05f), (-.82f + aside, .42f + brush.Chance() * .25f)), 2.4f, hairColour.Thin(.85f));
        }

        // Children leave before the earring is drawn.
        if (face.Age == AgeGroup.Child)
            return;

        brush.Line(On((.75f, .28f), (.755f, .33f), (.76f, .38f)), 2, Palette.Gold);
        brush.Dot(At(.76f, .38f), 4.6f, 7.5f, Palette.Of("#5E9C84"));
    }

    private void BrowBand()
    {
        // The band first, then two loose ends from its near end, in the same collar colour so that
        // they read as one cloth.
        brush.Band(On((-.83f, -.42f), (-.3f, -.58f), (.35f, -.5f), (.97f, -.3f)), 16, face.Collar, 2.5f);
        for (var i = 0; i < 2; i++)
            brush.Line(On((.98f, -.3f), (1.25f, -.18f + i * .12f), (1.45f, .05f + i * .2f), (1.62f + i * .02f, i * .35f)), 12, face.Collar, Pressure.Nail, .4f);
    }

    private void Fringe()
    {
        for (var i = 0; i < 46; i++)
        {
            var x = -.74f + i / 45f * 1.12f;
            // The sine gives uneven tips that don't look random, and the sway roughens them
            // further.
            var length = .3f + .06f * MathF.Sin(i * 1.3f) + Sway(.03f);
            // Highest at x -.2 and lower to both sides, following the forehead. There the top is
            // -.66 and a lock of average length ends near -.32, still above the brows.
            var top = -.66f + MathF.Abs(x + .2f) * .3f;
            brush.Line(
                On((x * .8f + .02f, top - .1f), (x + Sway(.01f), top + length * .5f), (x - .03f + Sway(.025f), top + length + .04f)),
                brush.Between(3.4f, 6), Lock.Thin(.93f), Pressure.Nail);
        }
    }

    private void Parting()
    {
        // The sign moves the roots .02 to either side of the line, which leaves a narrow gap for
        // the parting; the second value is where that side's hair ends.
        foreach (var (side, end) in new[] { (-1, -.86f), (1, .5f) })
        {
            for (var i = 0; i < 15; i++)
            {
                const float Line = -.22f;
                var aside = Sway(.035f);
                brush.Line(
                    On(
                        (Line + side * .02f, -.84f), (Line + (end - Line) * .5f + aside, -.6f + aside),
                        (Line + (end - Line) * .92f + aside, -.22f + aside), (end + aside * 1.4f, .1f + brush.Chance() * .28f)),
                    brush.Between(3, 5.8f), Lock.Thin(.93f));
            }
        }
    }

    /// <summary>
    /// Like Strand, a new draw at each reading. It also turns grey for the old, which Strand does
    /// not do by itself.
    /// </summary>
    private SKColor Lock
    {
        get
        {
            var colour = IsOld ? Palette.Of("#BDB7AD") : hairColour;
            return brush.Chance() < .15f ? colour.Lighter(.35f) : colour;
        }
    }

    private void ShavenHead()
    {
        Spot[] skull = On((-.83f, -.3f), (-.8f, -.7f), (-.45f, -1.02f), (.05f, -1.13f), (.6f, -1), (.92f, -.62f), (.95f, -.2f), (.82f, .1f));
        // The skull line runs over the top to the ear, and three points lead back across the
        // forehead to close it.
        var scalp = Shape.Soft([.. skull, .. On((.55f, 0), (.3f, -.4f), (-.3f, -.5f))]);
        brush.Fill(scalp, face.Skin);
        using (brush.Inside(scalp))
        {
            brush.Wash(
                Patch((-.7f, -.55f), (0, -.75f), (.5f, -.55f), (.62f, -.05f), (1, .1f), (1.1f, -.6f), (.5f, -1.2f), (-.5f, -1.15f), (-.9f, -.7f)),
                Palette.Of("#6E7A78").Thin(.35f), 12, .3f, 0);
            brush.Wash(Patch((.6f, -.9f), (1, -.6f), (1, .1f), (.7f, .1f), (.72f, -.5f)), face.Skin.Mix(Shade, .55f).Thin(.5f), 12, .2f, 0);
        }

        brush.Line(skull, 5.5f, Contour.Thin(.95f), Pressure.Swell, .35f);
        // Two rows of three. The integer division picks the row and the remainder the column, so
        // dot 4 lies at (-.2, -.92); the outer columns sink by .02 to follow the curve of the
        // head.
        for (var i = 0; face.Has(Extras.CrownDots) && i < 6; i++)
            brush.Dot(At(-.42f + i % 3 * .22f, -.8f - i / 3 * .12f + MathF.Abs(i % 3 - 1) * .02f), 5, 4, Palette.Of("#7A3F2C").Thin(.85f));
        for (var i = 0; IsOld && i < 3; i++)
            brush.Line(On((-.6f, -.52f - i * .08f), (-.2f, -.56f - i * .08f), (.2f, -.52f - i * .08f)), 2, Contour.Thin(.4f));
    }

    /// <summary>
    /// Takes a place that has already been through At, unlike Feather and Pin, which convert their
    /// own points.
    /// </summary>
    private void Flower(Spot middle)
    {
        // Picked once, so the five petals match.
        var petals = Palette.Of(brush.Pick("#C9463A", "#E7D9EE", "#E3A63E", "#D97F8C", "#7FA9C4"));
        for (var i = 0; i < 5; i++)
        {
            brush.Dot(Spot.OnCircle(middle, i * MathF.Tau / 5, 8), 7.5f, petals);
            brush.Dot(Spot.OnCircle(middle, i * MathF.Tau / 5, 10), 3.5f, Palette.Of("#F3D9C9").Thin(.55f));
        }

        brush.Dot(middle, 4, Palette.Of("#E3B94E"));
    }

    private void Jewels()
    {
        if (face.Has(Extras.BrowChain))
        {
            brush.Line(On((-.8f, -.36f), (-.34f, -.47f), (.36f, -.34f)), 2.6f, Palette.Gold, Pressure.Even, .1f);
            // The gold dot is the larger, so it shows as a rim round the collar-coloured stone
            // drawn over it.
            brush.Dot(At(-.36f, -.41f), 6, 8.5f, Palette.Gold);
            brush.Dot(At(-.36f, -.41f), 4.2f, 6.6f, face.Collar);
        }

        if (face.Has(Extras.Feather) && !IsHidden)
            Feather((.86f, -.62f), (1.5f, -1.46f), Palette.Of("#EDE6D4"));
        if (face.Has(Extras.Quill) && !IsHidden)
            Feather((.42f, -.02f), (1.3f, -.72f), Palette.Of("#DDE3E4"));
    }

    /// <summary>
    /// Takes face coordinates and converts them before measuring, so the vane has the same width on
    /// the brush's scale whatever the length or slant of the quill.
    /// </summary>
    private void Feather(Spot root, Spot tip, SKColor colour)
    {
        var from = At(root.X, root.Y);
        var to = At(tip.X, tip.Y);
        var aside = (to - from).Unit.Turned * 15;
        // The outline goes to the tip on one side and comes back on the other with smaller steps,
        // which makes one half of the vane broader.
        var vane = Shape.Soft(
            from.Towards(to, .12f), from.Towards(to, .4f) + aside, from.Towards(to, .8f) + aside * .8f, to, from.Towards(to, .75f) - aside * .5f,
            from.Towards(to, .35f) - aside * .6f);
        brush.Fill(vane, colour);
        brush.Edge(vane, 2.6f, ink);
        brush.Line([from, from.Towards(to, .5f) + aside * .1f, to], 3, ink.Thin(.8f), Pressure.Nail);
        // The barbs start between .22 and .77 of the quill and lie on the broader side only.
        for (var i = 2; i < 8; i++)
            brush.Line(
                [from.Towards(to, i * .11f), from.Towards(to, i * .11f + .06f) + aside * .35f, from.Towards(to, i * .11f + .1f) + aside * .7f],
                1.5f, ink.Thin(.45f), Pressure.Nail);
    }
}
