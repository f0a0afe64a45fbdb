/*
 * Paints the beasts that are not plain quadrupeds, from toad, snake and birds to a paper giant, a
 * lamp and a straw man, each on the Pelt it is handed. Work goes from back to front, with far
 * limbs, glows or posts first and faces and ornaments late, so the order of calls decides what
 * covers what. PondKing alone builds on another beast, calling Toad and then adding a crown.
 * Repeated details such as warts, plates, thorns and feathers are computed from a loop index or
 * drawn from pelt.Brush, and the local functions Sheet and Tuft use the pelt and colours of the
 * method around them.
 */
namespace Mistvale.Artist;

/// <content>Whoever creeps, flies, swims or is folded.</content>
internal static partial class Beasts
{
    private static void Toad(Pelt pelt)
    {
        pelt.Body(Pelt.Limb([(420, 560), (470, 600), (460, 642)], 30, 18, 14), .35f);
        // Only the near foreleg joins the body here. The folded hind leg is a separate shape
        // painted next, on top of the flank, and the fold after it marks the thigh.
        pelt.Whole(
            Shape.Soft((90, 600), (110, 500), (210, 420), (330, 380), (440, 370), (520, 410), (548, 470), (520, 530), (430, 590), (300, 636), (150, 640)),
            Pelt.Limb([(380, 540), (400, 600), (380, 640)], 40, 24, 16));
        pelt.Body(Shape.Soft((70, 640), (90, 560), (170, 500), (250, 530), (262, 600), (220, 644)));
        pelt.Fold(7, (130, 600), (190, 560), (250, 580));
        for (var i = 0; i < 22; i++)
        {
            // The height of a wart depends on its x, so the spot is made with y at zero and
            // lowered in the next step.
            var at = new Spot(pelt.Brush.Between(140, 440), 0);
            // The base line rises to the right with the toad's back. At x 140 it gives 530, so y
            // falls between 510 and 590; at x 440 it gives 380, so between 360 and 440.
            at += (0, 600 - (at.X * .5f) + pelt.Brush.Between(-20, 60));
            pelt.Brush.Dot(at, pelt.Brush.Between(5, 11), pelt.Brush.Between(4, 8), pelt.Coat.Lighter(.22f));
            // A short curve under the dot, lowest in the middle, gives the wart a shadowed lower
            // rim.
            pelt.Brush.Line([at + (-8, 5), at + (0, 9), at + (9, 4)], 3, Palette.Ink.Thin(.7f));
        }

        // Two feet belong to the haunch, then come the near and the far foreleg. The toes spread
        // forward from each: toe 12 ends at (12, 2.8) from the foot and toe 44 at (44, -0.4), so
        // the longest lies flattest.
        foreach (var foot in new Spot[] { (110, 644), (230, 646), (384, 644), (464, 646) })
        {
            foreach (var toe in new[] { 12, 28, 44 })
                pelt.Brush.Line([foot, foot + (toe * .6f, -3), foot + (toe, 4 - (toe * .1f))], 10, Palette.Ink, Pressure.Nail);
        }

        // The bulge comes after the warts and covers those that land under it, and it must come
        // before the eye that sits in it.
        pelt.Body(Shape.Oval((446, 368), 76, 70), 0f, 6);
        pelt.Eye((456, 364), 17, "#E9B54A");
        pelt.Fold(8, (548, 474), (480, 492), (410, 470), (380, 430));
        // The throat is mixed from the toad's own coat, so it changes along with it.
        pelt.Body(Shape.Soft((420, 500), (500, 492), (532, 520), (480, 566), (420, 560)), pelt.Coat.Mix(Palette.MapPaper, .45f), 4);
    }

    /// <summary>A toad that somebody once took at his word.</summary>
    private static void PondKing(Pelt pelt)
    {
        // The whole toad has to be there first, because the crown rests on its eye bulge around
        // (446, 368). The crown's numbers are fixed, so moving the toad's head means moving the
        // crown too.
        Toad(pelt);
        // One shape serves both the wash and the outline, which keeps them matched. The three
        // beads below sit 2 above its points, as (398, 260) does over (398, 262).
        var crown = Shape.Sharp((410, 340), (398, 262), (426, 296), (446, 244), (468, 294), (498, 258), (488, 340));
        pelt.Brush.Wash(crown, Palette.Of("#E0B23E"), .8f, .2f, .5f);
        pelt.Brush.Edge(crown, 6, Palette.Ink);
        foreach (var tip in new Spot[] { (398, 260), (446, 242), (498, 256) })
            pelt.Brush.Dot(tip, 8, Palette.Cinnabar);
        pelt.Brush.Line([(406, 328), (448, 334), (488, 328)], 6, Palette.Of("#8C5A20"), Pressure.Even, .1f);
    }

    private static void Lizard(Pelt pelt)
    {
        pelt.Body(Pelt.Limb([(400, 520), (450, 570), (486, 636)], 26, 18, 12), .35f);
        pelt.Body(Pelt.Limb([(200, 540), (250, 590), (270, 640)], 28, 18, 12), .35f);
        // Tail and trunk are one limb: it starts 3 thick at the tail tip, swells to 58 at the
        // middle of the body and narrows to 34 at the neck.
        pelt.Whole(
            Pelt.Limb([(40, 400), (24, 500), (90, 590), (190, 560), (290, 520), (400, 480), (480, 430)], 3, 16, 30, 46, 58, 52, 34),
            Pelt.Limb([(360, 520), (346, 586), (380, 638)], 34, 20, 13),
            Pelt.Limb([(170, 560), (130, 600), (170, 640)], 36, 20, 13));
        foreach (var foot in new Spot[] { (486, 638), (272, 642), (384, 640), (174, 642) })
        {
            // The middle point takes more of the sideways reach than of the rise, .6 against .5,
            // so a toe bends slightly instead of running straight.
            foreach (var toe in new[] { (26, -12), (34, 2), (22, 10) })
                pelt.Brush.Line([foot, foot + (toe.Item1 * .6f, toe.Item2 * .5f), foot + toe], 9, Palette.Ink, Pressure.Nail);
        }

        // The heat of the kilns is still in its back.
        for (var i = 0; i < 13; i++)
        {
            // Thirteen plates over twelve gaps make share run from 0 to 1 with both ends included.
            // The f matters: dividing whole numbers would give 0 for every plate but the last.
            var share = i / 12f;
            // Plates climb from tail to neck in a shallow arch: share 0 gives (96, 560), share .5
            // gives (271, 453) and share 1 gives (446, 390).
            var at = new Spot(96 + (share * 350), 560 - (share * 170) - (MathF.Sin(share * MathF.PI) * 22));
            // The tip rises 34 in the middle of the back and only 22 at either end, since the
            // distance from .5 takes away up to 12.
            var plate = Shape.Sharp(at + (-18, 6), at + (-4, -34 + (MathF.Abs(share - .5f) * 24)), at + (18, 0));
            pelt.Brush.Fill(plate, Palette.Of("#E2793A").Mix(Palette.Of("#F2C75C"), pelt.Brush.Chance() * .6f));
            pelt.Brush.Edge(plate, 5, Palette.Ink);
        }

        pelt.Body(Shape.Soft((446, 410), (484, 372), (536, 372), (586, 398), (618, 424), (610, 440), (548, 450), (486, 456)));
        pelt.Fold(6, (616, 430), (566, 428), (520, 420));
        pelt.Brush.Line([(612, 432), (628, 440), (636, 430)], 5, Palette.Cinnabar, Pressure.Nail);
        pelt.Eye((532, 394), 9, "#F2953C");
    }

    private static void Viper(Pelt pelt)
    {
        // The path runs left along the ground and doubles back beneath itself to make the resting
        // coil, thin at both ends.
        var way = new Spot[] { (560, 600), (470, 560), (330, 552), (180, 566), (96, 600), (150, 634), (320, 634), (480, 630) };
        pelt.Whole(Pelt.Limb(way, 4, 24, 34, 36, 34, 34, 34, 6));
        // The raised part is a separate Whole call so that it lies over the coil.
        pelt.Whole(Pelt.Limb([(210, 576), (330, 590), (400, 540), (360, 450), (300, 380), (340, 290), (430, 262)], 34, 38, 38, 34, 30, 28, 26));
        for (var i = 0; i < 12; i++)
        {
            // Twelve even steps from 0 to 1 along a curve that nearly repeats the raised part's
            // points from (330, 590) on. The two lists are separate, so a change to the body's
            // path has to be made here as well.
            var at = Curve.Along(Curve.Open([(330, 584), (398, 540), (360, 450), (302, 380), (340, 292), (420, 262)]), i / 11f);
            // The offsets are fixed rather than turned with the curve, so the thorns all point up
            // and to the left, whichever way the body bends.
            var thorn = Shape.Sharp(at + (-30, -4), at + (-54, -22), at + (-24, -20));
            pelt.Brush.Fill(thorn, Palette.Of("#C9B98A"));
            pelt.Brush.Edge(thorn, 4, Palette.Ink);
            pelt.Fold(5, at + (-14, -8), at + (0, 2), at + (16, -8));
        }

        pelt.Body(Shape.Soft((400, 262), (430, 222), (484, 222), (540, 246), (566, 266), (546, 284), (484, 296), (424, 294)));
        pelt.Fold(6, (564, 270), (512, 270), (474, 262));
        pelt.Brush.Line([(564, 270), (592, 276), (612, 264)], 5, Palette.Cinnabar, Pressure.Even, .1f);
        // The second stroke starts at the middle point of the first, (592, 276), and that is what
        // forks the tongue.
        pelt.Brush.Line([(592, 276), (606, 282), (620, 284)], 4, Palette.Cinnabar, Pressure.Nail, .1f);
        pelt.Brush.Line([(532, 272), (534, 284), (530, 296)], 7, Palette.Cream, Pressure.Nail, .1f);
        pelt.Eye((492, 244), 8, "#E4DB5A");
    }

    private static void Eel(Pelt pelt)
    {
        pelt.Whole(Pelt.Limb([(60, 470), (120, 560), (230, 600), (330, 540), (330, 430), (300, 330), (360, 250), (450, 240)], 4, 24, 36, 42, 42, 40, 38, 32));
        var fin = Shape.Soft((266, 420), (240, 340), (280, 240), (360, 186), (400, 212), (330, 270), (296, 350));
        // Mixing the coat with the water colour ties the fin to both, and painting it after the
        // body lays its lower edge over the back.
        pelt.Body(fin, pelt.Coat.Mix(Palette.Water, .55f), 5);
        // The rays climb the fin and shift to the right as they go: the first ends at (254, 330),
        // the sixth at (344, 210).
        for (var i = 0; i < 6; i++)
            pelt.Fold(4, (292 + (i * 8), 380 - (i * 26)), (272 + (i * 10), 350 - (i * 24)), (254 + (i * 18), 330 - (i * 24)));
        // The open mouth is part of the outline, which cuts back to (548, 258) between the upper
        // jaw and the lower. The five teeth below hang in that gap, from x 548 to 588.
        pelt.Body(Shape.Soft((414, 250), (436, 204), (490, 200), (552, 222), (604, 232), (600, 248), (548, 258), (600, 272), (592, 286), (520, 288), (440, 286)));
        for (var i = 0; i < 5; i++)
            pelt.Brush.Line([(548 + (i * 10), 250), (549 + (i * 10), 257), (548 + (i * 10), 264)], 6, Palette.Cream, Pressure.Nail, .1f);
        pelt.Eye((494, 226), 9, "#CFE8E2");
        // The water is washed over the finished eel so that its lower coils seem to sink in, and
        // the ripples then go on top of the water.
        pelt.Brush.Wash(Shape.Oval((240, 640), 420, 44), Palette.Water.Thin(.75f), 5, .4f, .4f);
        foreach (var (x, wide) in new[] { (140f, 120f), (300, 150), (220, 90) })
            pelt.Brush.Line([(x - (wide / 2), 636), (x, 630), (x + (wide / 2), 638)], 5, Palette.Cream, Pressure.Taper);
    }

    private static void Crane(Pelt pelt)
    {
        pelt.Brush.Band([(300, 470), (306, 560), (300, 646)], 7, Palette.Of("#5A4A42"), 3);
        // This leg is drawn up: it bends at (330, 540) and ends at y 560, well off the ground.
        // That is why only one foot is drawn, under the other leg.
        pelt.Brush.Band([(262, 470), (330, 540), (270, 584), (252, 560)], 7, Palette.Of("#5A4A42"), 3);
        pelt.Brush.Line([(276, 650), (302, 646), (336, 650)], 9, Palette.Ink, Pressure.Swell);
        // The neck precedes the body, which then hides its thick lower end.
        pelt.Body(Pelt.Limb([(366, 380), (430, 330), (410, 250), (360, 200), (380, 130), (430, 116)], 40, 26, 18, 15, 14, 18));
        pelt.Whole(Shape.Soft((130, 520), (150, 430), (240, 360), (340, 344), (404, 374), (396, 440), (320, 484), (220, 490)));
        // Seven feathers overlap downward, darker and lighter by turns so that neighbours stay
        // distinct. The first runs from (330, 384) to (96, 500), the last from (246, 432) to (180,
        // 560).
        for (var i = 0; i < 7; i++)
            pelt.Body(Pelt.Limb([(330 - (i * 14), 384 + (i * 8)), (220 - (i * 8), 420 + (i * 12)), (96 + (i * 14), 500 + (i * 10))], 10, 18, 3), i % 2 == 0 ? pelt.Coat.Darker(.35f) : pelt.Coat.Lighter(.15f), 5);
        pelt.Body(Shape.Soft((404, 118), (420, 90), (462, 94), (478, 112), (460, 134), (420, 138)), 0f, 6);
        pelt.Body(Shape.Soft((410, 104), (424, 84), (460, 90), (450, 104)), Palette.Cinnabar, 4);
        pelt.Body(Shape.Sharp((468, 102), (588, 136), (470, 126)), Palette.Of("#C9A24A"), 5);
        pelt.Eye((448, 112), 6);

        // It carries the bell that one hears before one sees it.
        pelt.Brush.Line([(420, 270), (446, 300), (440, 322)], 5, Palette.Cinnabar, Pressure.Even, .1f);
        // The bell follows its cord and covers the cord's end, which reaches y 322, below the
        // bell's top at 316. The dot under the rim is the clapper.
        pelt.Body(Shape.Soft((424, 366), (424, 330), (440, 316), (458, 330), (460, 366)), Palette.Of("#C79A3A"), 5);
        pelt.Brush.Dot((442, 372), 7, Palette.Ink);
    }

    private static void Gull(Pelt pelt)
    {
        pelt.Brush.Band([(320, 560), (326, 610), (320, 646)], 8, Palette.Of("#D98A3A"), 3);
        pelt.Brush.Band([(270, 560), (262, 610), (268, 646)], 8, Palette.Of("#D98A3A"), 3);
        // The two numbers are the x positions where the legs end, so they must change along with
        // the legs.
        foreach (var foot in new[] { 268f, 320 })
            pelt.Body(Shape.Sharp((foot - 8, 636), (foot + 36, 652), (foot - 14, 654)), Palette.Of("#D98A3A"), 4);
        // The far wing goes up before the body, which covers its root. The near wing is the fan of
        // feathers laid over the body below.
        pelt.Body(Pelt.Limb([(300, 470), (220, 360), (170, 250), (190, 150)], 46, 50, 34, 3), .3f);
        pelt.Whole(Shape.Soft((70, 560), (170, 500), (270, 450), (360, 400), (420, 340), (470, 330), (500, 372), (470, 460), (400, 548), (290, 584), (170, 576)));
        // Feathers 0 to 3 darken the coat in steps of .12, up to .36, and the last two take a
        // fixed near-black. The tips drop from y 270 to 500, which spreads the wing.
        for (var i = 0; i < 6; i++)
            pelt.Body(Pelt.Limb([(350 - (i * 8), 470 + (i * 6)), (250 - (i * 20), 400 - (i * 4) + (i * 12)), (120 + (i * 2), 270 + (i * 46))], 14, 26, 3), i > 3 ? Palette.Of("#3A3836") : pelt.Coat.Darker(.12f * i), 5);
        pelt.Body(Shape.Soft((420, 356), (434, 310), (486, 300), (524, 330), (516, 372), (466, 392)), 0f, 6);
        pelt.Body(Shape.Soft((514, 326), (570, 322), (606, 344), (600, 364), (580, 346), (518, 344)), Palette.Of("#E0A23A"), 5);
        pelt.Body(Shape.Soft((512, 350), (556, 354), (582, 374), (512, 366)), Palette.Of("#E0A23A"), 5);
        pelt.Fold(8, (470, 318), (492, 318), (512, 330));
        pelt.Eye((494, 334), 7, "#E46A4A");
    }

    private static void Moth(Pelt pelt)
    {
        // The wings are all made from this one tone, with the hind pair darkened by .18, so a
        // change of coat recolours them together.
        var dust = pelt.Coat.Lighter(.25f);
        pelt.Brush.Glow(Shape.Oval((330, 360), 420, 400), Palette.Of("#FFD98A").Thin(.4f), 46);
        pelt.Body(Shape.Soft((330, 330), (250, 190), (120, 110), (50, 150), (70, 260), (160, 350), (280, 380)), dust);
        pelt.Body(Shape.Soft((320, 370), (210, 380), (130, 450), (150, 540), (230, 530), (310, 440)), dust.Darker(.18f));
        pelt.Body(Shape.Soft((350, 330), (400, 170), (520, 80), (596, 110), (590, 230), (500, 330), (390, 370)), dust);
        pelt.Body(Shape.Soft((356, 370), (450, 380), (526, 440), (508, 524), (430, 514), (370, 440)), dust.Darker(.18f));
        // One spot for each wing. The dots shrink from 30 to 22 to 9, so the largest must be laid
        // first or it would cover the others.
        foreach (var eye in new Spot[] { (140, 220), (500, 190), (210, 460), (450, 450) })
        {
            pelt.Brush.Dot(eye, 30, Palette.Ink);
            pelt.Brush.Dot(eye, 22, Palette.Of("#F2C75C"));
            pelt.Brush.Dot(eye, 9, Palette.Ink);
        }

        for (var i = 0; i < 4; i++)
        {
            // One vein to the left and one to the right on each pass. The left ends run from (100,
            // 170) to (130, 302), the right ones from (560, 140) to (518, 284).
            pelt.Fold(5, (310, 330 + (i * 10)), (210, 270 + (i * 20)), (100 + (i * 10), 170 + (i * 44)));
            pelt.Fold(5, (364, 330 + (i * 10)), (450, 250 + (i * 20)), (560 - (i * 14), 140 + (i * 48)));
        }

        // The body comes after wings and veins so that it hides the place where they meet.
        pelt.Body(Pelt.Limb([(340, 270), (342, 370), (330, 500)], 26, 30, 7), .35f);
        pelt.Hair([(320, 300), (316, 360), (322, 420)], (-14, 8), 12, 7);
        pelt.Body(Shape.Oval((344, 262), 56, 50), .2f, 6);
        pelt.Brush.Line([(336, 244), (310, 200), (290, 190)], 7, Palette.Ink, Pressure.Nail);
        pelt.Brush.Line([(356, 244), (384, 200), (406, 194)], 7, Palette.Ink, Pressure.Nail);
        pelt.Eye((360, 262), 8);
    }

    /// <summary>Somebody folded it from all the letters that never arrived.</summary>
    private static void PaperGiant(Pelt pelt)
    {
        var paper = Palette.Of("#EDE3CB");
        // The shift makes up for the smaller scale: .92 times 650 plus 52 is 650, and .92 times
        // 320 plus 26 is 320.4. The feet stay on the ground and the figure stays centred until the
        // handle is disposed at the end of the method.
        using var smaller = pelt.Brush.Moved(26, 52, .92f);
        Sheet(.3f, (214, 420), (180, 540), (196, 650), (286, 650), (290, 540), (300, 430));
        Sheet(.12f, (320, 430), (330, 540), (326, 652), (424, 652), (420, 540), (402, 420));
        Sheet(.32f, (214, 230), (130, 300), (90, 420), (136, 450), (196, 360), (240, 290));
        // The chest goes down first and the next two sheets fold over it, meeting at (300, 330).
        // Neighbouring sheets repeat each other's corners, so a shared corner has to be moved in
        // each of them or a gap opens.
        Sheet(.04f, (210, 214), (410, 204), (440, 300), (400, 446), (206, 450), (186, 310));
        Sheet(.2f, (210, 214), (186, 310), (206, 450), (300, 330));
        Sheet(.12f, (410, 204), (300, 330), (400, 446), (440, 300));
        Sheet(.02f, (404, 216), (470, 240), (520, 320), (590, 330), (600, 372), (500, 386), (430, 310));
        Sheet(.16f, (590, 330), (634, 312), (626, 350), (638, 380), (600, 372));
        Sheet(.08f, (250, 206), (256, 104), (330, 66), (408, 100), (400, 204), (324, 226));
        Sheet(.22f, (256, 104), (250, 206), (324, 226), (330, 150));
        // Each pair is one line of writing. Its midpoint is pushed down by 2, so the stroke sags a
        // little instead of lying ruler-straight.
        foreach (var (from, to) in new (Spot, Spot)[] { ((240, 250), (290, 252)), ((240, 266), (282, 270)), ((342, 360), (396, 354)), ((340, 376), (388, 372)), ((340, 520), (400, 520)), ((342, 536), (390, 538)) })
            pelt.Brush.Line([from, from.Towards(to, .5f) + (0, 2), to], 4, Palette.SoftInk, Pressure.Even, .5f);
        pelt.Brush.Seal(null, (322, 300), 44, Palette.Red);
        pelt.Eye((352, 140), 10, "#E8894A");
        pelt.Eye((388, 138), 8, "#E8894A");
        pelt.Fold(8, (336, 184), (364, 176), (396, 182));

        // Paints one flat facet and outlines it. Shade times 1.5 is the share of brown mixed into
        // the paper: .02 gives .03 and .32, the darkest used here, gives .48. A shade above two
        // thirds would ask for a share of more than 1.
        void Sheet(float shade, params ReadOnlySpan<Spot> corners)
        {
            var sheet = Shape.Sharp(corners);
            pelt.Brush.Wash(sheet, paper.Mix(Palette.Of("#8A7A60"), shade * 1.5f), .8f, .15f, .3f);
            pelt.Brush.Edge(sheet, 6.5f, Palette.Ink);
        }
    }

    /// <summary>A lamp that nobody carries, and somebody's cold feet below it.</summary>
    private static void StrayLamp(Pelt pelt)
    {
        // The numbers again hold the ground and the middle still: .7 times 650 plus 195 is 650,
        // and .7 times 320 plus 96 is 320.
        using var smaller = pelt.Brush.Moved(96, 195, .7f);
        pelt.Brush.Glow(Shape.Oval((320, 380), 520, 520), Palette.Of("#FFC75A").Thin(.42f), 56);
        for (var i = 0; i < 9; i++)
        {
            var x = 250 + (i * 17);
            // The trailing strands start at y 470, from x 250 to 386, and drift about 30 to the
            // left as they fall. They go first because the lamp's base plate, painted last, covers
            // their upper ends.
            pelt.Brush.Line([(x, 470), (x + pelt.Brush.Sway(20), 540), (x - 30 + pelt.Brush.Sway(40), 630)], 26, Palette.Of("#4A4450").Thin(.55f), Pressure.Nail, .4f);
        }

        pelt.Brush.Edge(Shape.Oval((320, 180), 74, 78), 9, Palette.Ink);
        pelt.Body(Shape.Sharp((230, 290), (284, 216), (356, 216), (410, 290)), .2f);
        var glass = Shape.Sharp((244, 292), (396, 292), (380, 466), (260, 466));
        // The pane is filled now but outlined only after glow and flame are in, so that light does
        // not run over the frame. Within the flame the larger shape must come before the small
        // bright one.
        pelt.Brush.Fill(glass, Palette.Of("#F6D27C"));
        pelt.Brush.Glow(Shape.Oval((320, 392), 70, 110), Palette.Of("#FFF6D8"), 12);
        pelt.Brush.Fill(Shape.Soft((320, 318), (350, 386), (340, 432), (300, 432), (290, 386)), Palette.Of("#E8792E"));
        pelt.Brush.Fill(Shape.Soft((322, 360), (336, 402), (328, 428), (312, 428), (306, 402)), Palette.Of("#FFE9A8"));
        pelt.Brush.Edge(glass, 10, Palette.Ink);
        pelt.Brush.Line([(296, 292), (298, 380), (300, 466)], 6, Palette.Ink, Pressure.Even, .1f);
        pelt.Brush.Line([(346, 292), (344, 380), (342, 466)], 6, Palette.Ink, Pressure.Even, .1f);
        pelt.Body(Shape.Sharp((244, 464), (396, 464), (408, 496), (232, 496)), .2f);
    }

    /// <summary>The first one whom anybody strikes, and patient about it.</summary>
    private static void StrawMan(Pelt pelt)
    {
        var (wood, straw, sack) = (Palette.Of("#8A6A42"), Palette.Of("#E3C06A"), Palette.Of("#D9C79C"));
        // Post and crossbar go first, so that shirt, sleeves and head seem to hang on them.
        pelt.Brush.Band([(318, 650), (322, 400), (320, 150)], 15, wood, 4);
        pelt.Brush.Band([(132, 296), (320, 284), (508, 298)], 13, wood, 4);
        // The side turns the sideways part of the direction round, so straw sticks out to the left
        // at one hand and to the right at the other. The sleeves are painted later and cover where
        // it starts.
        foreach (var (hand, side) in new (Spot, int)[] { ((150, 298), -1), ((490, 300), 1) })
            Tuft(hand, (side * 46, 40), 16);

        // The wide spread of 78 makes this a fringe. Its roots at y 540 lie beneath the shirt,
        // whose hem reaches 560.
        Tuft((320, 540), (0, 74), 34, 78);
        pelt.Body(Pelt.Limb([(300, 300), (230, 292), (158, 300)], 34, 30, 26), .08f);
        pelt.Body(Pelt.Limb([(340, 300), (410, 294), (482, 302)], 34, 30, 26), .08f);
        pelt.Body(Shape.Soft((246, 272), (320, 262), (396, 272), (408, 420), (418, 548), (320, 560), (224, 546), (234, 420)));
        pelt.Brush.Line([(230, 430), (320, 442), (410, 430)], 16, Palette.Of("#6B4A2A"), Pressure.Even, .2f);
        pelt.Fold(6, (290, 290), (284, 350), (290, 420));
        pelt.Fold(6, (352, 450), (362, 500), (356, 546));
        var patch = Shape.Sharp((340, 330), (388, 326), (392, 376), (344, 380));
        pelt.Brush.Wash(patch, Palette.Cinnabar, .6f, .2f, .4f);
        pelt.Brush.Edge(patch, 4, Palette.Ink);
        // This tuft comes after the shirt so that it spills over the collar, and before the head.
        Tuft((320, 262), (0, 30), 14, 40);
        pelt.Body(Shape.Soft((268, 178), (288, 136), (352, 134), (374, 178), (360, 232), (322, 252), (282, 234)), sack);
        foreach (var eye in new Spot[] { (326, 182), (358, 182) })
        {
            pelt.Brush.Line([eye + (-8, -8), eye, eye + (8, 8)], 5, Palette.Ink, Pressure.Even, .1f);
            pelt.Brush.Line([eye + (8, -8), eye, eye + (-8, 8)], 5, Palette.Ink, Pressure.Even, .1f);
        }

        pelt.Brush.Line([(312, 218), (336, 224), (362, 214)], 5, Palette.Ink, Pressure.Even, .2f);
        var hat = Shape.Soft((206, 160), (276, 118), (322, 62), (366, 116), (436, 158), (322, 150));
        pelt.Brush.Wash(hat, straw.Mix(wood, .25f), .8f, .15f, .4f);
        pelt.Brush.Edge(hat, 6.5f, Palette.Ink);
        // Seven straws fan out from the top of the hat, with their lower ends from x 232 to 412.
        for (var i = 0; i < 7; i++)
            pelt.Brush.Line([(322, 70), (286 + (i * 12), 110), (232 + (i * 30), 150)], 3, wood, Pressure.Tail, .2f);

        // Scatters count straws around root, each running along way at .6 to 1.1 of its length
        // with a little sway at the end. A count of zero draws nothing.
        void Tuft(Spot root, Spot way, int count, float spread = 12)
        {
            for (var i = 0; i < count; i++)
            {
                var from = root + (pelt.Brush.Sway(spread), pelt.Brush.Sway(6));
                var to = from + (way * pelt.Brush.Between(.6f, 1.1f)) + (pelt.Brush.Sway(16), pelt.Brush.Sway(8));
                // Both ends are worked out once because the same path is stroked twice: 9 wide in
                // ink, then 5 wide in straw colour, leaving a dark rim of about 2 on either side.
                pelt.Brush.Line([from, from.Towards(to, .5f), to], 9, Palette.Ink, Pressure.Nail, .3f);
                pelt.Brush.Line([from, from.Towards(to, .5f), to], 5, straw.Mix(wood, pelt.Brush.Chance() * .5f), Pressure.Nail, .3f);
            }
        }
    }
}
