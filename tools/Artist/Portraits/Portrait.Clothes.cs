/*
 * Paints the neck, the robe with what is worn over it, and the weapons of a portrait on a canvas
 * of 512 by 512. Robe leads the clothes: it lays the cloth, weaves it, crosses the collars and
 * then calls a method for each extra the face has. Later strokes cover earlier ones, so the order
 * of calls is the order of the layers. Clothes are placed through Body or from middle.X, the neck
 * by the proportions of the head, and the weapons at fixed points.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <content>Neck, robe and what is worn over it.</content>
internal sealed partial class Portrait
{
    private static readonly SKColor Linen = Palette.Of("#F4ECDC");

    /// <summary>A place on the body: beyond the neck it follows the breadth and the slope of the shoulders.</summary>
    private Spot Body(float across, float y)
    {
        // Up to 72 from the middle nothing is scaled, so the collar keeps to the neck whatever the
        // shoulders are. With Shoulders at 1.05, 200 becomes 210 while 60 stays 60.
        var wide = MathF.Abs(across) > 72 ? across * build.Shoulders : across;
        // The drop is counted from 90 outwards: at 190 with a Slope of 10 it is 100 × .012 × 10 =
        // 12.
        var slope = MathF.Abs(across) > 90 ? (MathF.Abs(across) - 90) * .012f * build.Slope : 0;
        return (middle.X + wide, y + slope);
    }

    private void Neck()
    {
        // The back of the collar is drawn before the neck, which then covers its middle.
        Spot[] nape = On((-.42f, 1.14f), (-.14f, 1.02f), (.35f, .96f), (.72f, .98f), (.86f, 1.02f));
        brush.Band(nape, 18, face.Collar.Darker(.35f), 3);
        var neck = Patch((-.12f, .7f), (.55f, .45f), (.62f, 1), (.75f, 1.38f), (-.25f, 1.45f), (-.12f, 1.1f));
        brush.Wash(neck, face.Skin.Mix(Palette.Of("#9C6B4A"), .22f), 1.2f, .12f, .1f);
        // The shadow is cut wider than the neck, so it has to be clipped to the outline.
        using (brush.Inside(neck))
            brush.Wash(Patch((-.12f, .7f), (.6f, .4f), (.66f, .9f), (.2f, 1.16f), (-.14f, 1.12f)), Palette.Of("#8A5236").Thin(.5f), 5, .2f, 0);
        brush.Line(On((.58f, .62f), (.6f, .95f), (.72f, 1.25f)), 4, Contour.Thin(.8f));
        brush.Line(On((-.08f, 1.02f), (-.08f, 1.2f), (-.16f, 1.36f)), 3, Contour.Thin(.7f));
    }

    private void Robe()
    {
        // The outline runs down to 548, past the edge of the picture at 512, so its lower end does
        // not show.
        var body = Shape.Soft(
            Body(-38, 352), Body(-88, 380), Body(-150, 404), Body(-186, 446), Body(-206, 530), Body(0, 548), Body(214, 530), Body(196, 440), Body(150, 398), Body(98, 370), Body(52, 340), Body(6, 400));
        brush.Wash(body, face.Robe.Thin(.97f), 2.2f, .3f, .4f, .012f, Fade.Down(400, 520, 1, .45f));
        brush.Wash(
            Shape.Soft(Body(60, 400), Body(150, 410), Body(190, 460), Body(200, 530), Body(60, 540), Body(90, 460)),
            face.Robe.Darker(.55f).Thin(.55f), 10, .4f, 0, fade: Fade.Down(400, 520, 1, .3f));
        brush.Wash(Shape.Soft(Body(-150, 440), Body(-110, 420), Body(-96, 470), Body(-120, 540), Body(-190, 540)), face.Robe.Darker(.5f).Thin(.4f), 9, .4f, 0);
        using (brush.Inside(body))
            Weave();

        // Linen goes down before the broader collar, which leaves a pale edge of it showing.
        Band(Linen, 11, Body(-34, 352), Body(-22, 392), Body(14, 430));
        Band(Linen, 11, Body(56, 342), Body(38, 388), Body(-6, 432));
        Band(face.Collar, 19, Body(-46, 354), Body(-34, 400), Body(4, 438));
        // Laid last and drawn across to -74, this side closes over the other one.
        Band(face.Collar, 22, Body(68, 342), Body(44, 400), Body(-74, 524));

        if (face.Has(Extras.Coat))
            Coat();
        if (face.Has(Extras.RoundCollar))
            RoundCollar();
        if (face.Has(Extras.Shawl))
            Shawl();
        // The ink contours go over coat, round collar and shawl, which would otherwise hide them;
        // fur and armour come afterwards and may cover them.
        Shoulders();
        if (face.Has(Extras.Fur))
            FurCollar();
        if (face.Has(Extras.Armour))
            Armour();
    }

    private void Band(SKColor colour, float width, params ReadOnlySpan<Spot> through) => brush.Band(through, width, colour);

    /// <summary>Dry strokes that follow the fall of the cloth, dark and light in turn.</summary>
    private void Weave()
    {
        for (var i = 0; i < 16; i++)
        {
            var isLeft = i < 7;
            // Seven strokes start from -170 to -86 and nine from 66 to 186, before their sway,
            // which leaves the middle to the collars.
            var x = isLeft ? -170 + i * 14 + Sway(8) : 66 + (i - 7) * 15 + Sway(8);
            // Strokes 0, 3, 6, 9, 12 and 15 are light, the other ten dark.
            var isLight = i % 3 == 0;
            var colour = face.Robe.Mix(isLight ? Palette.Of("#FFF6E4") : Palette.Ink, isLight ? .33f : .43f).Thin(.43f);
            // The tops follow the shoulders: on the left stroke 4 begins highest, at 378, and
            // stroke 0 at 394; on the right each begins 5 lower than the last.
            Spot[] fall = isLeft
                ? [Body(x + 44 + Sway(8), 378 + Sway(8) + MathF.Abs(i - 4) * 4), Body(x + 10, 430), Body(x - 10 + Sway(12), 520)]
                : [Body(x + 4 + Sway(8), 366 + (i - 7) * 5 + Sway(8)), Body(x + 12, 430), Body(x - 6 + Sway(12), 520)];
            brush.Dry(fall, brush.Between(20, 36), colour, .15f, .75f, bristle: 1.8f);
        }
    }

    private void Shoulders()
    {
        brush.Line([Body(-54, 358), Body(-100, 382), Body(-152, 404), Body(-184, 446), Body(-200, 505)], 7.5f, ink.Thin(.92f), Pressure.Nail, .4f);
        brush.Line([Body(76, 350), Body(112, 374), Body(156, 398), Body(194, 440), Body(208, 510)], 8.5f, ink.Thin(.92f), Pressure.Nail, .4f);
        brush.Dry([Body(120, 392), Body(160, 440), Body(170, 506)], 24, ink.Thin(.5f), .25f, .95f);
        brush.Line([Body(-120, 420), Body(-112, 460), Body(-126, 505)], 4.5f, ink.Thin(.7f), Pressure.Nail, .4f);
        brush.Line([Body(100, 420), Body(80, 470), Body(72, 508)], 5, ink.Thin(.65f), Pressure.Nail, .4f);
        brush.Line([Body(128, 470), Body(124, 490), Body(120, 512)], 4, ink.Thin(.5f), Pressure.Nail, .4f);
    }

    private void Coat()
    {
        var cloth = face.Robe.Darker(.5f).Thin(.72f);
        // Each front edge serves both as the inner side of the cloth and as the path of its trim,
        // so the two cannot drift apart.
        Spot[] left = [Body(-62, 358), Body(-84, 420), Body(-92, 525)];
        Spot[] right = [Body(84, 346), Body(110, 410), Body(124, 525)];
        brush.Wash(Shape.Soft([.. left, Body(-230, 540), Body(-190, 440), Body(-120, 388)]), cloth, 2, .3f, .3f);
        brush.Wash(Shape.Soft([.. right, Body(240, 540), Body(200, 440), Body(130, 374)]), cloth, 2, .3f, .3f);
        Band(face.Collar, 25, left);
        Band(face.Collar, 25, right);
    }

    private void RoundCollar()
    {
        // A patch in the colour of the robe first hides the crossed collars, which would show
        // beneath the round one.
        brush.Wash(Shape.Soft(Body(-48, 362), Body(0, 372), Body(66, 350), Body(60, 420), Body(10, 470), Body(-40, 430)), face.Robe, 2, .2f, 0);
        Band(face.Collar, 20, Body(-54, 352), Body(4, 404), Body(72, 342));
        brush.Line([Body(58, 376), Body(74, 440), Body(70, 515)], 5, ink.Thin(.8f), Pressure.Nail, .4f);
        for (var i = 0; i < 3; i++)
            brush.Dot(Body(66 + i * 3, 396 + i * 30), 5.5f, Palette.Of("#C9A24A"));
    }

    private void Shawl()
    {
        // Five folds, each lower and 2 narrower than the last, from 19 to 11. They are mixed with
        // ink and white in turn, so that neighbours stay apart.
        for (var i = 0; i < 5; i++)
        {
            var lower = i * 9;
            brush.Band(
                [Body(-66 - lower * .2f, 350 + lower * .5f), Body(-20, 388 + lower * 1.1f), Body(40, 386 + lower), Body(86 + lower * .2f, 340 + lower * .6f)],
                19 - i * 2, face.Collar.Mix(i % 2 == 0 ? ink : Palette.White, .14f), 3, Pressure.Swell, .3f);
        }

        brush.Band([Body(30, 420), Body(52, 460), Body(44, 515)], 24, face.Collar, 3, Pressure.Even, .3f);
    }

    private void FurCollar()
    {
        for (var i = 0; i < 150; i++)
        {
            // One roll gives both side and place: below .5 the tuft sits 58 to 162 left of the
            // middle, otherwise 78 to 168 right of it. Build.Shoulders has no part in this.
            var share = brush.Chance();
            Spot from = share < .5f
                ? (middle.X - 58 - share * 208, 356 + share * 112)
                : (middle.X + 78 + (share - .5f) * 180, 348 + (share - .5f) * 132);
            from += (Sway(16), Sway(14));
            var angle = 1.2f + Sway(1.3f);
            var length = brush.Between(18, 36);
            var colour = Palette.Of("#E4D6BE").Mix(Palette.Of("#7C6248"), brush.Chance());
            brush.Line([from, Spot.OnCircle(from, angle, length * .6f), Spot.OnCircle(from, angle + .3f, length)], 4.5f, colour.Thin(.9f), Pressure.Nail);
        }
    }

    /// <summary>Scales over both shoulders, a strap at their inner edge.</summary>
    private void Armour()
    {
        foreach (var side in new[] { -1, 1 })
        {
            Spot top = side < 0 ? (middle.X - 104 * build.Shoulders, 388) : (middle.X + 112 * build.Shoulders, 376);
            // The plate is written once for both shoulders: offsets times side point outwards,
            // those times -side towards the neck.
            Spot[] outer = [top + (-side * 14, 0), top + (side * 30, 10), top + (side * 78, 44), top + (side * 92, 112)];
            var plate = Shape.Soft([.. outer, top + (side * 44, 126), top + (side * 4, 104), top + (-side * 18, 44)]);
            brush.Wash(plate, Palette.Of("#7E7768"), 1, .25f, .5f);
            // The rows of scales reach beyond the plate and are cut off at its edge.
            using (brush.Inside(plate))
            {
                for (var row = 0; row < 8; row++)
                {
                    for (var i = 0; i < 10; i++)
                    {
                        // Odd rows move by 7.5, half the distance between scales, so that they lie
                        // like roof tiles. Each scale also sits 2.6 lower than its inner
                        // neighbour, following the shoulder.
                        var scale = top + (side * (-30 + i * 15 + row % 2 * 7.5f), -6 + row * 15 + i * 2.6f);
                        brush.Line([scale + (-8, 0), scale + (-6, 11), scale + (0, 15), scale + (6, 11), scale + (8, 0)], 2.6f, ink.Thin(.85f), Pressure.Swell);
                        brush.Line([scale + (-4, 3), scale + (-3.6f, 6), scale + (-3, 9)], 2.2f, Palette.Of("#D8CFB8").Thin(.7f));
                    }
                }
            }

            // Outline and strap follow the scales, to cover their cut ends.
            brush.Line(outer, 9, ink, Pressure.Swell, .3f);
            brush.Line([top + (-side * 14, 0), top + (-side * 18, 44), top + (side * 4, 104)], 7, face.Collar, Pressure.Even, .2f);
        }
    }

    /// <summary>A hilt behind the far shoulder, or a spear beside the near one.</summary>
    private void Weapons()
    {
        if (face.Has(Extras.Sword))
        {
            // The shift lasts until the end of this block, so the spear below is not moved.
            using var moved = brush.Moved(-26, 0);
            brush.Line([(420, 398), (444, 349), (468, 300)], 13, Palette.Of("#4B3426"), Pressure.Even);
            brush.Line([(404, 360), (426, 371), (448, 382)], 12, Palette.Of("#B08A3E"), Pressure.Even);
            // Seven windings climb the hilt, from (426, 386) to about (460, 311), each 5.6 further
            // right and 12.5 higher.
            for (var i = 0; i < 7; i++)
                brush.Line([(426 + i * 5.6f, 386 - i * 12.5f), (431 + i * 5.6f, 382 - i * 12.5f), (437 + i * 5.6f, 378 - i * 12.5f)], 2.4f, ink.Thin(.7f));
            brush.Line([(468, 300), (486, 316), (484, 352), (492, 380)], 4, Palette.Cinnabar, Pressure.Nail);
            brush.Line([(468, 300), (478, 320), (474, 350), (478, 370)], 3, Palette.Cinnabar, Pressure.Nail);
        }

        if (face.Has(Extras.Spear))
        {
            // The shaft ends at 150, just inside the blade, which is filled afterwards and covers
            // its end.
            brush.Line([(92, 512), (102, 330), (112, 150)], 10, Palette.Of("#5B3E2B"), Pressure.Even, .1f);
            brush.Fill(Shape.Soft((112, 62), (126, 110), (113, 152), (101, 110)), Palette.Of("#CBC8BF"));
            brush.Line([(112, 60), (127, 108), (113, 152)], 4, ink);
            brush.Line([(112, 60), (100, 108), (113, 152)], 3, ink);
            // The threads share one root at the foot of the blade and hide the joint; their ends
            // spread from 98 to 130, and only their height sways.
            for (var i = 0; i < 9; i++)
                brush.Line([(112, 152), (104 + i * 2.4f, 175), (98 + i * 4, 200 + Sway(8))], 4, Palette.Red, Pressure.Nail);
        }
    }
}
