/*
 * Paints one sheet of one fighter for each call of Draw, which makes a Figure and lets DrawAll go
 * through the body from back to front. Every sheet takes the same way through the parts; the field
 * sheet decides in Cloth, InInk, Shade, Fold and Coat what each part leaves on it. The sheets fit
 * together only because they use the same shapes in the same order, so a piece must be changed for
 * all of them at once. Nothing in the object changes after the constructor.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>
/// A body in one stance, on a sheet of 640 by 704 with the feet at 652. It comes in sheets that lie on one another: the cloth, from white
/// to grey, which the game tints with the colour of a side; a coat that some wear over it, in a tint of its own; and the ink with all the
/// rest. What is nearer wipes out the ink and the coat behind it.
/// </summary>
internal sealed partial class Figure
{
    /// <summary>
    /// The pictures of the beasts have this size too, and Beast scales its drawing by this width.
    /// </summary>
    public const float Width = 640;
    public const float Height = 704;

    private const float Ground = 652;

    private readonly Brush brush;
    private readonly Stance stance;
    private readonly bool isWoman;
    private readonly FigureSheet sheet;
    /// <summary>
    /// Multiplies widths across the body, not heights: a sleeve of 24 becomes 24.96 for a man and
    /// 21.6 for a woman.
    /// </summary>
    private readonly float bulk;
    /// <summary>
    /// How far skirt, coat and belt ends trail to the left, behind the body. An offset of 56 is
    /// kept whole in a moving stance and is 25.2 in an upright one.
    /// </summary>
    private readonly float flying;
    private readonly SKColor ink = Palette.Ink;
    private readonly SKColor skin = Palette.Of("#E9C39B");

    private Figure(Brush brush, Stance stance, bool isWoman, FigureSheet sheet)
    {
        this.brush = brush;
        this.stance = stance;
        this.isWoman = isWoman;
        this.sheet = sheet;
        bulk = isWoman ? .9f : 1.04f;
        flying = stance.IsUpright ? .45f : 1;
    }

    public static void Draw(Brush brush, Stance stance, bool isWoman, FigureSheet sheet) => new Figure(brush, stance, isWoman, sheet).DrawAll();

    /// <summary>
    /// The order is what hides things. Whatever goes through Cloth wipes the ink and coat before
    /// it, so the rear arm must come first and the front arm last. The coat has to follow the
    /// torso, or the torso would wipe it away, and precede the front arm, whose sleeve cuts into
    /// it.
    /// </summary>
    private void DrawAll()
    {
        RearArm();
        if (stance.IsSeated)
        {
            Lap();
        }
        else
        {
            Legs();
            Skirt();
        }

        Torso();
        Coat();
        Collar();
        WeaponInHand();
        FrontArm();
    }

    private void InInk(Action draw)
    {
        if (sheet == FigureSheet.Ink)
            draw();
    }

    /// <summary>A piece of cloth: shaded on its own sheet; on the others it hides what lies behind, and in ink it gets its outline.</summary>
    private void Cloth(Shape shape, float shade, float outline)
    {
        if (sheet == FigureSheet.Cloth)
        {
            // Shade must lie between 0 and 1: 0 gives 255, pure white, and .26 gives 188, since
            // the cast drops the fraction.
            var grey = (byte)(255 * (1 - shade));
            brush.Wash(shape, new SKColor(grey, grey, grey), 1.6f, .1f, .3f);
            return;
        }

        // Reached for the coat sheet and the ink sheet alike; only the second gets the outline.
        brush.Wipe(shape);
        InInk(() => brush.Contour(shape, outline, ink));
    }

    /// <summary>
    /// Shadow belongs on the cloth sheet, where the tint goes over it. Lines of folds go to the ink
    /// sheet and keep their colour.
    /// </summary>
    private void Shade(float opacity, float soft, params ReadOnlySpan<Spot> places)
    {
        if (sheet == FigureSheet.Cloth)
            brush.Wash(Shape.Soft(places), SKColors.Black.Thin(opacity), soft, .3f, 0);
    }

    private void Fold(float width, params ReadOnlySpan<Spot> through)
    {
        if (sheet == FigureSheet.Ink)
            brush.Line(through, width, ink.Thin(.85f), Pressure.Nail, .4f);
    }

    /// <summary>An arm or a leg, with its half-width at both ends and in the middle.</summary>
    private static Shape Limb(Spot from, Spot bend, Spot to, float first, float middle, float last) =>
        Shape.Along([from, bend, to], share => share < .5f ? first + (middle - first) * share * 2 : middle + (last - middle) * (share - .5f) * 2).Mended();

    /// <summary>
    /// The darkest cloth of the body, because it is the farthest back. The sleeve widens towards
    /// the hand: for a man it goes from 24.96 by way of 27.04 at the elbow to 34, and is 26 wide to
    /// each side halfway down the upper arm.
    /// </summary>
    private void RearArm()
    {
        var arm = stance.Rear;
        Cloth(Limb(arm.Shoulder, arm.Elbow, arm.Hand, 24 * bulk, 26 * bulk, stance.Style == "fan" ? 50 : 34), .26f, 7);
        // A little past the end of the sleeve, or the cloth would seem to swallow the hand.
        var hand = arm.Hand.Towards(arm.Elbow, -.12f);
        Hand(hand);
        // Drawn this early, the sabre is cut off by skirt, torso and front sleeve wherever they
        // cross it.
        if (stance.Style == "sabre")
            InInk(() => Sabre(hand, stance.Weapon[0]));
    }

    private void Legs()
    {
        // Trousers and boots have colours of their own and take no tint, so they exist in ink
        // only. The rear leg is first and darker, and the skirt then wipes the upper part of both.
        InInk(() =>
        {
            Leg(stance.RearLeg, -14, .12f);
            Leg(stance.FrontLeg, 18, .34f);
        });

        void Leg(Leg leg, float aside, float light)
        {
            // The stance gives only the x of a foot; the height is the same for everybody.
            var foot = new Spot(leg.Foot, Ground);
            var trousers = Limb(stance.Hip + (aside, 0), leg.Knee, foot + (-2, -14), 30 * bulk, 27 * bulk, 15);
            brush.Wash(trousers, Palette.Of("#5A534C").Mix(Palette.Of("#D8CDB6"), light), 1, .2f, .3f);
            brush.Contour(trousers, 6, ink);
            brush.Wash(
                Shape.Soft(foot + (-20, -50), foot + (14, -50), foot + (18, -14), foot + (50, 2), foot + (44, 12), foot + (-20, 12)),
                Palette.Of("#2B2623"), 1, .1f, .1f);
        }
    }

    private void Skirt()
    {
        var hip = stance.Hip;
        // The hem is a height on the sheet, not a distance from the hip, so a lower hip makes the
        // skirt shorter.
        var hem = isWoman ? 612 : stance.Style == "fan" ? 604 : 566f;
        // The back corner shows the trailing: for a man it lies 182.88 behind the hip in a moving
        // stance and 152.08 in an upright one, while the front reaches 95.68.
        Cloth(
            Shape.Soft(
                hip + (-46 * bulk, -36), hip + (-66 * bulk, 30), (hip.X - 96 * bulk - 34 * flying, hem - 46), (hip.X - 122 * bulk - 56 * flying, hem + 4), (hip.X - 60 * bulk, hem - 14),
                (hip.X - 8, hem + 14), (hip.X + 44 * bulk, hem - 8), (hip.X + 92 * bulk, hem + 8), (hip.X + 82 * bulk, hem - 60), hip + (60 * bulk, 28), hip + (46 * bulk, -36)),
            .06f,
            8);
        Shade(.34f, 9, hip + (-50 * bulk, 0), hip + (-10, 20), (hip.X - 24, hem), (hip.X - 100 * bulk - 40 * flying, hem - 4), (hip.X - 84 * bulk, hem - 70));
        Fold(7, hip + (-30, -10), hip + (-48, 60), (hip.X - 80 - 30 * flying, hem - 16));
        Fold(6, hip + (-8, -8), hip + (-20, 60), (hip.X - 30 - 16 * flying, hem - 20));
        Fold(8, hip + (14, -8), hip + (22, 70), (hip.X + 14, hem - 6));
        Fold(6, hip + (32, 0), hip + (50, 60), (hip.X + 60, hem - 18));
        // The test for the sheet stands in the loop's condition, so the other sheets skip it
        // whole. Light and dark strokes take turns, three of each.
        for (var i = 0; sheet == FigureSheet.Cloth && i < 6; i++)
        {
            brush.Dry(
                [hip + (-40 + i * 15, -6), hip + (-50 + i * 20 - 10 * flying, 70), (hip.X - 76 + i * 28 - 24 * flying, hem - 16)],
                17, i % 2 == 0 ? SKColors.White.Thin(.35f) : SKColors.Black.Thin(.16f), .2f, .7f, bristle: 2);
        }
    }

    /// <summary>Knees to the fore, heels behind, and below it all a cushion.</summary>
    private void Lap()
    {
        // Only the waist follows the hip. Knees and cushion have fixed places, so the hip of a
        // seated stance must suit them.
        var hip = stance.Hip;
        // Comes before the robe, which wipes out the part of the cushion it covers.
        InInk(() =>
        {
            var cushion = Shape.Soft((150, 628), (320, 616), (500, 628), (516, 650), (480, 668), (320, 674), (166, 668), (134, 650));
            brush.Fill(cushion, Palette.Of("#8E4A3A"));
            brush.Edge(cushion, 7, ink);
        });
        Cloth(
            Shape.Soft(
                hip + (-46 * bulk, -36), hip + (-72 * bulk, 20), (178, 616), (172, 644), (300, 652), (440, 650), (488, 632), (482, 592), (430, 566),
                hip + (64, -6), hip + (46 * bulk, -36)),
            .06f,
            8);
        Shade(.34f, 9, hip + (-60, 10), hip + (-10, 40), (300, 640), (190, 640), (196, 610));
        Fold(7, hip + (20, -6), (380, 586), (462, 606));
        Fold(6, hip + (-20, 0), (290, 610), (350, 640));
        Fold(6, hip + (-44, 10), (230, 620), (200, 638));
    }

    /// <summary>
    /// Shade 0 makes this the whitest cloth. It reaches down to 16 above the hip and the skirt
    /// begins 36 above it, so the torso hides the skirt's upper edge and leaves no gap.
    /// </summary>
    private void Torso()
    {
        var (neck, hip) = (stance.Neck, stance.Hip);
        var (rear, front) = (stance.Rear.Shoulder, stance.Front.Shoulder);
        Cloth(
            Shape.Soft(
                neck + (-20, 0), rear + (-18 * bulk, -4), rear + (-22 * bulk, 40), hip + (-50 * bulk, -44), hip + (-46 * bulk, -16),
                hip + (46 * bulk, -16), hip + (48 * bulk, -44), front + (20 * bulk, 44), front + (20 * bulk, 0), neck + (22, -2)),
            0,
            7);
        Shade(.32f, 8, rear + (-18, 10), rear + (16, 20), hip + (-14, -40), hip + (-48 * bulk, -30));
    }

    /// <summary>Without sleeves, open below the belt, and short enough for the robe to be seen under it.</summary>
    private void Coat()
    {
        if (sheet != FigureSheet.Coat)
            return;

        var (neck, hip) = (stance.Neck, stance.Hip);
        var (rear, front) = (stance.Rear.Shoulder, stance.Front.Shoulder);
        var hem = hip.Y + (isWoman ? 112 : 92);
        Lay(
            Shape.Soft(
                neck + (-24, 2), rear + (-8 * bulk, 0), rear + (-14 * bulk, 44), hip + (-50 * bulk, -44), hip + (-46 * bulk, -16),
                hip + (46 * bulk, -16), hip + (48 * bulk, -44), front + (12 * bulk, 46), front + (10 * bulk, 2), neck + (24, 0)));
        // Somebody seated gets the upper part only; the panels below would hang through the lap.
        if (stance.IsSeated)
            return;

        // The two panels leave an opening that grows from 10 at the belt to about 44 at the hem
        // for a man, and there the robe is seen.
        Lay(
            Shape.Soft(
                hip + (-46 * bulk, -34), hip + (-66 * bulk, 30), (hip.X - 90 * bulk - 30 * flying, hem), (hip.X - 40 * bulk, hem + 6), (hip.X + 2, hem - 2),
                hip + (6, 20), hip + (4, -30)));
        Lay(Shape.Soft(hip + (14, -30), hip + (26, 20), (hip.X + 44 * bulk, hem - 2), (hip.X + 78 * bulk, hem - 4), hip + (60 * bulk, 28), hip + (46 * bulk, -34)));

        // White for the game to tint, with the outline on this same sheet, so that it comes and
        // goes with the coat.
        void Lay(Shape shape)
        {
            brush.Wash(shape, SKColors.White, 1.2f, .1f, .3f);
            brush.Contour(shape, 5, ink);
        }
    }

    /// <summary>
    /// Collar and belt are ink and keep their colour whatever the side. The second strip crosses
    /// over the first, and the belt lies over the seam of torso and skirt. The gold must follow the
    /// wide dark stroke it runs on.
    /// </summary>
    private void Collar() => InInk(() =>
    {
        var (neck, hip) = (stance.Neck, stance.Hip);
        var linen = Palette.Of("#F4ECDC");
        brush.Line([neck + (-16, 2), neck + (-2, 46), hip + (14, -62)], 13, linen, Pressure.Even, .1f);
        brush.Band([neck + (22, -2), neck + (8, 50), hip + (-34 * bulk, -66)], 11, linen, 4);
        brush.Line([hip + (-50 * bulk, -32), hip + (0, -22), hip + (50 * bulk, -32)], 27, ink, Pressure.Even, .12f);
        brush.Line([hip + (-46 * bulk, -32), hip + (0, -22), hip + (46 * bulk, -32)], 5, Palette.Of("#C9A24A").Thin(.9f), Pressure.Even, .12f);
        // With more flying the ends go farther back and hang less: this one ends at (-126, 70)
        // from the hip in a moving stance and at (-95.2, 81) in an upright one.
        brush.Line([hip + (-30, -20), hip + (-58 - 20 * flying, 30), hip + (-70 - 56 * flying, 90 - 20 * flying)], 14, ink, Pressure.Nail, .3f);
        brush.Line([hip + (-26, -20), hip + (-44 - 14 * flying, 40), hip + (-48 - 40 * flying, 96)], 11, ink, Pressure.Nail, .3f);
    });

    private void FrontArm()
    {
        var arm = stance.Front;
        // Half the width of the sleeve at the hand. A fan goes with wide sleeves, while palm and
        // bow have narrow ones.
        var sleeve = stance.Style switch { "fan" => 52, "palm" => 22, "bow" => 20, _ => 36f };
        // The bow arm is made of two limbs that are both 24 at the elbow, so they join without a
        // step.
        var shape = stance.Style == "bow"
            ? Limb(arm.Shoulder, arm.Shoulder.Towards(arm.Elbow, .5f), arm.Elbow, 27 * bulk, 28 * bulk, 24).Joined(Limb(arm.Elbow, arm.Elbow.Towards(arm.Hand, .5f), arm.Hand, 24, 24, sleeve))
            : Limb(arm.Shoulder, arm.Elbow, arm.Hand, 27 * bulk, 29 * bulk, sleeve);
        Cloth(shape, .02f, 7.5f);
        Fold(5, arm.Shoulder + (4, 10), arm.Shoulder.Towards(arm.Elbow, .6f), arm.Elbow + (-4, 12));
        Fold(5, arm.Elbow + (-8, -8), arm.Elbow.Towards(arm.Hand, .25f) + (-2, -2), arm.Elbow.Towards(arm.Hand, .5f));
        Shade(.25f, 5, arm.Elbow + (-14, 8), arm.Elbow.Towards(arm.Hand, .5f) + (0, 14), arm.Hand + (-8, 26), arm.Elbow + (0, 28));

        var hand = arm.Hand.Towards(arm.Elbow, -.14f);
        Hand(hand);
        if (stance.Style == "palm")
            InInk(() => OpenHand(hand));
        if (stance.IsSeated)
            InInk(() => Bowl(hand + (8, -20)));
        // Both fans are drawn here, the rear one too: painted with the rear arm, it would be wiped
        // by the torso. In the blow both are turned by a new first angle.
        if (stance.Style == "fan")
        {
            InInk(() => Fan(hand, stance.IsBlow ? -1.15f : -1.75f));
            InInk(() => Fan(stance.Rear.Hand.Towards(stance.Rear.Elbow, -.14f), stance.IsBlow ? -.7f : -2.9f));
        }
    }

    /// <summary>
    /// Holds the test for the ink sheet itself, so it may be called from anywhere. Bowl, OpenHand,
    /// Fan and Sabre have none and must be called within InInk.
    /// </summary>
    private void Hand(Spot at) => InInk(() =>
    {
        var fist = Shape.Soft(at + (-13, -10), at + (8, -13), at + (15, 2), at + (6, 14), at + (-12, 11));
        brush.Fill(fist, skin);
        brush.Edge(fist, 4, ink.Thin(.95f));
        brush.Line([at + (2, -6), at + (7, -4), at + (12, -2)], 3, ink);
    });

    private void Bowl(Spot middle)
    {
        var bowl = Shape.Soft(middle + (-26, -14), middle + (26, -14), middle + (18, 12), middle + (-18, 12));
        brush.Fill(bowl, Palette.Of("#E9E2D0"));
        brush.Edge(bowl, 4.5f, ink);
    }

    private void OpenHand(Spot at)
    {
        var palm = Shape.Soft(at + (-12, -18), at + (16, -18), at + (26, 0), at + (14, 17), at + (-12, 16));
        brush.Fill(palm, skin);
        brush.Edge(palm, 4.5f, ink);
        // The lines between the fingers draw together a little, from 9 above and below the middle
        // to 8.
        for (var i = 0; i < 3; i++)
            brush.Line([at + (8, -9 + i * 9), at + (15, -8.5f + i * 8.5f), at + (22, -8 + i * 8)], 3, ink);
        brush.Line([at + (-28, -18), at + (-27, 0), at + (-26, 18)], 12, ink, Pressure.Even, .2f);
    }
}
