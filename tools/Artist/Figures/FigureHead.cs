/*
 * Paints a head to be set on a body of Figure, from a Face or, for DrawCovered, from a hooded one
 * made up on the spot. Both ways first move and scale the brush so that the neck falls on Neck,
 * then call DrawAll. That goes from back to front: neck, long hair, back of the hood, face, hair,
 * beard and hat. Face and hair colour are set once in the constructor, and the parts only read
 * them.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>
/// Somebody's head as it is seen on the field, from the side and no larger than a thumbnail: skin, hair, hat and beard are those of the portrait.
/// The sheet has 320 by 360 units; the neck stands at (170, 230).
/// </summary>
internal sealed class FigureHead
{
    public const float Width = 320;
    public const float Height = 360;

    /// <summary>
    /// The point (7, 51) of the head's own places always lands here when nothing bends it: first 7
    /// and 51 are taken off, then the rest is scaled by 1.2. The middle of the head is then at
    /// about (162, 169).
    /// </summary>
    public static readonly Spot Neck = (170, 230);

    private readonly Brush brush;
    private readonly Face face;
    private readonly SKColor hair;
    private readonly SKColor ink = Palette.Ink;

    private FigureHead(Brush brush, Face face)
    {
        this.brush = brush;
        this.face = face;
        // Any age but Old and Ripe gets the near-black.
        hair = Palette.Of(face.Age switch { AgeGroup.Old => "#C9C4BA", AgeGroup.Ripe => "#46423F", _ => "#1E1917" });
    }

    /// <summary>Who is old carries it lower, and before him.</summary>
    public static void Draw(Brush brush, Face face)
    {
        // Without old age both values are zero. With it the neck goes to (190, 246) and the head
        // turns by 12 degrees about that point.
        var (bent, tilt) = face.Age == AgeGroup.Old ? (new Spot(20, 16), 12f) : default;
        // The order counts: the inner move is given in the head's own units and is scaled and
        // turned with it.
        using (brush.Moved(Neck.X + bent.X, Neck.Y + bent.Y, 1.2f, tilt))
        using (brush.Moved(-7, -51))
            new FigureHead(brush, face).DrawAll();
    }

    /// <summary>A hood and a black cloth; only the eyes are left.</summary>
    public static void DrawCovered(Brush brush)
    {
        var cloth = Palette.Of("#38373E");
        // Bald keeps every lock and knot from showing, and the robe gives the hood its colour.
        var head = new FigureHead(brush, new Face(IsWoman: false, AgeGroup.Grown, Hair.Bald, Hat.Hood) { Robe = cloth });
        using var larger = brush.Moved(Neck.X, Neck.Y, 1.2f);
        using var inPlace = brush.Moved(-7, -51);
        head.DrawAll();
        // Comes after everything else and begins at a height of 9 to 12, just under the eye at 1
        // to 4, so nose and mouth are covered and the eye stays free.
        head.Piece(cloth.Darker(.35f), (-16, 10), (14, 12), (37, 9), (37, 34), (20, 54), (-12, 40));
    }

    /// <summary>All places are counted from the middle of the head, which looks right.</summary>
    private void DrawAll()
    {
        // Darker than the face, as if in its shadow, and widening from 13 to 16. It comes first,
        // so that hair, jaw and beard lie over it.
        brush.Wash(Shape.Along([(-4, 28), (-6, 41), (-5, 63)], share => 13 + share * 3), face.Skin.Mix(Palette.Of("#8A5236"), .3f), .8f, .1f, 0);
        // Before the face, or the strands would run across the cheek. The back of the hood follows
        // and covers them in its turn.
        if (IsLong)
            LongHair();
        if (face.Hat == Hat.Hood)
            HoodBehind();
        brush.Fill(Shape.Soft((-26, -26), (10, -38), (34, -14), (36, 12), (24, 38), (4, 42), (-22, 20)), face.Skin);
        // The line goes round the front and the chin only; the back of the head is left to the
        // hair.
        brush.Line([(33, -14), (37, 10), (25, 38), (5, 43), (-20, 22)], 5, ink, Pressure.Swell, .3f);
        brush.Line([(10, -7), (20, -10), (31, -6)], face.IsWoman ? 4 : 6, face.Age == AgeGroup.Old ? Palette.Of("#8F8A83") : ink, Pressure.Nail, .2f);
        brush.Line([(13, 3), (21, 1), (29, 4)], 7, ink, Pressure.Swell, .2f);
        brush.Line([(20, 25), (25, 24.5f), (30, 24)], 4, Palette.Of(face.IsWoman ? "#B83A30" : "#7A3A2C"), Pressure.Even, .2f);
        // Wide enough to hide the eye, so it has to come after it.
        if (face.Has(Extras.Patch))
            brush.Line([(12, 2), (20, 3), (29, 3)], 14, ink, Pressure.Even, .1f);
        DrawHair();
        DrawBeard();
        DrawHat();
    }

    /// <summary>
    /// These have hair falling behind the head, apart from whatever DrawHair puts on top of it.
    /// </summary>
    private bool IsLong => face.Hair is Hair.Loose or Hair.Wild or Hair.Tail or Hair.HighTail or Hair.HalfUp or Hair.Loops or Hair.Braid;

    private void LongHair()
    {
        // The height at which the strands end, before sway. The x values fall from -10 to -78,
        // away from the face, because the head looks right.
        var length = face.Hair is Hair.Tail or Hair.Wild ? 62 : 100;
        for (var i = 0; i < 18; i++)
        {
            brush.Line(
                [(-10 + brush.Sway(8), -34), (-48 + brush.Sway(12), -14 + brush.Sway(10)), (-64 + brush.Sway(14), 52 + brush.Sway(16)), (-78 + brush.Sway(16), length + brush.Sway(20))],
                7, hair.Thin(.92f), Pressure.Taper, .3f);
        }
    }

    private void DrawHair()
    {
        // Fills the skull with skin and stops, so that neither cap nor ornament follows.
        if (face.Hair == Hair.Bald)
        {
            brush.Fill(Shape.Soft((-34, -14), (-18, -42), (14, -43), (32, -14), (0, -10), (-22, 16)), face.Skin);
            brush.Line([(34, -14), (14, -46), (-20, -44), (-36, -14), (-24, 20)], 5.5f, ink, Pressure.Swell, .3f);
            return;
        }

        // The two caps share brow and crown; the bob goes down to 44, the other ends at 24.
        var cap = face.Hair == Hair.Bob
            ? Shape.Soft((-38, 0), (-38, -30), (-10, -52), (22, -46), (35, -20), (16, -25), (-2, -16), (-2, 16), (-6, 44), (-38, 42))
            : Shape.Soft((-36, -2), (-38, -30), (-10, -52), (22, -46), (35, -20), (16, -25), (-2, -16), (-8, 8), (-20, 24), (-34, 18));
        brush.Wash(cap, hair, .9f, .12f, .2f);
        for (var i = 0; i < 5; i++)
            brush.Line([(18 - i * 8, -28 + i * 2), (-2 - i * 4, -42 + i * 3), (-8, -50)], 2.4f, Palette.Of("#8A827A").Thin(.7f));
        // Under any hat but a veil the cap is enough, as knots and loops would stick out through
        // the hat. The band goes with them. The veil covers only the lower face and hides no hair.
        if (face.Hat is not (Hat.None or Hat.Veil))
            return;

        switch (face.Hair)
        {
            // The sine lets the tufts follow the skull: the roots are at -38 at both ends and at
            // about -46 in the middle.
            case Hair.Cropped or Hair.Bob or Hair.Wild:
                for (var i = 0; i < 12; i++)
                    brush.Line(
                        [(-34 + i * 5, -38 - MathF.Sin(i * .27f) * 8), (-36 + i * 5.6f, -46 - MathF.Sin(i * .27f) * 9), (-36 + i * 6, -54 - MathF.Sin(i * .27f) * 9)],
                        5, hair, Pressure.Nail);
                break;
            case Hair.Loops:
                brush.Edge(Shape.Oval((-16, -68), 20, 40), 7, hair);
                brush.Edge(Shape.Oval((12, -66), 20, 40), 7, hair);
                break;
            case Hair.TwinKnots:
                Knot((-24, -52), 13);
                Knot((14, -54), 13);
                break;
            case Hair.CrownBraid:
                // Seven knots in an arch, from -36 at the ends to -54 at the fourth.
                for (var i = 0; i < 7; i++)
                    Knot((-34 + i * 10, -36 - MathF.Sin(i * .52f) * 18), 8);
                break;
            case Hair.Crowned:
                Knot((-6, -62), 13);
                brush.Fill(Shape.Soft((-18, -52), (-14, -78), (4, -80), (10, -52)), Palette.Of("#B8923F"));
                brush.Edge(Shape.Soft((-18, -52), (-14, -78), (4, -80), (10, -52)), 3.4f, ink);
                break;
            // Every style without a case of its own gets a topknot with a ribbon, long hair such
            // as Loose or Tail included.
            default:
                Knot((-7, -65), 15);
                brush.Line([(-24, -50), (-10, -51), (4, -50)], 8, face.Collar, Pressure.Even, .2f);
                break;
        }

        // Stands outside the switch because a band is worn together with the topknot of the
        // default case.
        if (face.Hair == Hair.Band)
        {
            brush.Band([(-38, -16), (0, -30), (36, -20)], 9, face.Collar, 2);
            foreach (var fall in new[] { 0, 14 })
                brush.Line([(-36, -16), (-58, -10 + fall), (-80, 4 + fall)], 8, face.Collar, Pressure.Nail, .3f);
        }
    }

    /// <summary>
    /// The size is about half the width: 15 gives an oval of 30 by 28.5.
    /// </summary>
    private void Knot(Spot at, float size) => brush.Wash(Shape.Oval(at, size * 2, size * 1.9f), hair, .8f, .1f, .2f);

    private void DrawBeard()
    {
        // An old beard is whiter than old hair; otherwise both are the same colour.
        var grey = face.Age == AgeGroup.Old ? Palette.Of("#E6E1D6") : hair;
        switch (face.Beard)
        {
            case Beard.None:
                return;
            case Beard.Stubble:
                brush.Wash(Shape.Soft((2, 18), (32, 18), (26, 38), (4, 42), (-10, 30)), Palette.Of("#4F5552").Thin(.4f), 3, .4f, 0);
                return;
            case Beard.Moustache:
                brush.Line([(14, 22), (22, 18), (34, 22)], 6, grey, Pressure.Swell, .3f);
                return;
            case Beard.Full:
                brush.Wash(Shape.Soft((-16, 8), (0, 18), (34, 16), (38, 34), (26, 56), (2, 58), (-16, 36)), grey, 1.4f, .3f, .2f);
                // The full beard has just covered the mouth, so it is drawn anew.
                brush.Line([(19, 27), (25, 27), (31, 26)], 4, Palette.Of("#7A2E24"), Pressure.Even);
                return;
            case Beard.Trimmed:
                brush.Fill(Shape.Soft((-12, 4), (-5, 20), (8, 32), (20, 32), (34, 28), (28, 45), (5, 49), (-18, 26)), grey);
                brush.Line([(15, 21), (24, 18), (35, 20)], 6, grey, Pressure.Swell, .2f);
                return;
        }

        // Only beards that hang get this far, as the cases above return. A length of 62 ends
        // between 85.6 and 104.2, measured from the middle of the head.
        var length = face.Beard switch { Beard.Long => 62, Beard.Three => 44, _ => 22 };
        // Roots are 2 apart and tips only 1.2, which brings the beard to a point.
        for (var i = 0; i < 9; i++)
            brush.Line(
                [(12 + i * 2, 36), (15 + i * 1.8f, 36 + length * .5f), (18 + i * 1.2f + brush.Sway(3), 36 + length * brush.Between(.8f, 1.1f))],
                5.5f, grey, Pressure.Nail, .3f);
        brush.Line([(14, 22), (22, 18), (34, 24)], 5, grey, Pressure.Swell, .3f);
    }

    /// <summary>
    /// The hat comes last and lies over the hair. Hat.None has no case and draws nothing.
    /// </summary>
    private void DrawHat()
    {
        switch (face.Hat)
        {
            case Hat.Straw or Hat.Beekeeper:
                // Used twice: closed by one more point for the straw, and open for the line along
                // the top.
                Spot[] rim = [(-94, -4), (-44, -44), (-4, -86), (10, -84), (48, -42), (92, 2)];
                // The net goes before the straw, so that the brim covers its upper edge.
                if (face.Hat == Hat.Beekeeper)
                    brush.Wash(Shape.Soft((-84, -6), (-20, -6), (-16, 46), (-28, 84), (-80, 76)), Palette.Of("#F4EEDC").Thin(.6f), 1.5f, .3f, .4f);
                brush.Wash(Shape.Soft([.. rim, (0, -8)]), Palette.Of("#CDAA6C"), .8f, .15f, .4f);
                for (var i = 0; i < 11; i++)
                    brush.Line([(3, -84), (-40 + i * 8.5f, -44), (-84 + i * 17, -6)], 3, Palette.Of("#5A3D1E").Thin(.6f), Pressure.Tail, .2f);
                brush.Line(rim, 7, ink, Pressure.Swell, .3f);
                brush.Line([(-96, -3), (0, -8), (94, 2)], 7, ink, Pressure.Swell, .3f);
                break;
            case Hat.Veil:
                // Starts below the eye, like the cloth of the covered head.
                Piece(face.Collar, (-14, 8), (14, 12), (37, 8), (36, 36), (18, 56), (-10, 40));
                break;
            case Hat.Hood:
                // The front half of the hood, open towards the face; HoodBehind has painted the
                // inside before the head.
                Piece(face.Robe, (-42, 40), (-50, -10), (-34, -52), (4, -62), (38, -38), (40, -18), (14, -28), (-12, -10), (-16, 22), (-22, 46));
                break;
            case Hat.Helmet:
                // The guard at the neck goes first, and the bowl overlaps it.
                Piece(Palette.Of("#8A5233"), (-42, -12), (-16, -14), (-14, 16), (-26, 34), (-48, 30));
                Piece(Palette.Of("#B9744A"), (-42, -14), (-36, -46), (-4, -66), (30, -50), (42, -14), (0, -20));
                brush.Line([(-2, -64), (-1, -72), (0, -82)], 7, Palette.Of("#B9744A"), Pressure.Nail);
                break;
            case Hat.Scholar:
                Piece(Palette.Of("#2B2A2C"), (-40, -18), (-40, -66), (-4, -76), (34, -66), (38, -20), (0, -28));
                break;
            case Hat.Fur:
                Piece(face.Collar, (-32, -30), (-18, -70), (14, -72), (32, -30));
                for (var i = 0; i < 40; i++)
                {
                    // Roots are strewn along the brim at about -26, and each tuft takes a chance
                    // mix of the two browns, so it hides the cap's straight lower edge.
                    Spot root = (brush.Between(-40, 38), -26 + brush.Sway(9));
                    brush.Line(
                        [root, root + (brush.Sway(5), 5), root + (brush.Sway(8), 12)], 6,
                        Palette.Of("#D9C3A0").Mix(Palette.Of("#553C28"), brush.Chance()), Pressure.Nail);
                }

                break;
            case Hat.Turban:
                Piece(face.Collar, (-44, -12), (-46, -48), (-10, -72), (30, -62), (42, -24), (0, -28));
                foreach (var y in new[] { -26, -40, -54 })
                    brush.Line([(-42, y + 4), (0, y - 8), (38, y)], 4, ink.Thin(.6f), Pressure.Swell);
                break;
            case Hat.Scarf or Hat.Cap:
                // Cap and scarf share one shape; the cap is mostly the colour of the robe, the
                // scarf wholly that of the collar, with a loose end behind the head.
                Piece(face.Hat == Hat.Cap ? face.Robe.Mix(face.Collar, .3f) : face.Collar, (-42, -8), (-42, -42), (-8, -62), (26, -54), (40, -20), (0, -26));
                if (face.Hat == Hat.Scarf)
                    Piece(face.Collar, (-38, -12), (-54, 2), (-70, 26), (-52, 24), (-36, 4));
                break;
        }
    }

    private void HoodBehind() => Piece(face.Robe.Darker(.3f), (-30, -30), (-56, 20), (-66, 84), (-20, 74), (-10, 20));

    /// <summary>
    /// The outline follows the wash, so a later piece covers the line of an earlier one where they
    /// overlap.
    /// </summary>
    private void Piece(SKColor colour, params ReadOnlySpan<Spot> places)
    {
        var piece = Shape.Soft(places);
        brush.Wash(piece, colour, .8f, .15f, .35f);
        brush.Edge(piece, 4.5f, ink);
    }
}
