/*
 * Draws what a fighter holds, in fixed colours and on the ink sheet alone. DrawAll calls
 * WeaponInHand after the collar and before the front arm, so that the front sleeve and hand close
 * over the weapon. Sabre and Fan are called from the arm methods instead, because they need
 * another depth. Where things lie comes from the points in stance.Weapon and from the hands of the
 * stance, and the helpers work along a direction of length one and the direction across it.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <content>What the hands hold.</content>
internal sealed partial class Figure
{
    private static readonly SKColor Steel = Palette.Of("#EDEBE2");
    private static readonly SKColor Brass = Palette.Of("#A87F32");

    /// <summary>
    /// The style picks the weapon; a style without a case, such as sabre, fan or palm, draws
    /// nothing here. Lance and maul read Weapon[0] and Weapon[1], so their stances must have at
    /// least two points. The rear hand is drawn again after the pole, so that its fingers lie over
    /// the wood.
    /// </summary>
    private void WeaponInHand() => InInk(() =>
    {
        switch (stance.Style)
        {
            case "lance":
                Pole(8, Palette.Of("#7A4B2A"));
                LanceHead(stance.Weapon[1], (stance.Weapon[1] - stance.Weapon[0]).Unit);
                Hand(stance.Rear.Hand);
                break;
            case "maul":
                Pole(10, Palette.Of("#A8793F"));
                MaulHead(stance.Weapon[1], (stance.Weapon[1] - stance.Weapon[0]).Unit);
                Hand(stance.Rear.Hand);
                break;
            case "chain":
                Chain();
                break;
            case "bow":
                Bow(stance.Weapon[0]);
                // The bow has a fixed place on the sheet, and so has the hand at its grip; only
                // the string follows the stance.
                Hand((505, 276));
                break;
            case "dart":
                // A negative share goes past the hand, away from the elbow: with the elbow at x 0
                // and the hand at 100, -.14 gives 114. In the blow one dart has left the front
                // hand and the rear hand is empty.
                Darts(stance.Front.Hand.Towards(stance.Front.Elbow, -.14f), -.42f, stance.IsBlow ? 2 : 3);
                if (!stance.IsBlow)
                    Darts(stance.Rear.Hand.Towards(stance.Rear.Elbow, -.12f), -1.2f, 1);
                break;
        }
    });

    private void Blade(Shape blade)
    {
        brush.Fill(blade, Steel);
        brush.Edge(blade, 4.5f, ink);
    }

    /// <summary>
    /// The curve comes from shifting both edges to the same side. At .55 of the length the outer
    /// edge is 40.7 off the straight line from hilt to tip and the inner one 3.5, while the hilt is
    /// 8.4 to either side.
    /// </summary>
    private void Sabre(Spot hilt, Spot tip)
    {
        const float Wide = 21;
        const float Bend = 26;
        var way = (tip - hilt).Unit;
        var aside = way.Turned;
        Blade(Shape.Soft(
            hilt + aside * (Wide * .4f),
            hilt.Towards(tip, .55f) + aside * (Wide * .7f + Bend),
            tip,
            hilt.Towards(tip, .8f) + aside * (Bend * .5f - Wide * .9f),
            hilt.Towards(tip, .55f) + aside * (Bend * .7f - Wide * .7f),
            hilt - aside * (Wide * .4f)));
        brush.Line([hilt + aside * 20, hilt, hilt - aside * 20], 10, Brass, Pressure.Even, .1f);
        brush.Line([hilt, hilt - way * 22, hilt - way * 44], 11, Palette.Of("#4B3022"), Pressure.Even, .1f);
        // The offsets of 16 and 40 are added in sheet units, not along the blade, so the tassel
        // hangs down however the sabre is held.
        for (var i = 0; i < 3; i++)
            brush.Line([hilt - way * 44, hilt - way * 60 + (brush.Sway(8), 16), hilt - way * 72 + (brush.Sway(12), 40)], 8, Palette.Cinnabar, Pressure.Nail, .3f);
    }

    private void Pole(float width, SKColor wood)
    {
        var (from, to) = (stance.Weapon[0], stance.Weapon[1]);
        brush.Band([from, from.Towards(to, .5f), to], width, wood, 3);
    }

    private void LanceHead(Spot at, Spot way)
    {
        var aside = way.Turned;
        for (var i = 0; i < 9; i++)
        {
            // Taken once for each hair, so that it keeps to its side: a spread of 10 becomes 12 at
            // the end. The blade is painted afterwards and hides the roots.
            var spread = brush.Sway(22);
            brush.Line([at, at - way * 18 + aside * spread + (0, 8), at - way * 34 + aside * (spread * 1.2f) + (0, 26)], 7, Palette.Cinnabar, Pressure.Nail, .3f);
        }

        Blade(Shape.Sharp(at + aside * 5, at + way * 24 + aside * 14, at + way * 82, at + way * 24 - aside * 14, at - aside * 5));
    }

    private void MaulHead(Spot at, Spot way)
    {
        // The head is drawn as if the pole pointed straight up, hence the 90 degrees: up gives -90
        // + 90, no turn at all, and a pole pointing right gives 90. From here on all places count
        // from the end of the pole.
        using var turned = brush.Moved(at.X, at.Y, 1, (MathF.Atan2(way.Y, way.X) * 180 / MathF.PI) + 90);
        brush.Wash(Shape.Torn(new SKRect(-62, -34, 62, 34), 2, 5, 7), Palette.Of("#8B8578"), 1, .25f, .5f);
        brush.Line([(-62, -30), (0, -34), (62, -30)], 7, ink, Pressure.Even, .3f);
        brush.Line([(-62, 32), (0, 34), (62, 32)], 8, ink, Pressure.Even, .3f);
        brush.Line([(-62, -32), (-64, 0), (-62, 32)], 7, ink, Pressure.Even, .3f);
        brush.Line([(62, -32), (64, 0), (62, 32)], 7, ink, Pressure.Even, .3f);
        brush.Line([(-40, -32), (-40, 0), (-40, 32)], 10, Brass, Pressure.Even, .1f);
        brush.Line([(40, -32), (40, 0), (40, 32)], 10, Brass, Pressure.Even, .1f);
    }

    private void Chain()
    {
        var (hand, end) = (stance.Weapon[0], stance.Weapon[^1]);
        var line = Curve.Open(stance.Weapon);
        const int Apart = 10;
        // Takes every tenth point of the curve and starts at the tenth, which keeps the first link
        // off the hand. Links alternate: 10 is a ring, 20 a short stroke for a link seen from its
        // edge.
        for (var i = Apart; i < line.Length; i += Apart)
        {
            Spot link = line[i];
            var way = Curve.Direction(line, i);
            if (i / Apart % 2 == 0)
                brush.Line([link - way * 12, link, link + way * 12], 6.5f, ink, Pressure.Even, .1f);
            else
                Ring(link, way);
        }

        // Painted after the links, so it covers the end of the chain.
        var ball = Shape.Soft(end + (-24, 8), end + (0, -12), end + (28, 6), end + (32, 34), end + (10, 54), end + (-18, 44));
        brush.Wash(ball, Palette.Of("#6E665C"), 1, .2f, .5f);
        brush.Edge(ball, 6, ink);
        brush.Line([end + (-10, 6), end + (2, 0), end + (12, 4)], 4, Palette.Of("#D8D2C4"));
        brush.Line([hand + (-2, 14), hand + (-10, 78), hand + (8, 158), hand + (-6, 228)], 6, Palette.Cinnabar, Pressure.Nail, .3f);

        // Turns the sheet so that the long side of the ring follows the chain; the turn ends with
        // the method.
        void Ring(Spot middle, Spot way)
        {
            using var turned = brush.Moved(middle.X, middle.Y, 1, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
            brush.Edge(Shape.Oval((0, 0), 28, 17), 6.5f, ink);
        }
    }

    /// <param name="nock">Where the string is held; after the shot it is straight.</param>
    private void Bow(Spot nock)
    {
        var cord = ink.Thin(.85f);
        // The two halves of the string meet at the nock. If that lies at x 453, like the tips of
        // the bow, the string is straight.
        brush.Line([(453, 114), new Spot(453, 114).Towards(nock, .5f), nock], 3.2f, cord, Pressure.Even, 0);
        brush.Line([nock, nock.Towards((453, 432), .5f), (453, 432)], 3.2f, cord, Pressure.Even, 0);
        brush.Band([(452, 112), (478, 128), (512, 196), (508, 270), (512, 344), (478, 416), (452, 434)], 9, Palette.Of("#8C5A30"), 4, Pressure.Swell, .15f);
        brush.Line([(507, 254), (507.5f, 275), (507, 296)], 17, Palette.Cinnabar, Pressure.Even, .1f);
        if (stance.IsBlow)
            return;

        // The arrow has fixed places at the height of 276, so a drawn stance must hold its nock
        // there for string and arrow to meet.
        brush.Line([(322, 276), (454, 276), (586, 276)], 5, Palette.Of("#4B3022"), Pressure.Even, .1f);
        brush.Fill(Shape.Sharp((582, 264), (622, 276), (582, 288)), ink);
        for (var i = 0; i < 3; i++)
            brush.Line([(330 + i * 9, 276), (324 + i * 9, 270), (318 + i * 9, 264)], 4, Palette.Of("#F4ECDC"), Pressure.Even, .1f);
    }

    private void Darts(Spot hand, float first, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Each dart is turned .34 radians from the last: three from -.42 point at -.42, -.08
            // and .26.
            var way = Spot.OnCircle((0, 0), first + i * .34f, 1);
            var aside = way.Turned;
            Blade(Shape.Sharp(hand + way * 6 + aside * 4, hand + way * 40 + aside * 9, hand + way * 78, hand + way * 40 - aside * 9, hand + way * 6 - aside * 4));
        }
    }

    private void Fan(Spot hand, float first)
    {
        const int Ribs = 14;
        var rim = new Spot[Ribs + 1];
        // Fifteen points spread over 1.9 radians, about 109 degrees; from -1.75 the fan ends at
        // .15.
        for (var i = 0; i <= Ribs; i++)
            rim[i] = Spot.OnCircle(hand, first + i * 1.9f / Ribs, 92);
        var leaf = Shape.Sharp([hand, .. rim]);
        brush.Fill(leaf, Palette.Of("#F3EAD6"));
        brush.Line(rim, 15, Palette.Cinnabar, Pressure.Even, .1f);
        brush.Edge(leaf, 4.5f, ink);
        // Only the odd points get a rib, seven in all, which leaves both sides to the outline.
        for (var i = 1; i < Ribs; i += 2)
            brush.Line([hand, hand.Towards(rim[i], .5f), rim[i]], 3, ink.Thin(.75f), Pressure.Even, .1f);
    }
}
