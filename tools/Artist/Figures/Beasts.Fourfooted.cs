/*
 * Paints eight four-footed animals in side view with their heads to the right, one method to an
 * animal, each working on the Pelt it is handed. Y grows downward, so feet near 645 stand below
 * the ears. The methods share a running order from back to front: far legs, then trunk and near
 * legs in a single Whole call, then hair, head and face. Later strokes lie over earlier ones, so
 * moving a call changes what hides what. Body parts, hair and eyes go through the pelt, while
 * noses, teeth and whiskers go straight to pelt.Brush.
 */
namespace Mistvale.Artist;

/// <content>Whoever goes on four feet.</content>
internal static partial class Beasts
{
    private static void Wolf(Pelt pelt)
    {
        // Limb takes a path and then one thickness for each point of it, so both lists must keep
        // the same length. Here four points go with 16, 28, 24 and 3, which makes a tail that
        // swells in the middle and ends in a tip.
        pelt.Body(Pelt.Limb([(132, 428), (74, 452), (34, 520), (26, 588)], 16, 28, 24, 3), .2f);
        // The two far legs come before the trunk so that it covers their tops. They carry .35
        // where the near legs, passed to Whole, carry no number of their own.
        pelt.Body(Pelt.Limb([(430, 440), (470, 536), (500, 640)], 30, 16, 11), .35f);
        pelt.Body(Pelt.Limb([(178, 450), (206, 532), (148, 578), (170, 642)], 40, 22, 11, 11), .35f);
        pelt.Whole(
            Pelt.Limb([(100, 442), (214, 424), (330, 428), (430, 396), (512, 352)], 46, 50, 60, 62, 42),
            Pelt.Limb([(392, 440), (382, 540), (394, 642)], 46, 19, 12),
            Pelt.Limb([(150, 446), (150, 530), (84, 576), (96, 642)], 52, 26, 12, 11));
        // The pair after the path is the way the hair leans: (-22, -20) sweeps back and up along
        // the spine, while (8, 22) in the next call hangs down under the throat.
        pelt.Hair([(150, 398), (240, 376), (340, 364), (420, 326), (462, 306)], (-22, -20), 34);
        pelt.Hair([(470, 400), (440, 438), (410, 470)], (8, 22), 9);
        // These are the x positions of far front, far hind, near front and near hind foot, each 4
        // to the right of where its leg ends (500, 170, 394, 96). Move a leg and its number here
        // has to move too.
        foreach (var foot in new[] { 504f, 174, 398, 100 })
            pelt.Paw((foot, 646), 18);
        // The far ear goes on before the skull, which hides its root. The near ear follows after
        // the skull and stands in front of it.
        pelt.Ear((462, 318), (452, 262), (492, 306));
        pelt.Body(Shape.Soft((456, 330), (486, 298), (526, 312), (560, 342), (612, 366), (614, 384), (570, 396), (524, 404), (476, 396)));
        pelt.Ear((490, 314), (498, 254), (522, 312));
        pelt.Fold(6, (612, 386), (566, 384), (536, 376));
        pelt.Brush.Dot((611, 368), 9, 7, Palette.Ink);
        pelt.Brush.Line([(584, 388), (580, 396), (578, 404)], 7, Palette.Cream, Pressure.Nail);
        pelt.Brush.Line([(560, 388), (557, 395), (556, 402)], 6, Palette.Cream, Pressure.Nail);
        pelt.Eye((532, 342));
    }

    private static void Fox(Pelt pelt)
    {
        // The brush stays shifted for as long as this handle lives, which is until the method
        // returns. The coordinates below are therefore written as if there were no shift, and the
        // next beast does not inherit it.
        using var aside = pelt.Brush.Moved(16, 0);
        pelt.Body(Pelt.Limb([(170, 486), (96, 470), (40, 404), (34, 330), (62, 270)], 14, 34, 44, 32, 3), .05f);
        // The tail tip repeats the tail's end points, (34, 330) among them, to sit right on it. It
        // has a fixed colour, as has the jaw patch further down, so neither follows a change of
        // coat.
        pelt.Body(Shape.Soft((34, 330), (28, 300), (62, 264), (78, 300), (66, 336)), Palette.Of("#EFE6D2"), 5);
        pelt.Body(Pelt.Limb([(408, 486), (438, 568), (462, 642)], 24, 12, 8), .4f);
        pelt.Body(Pelt.Limb([(196, 500), (216, 560), (176, 596), (190, 644)], 30, 16, 8, 8), .4f);
        pelt.Whole(
            Pelt.Limb([(136, 494), (244, 478), (346, 482), (420, 446), (480, 404)], 36, 38, 42, 38, 28),
            Pelt.Limb([(384, 490), (376, 570), (384, 644)], 30, 13, 8),
            Pelt.Limb([(176, 496), (176, 560), (124, 594), (134, 644)], 38, 18, 8, 8));
        pelt.Hair([(184, 460), (280, 442), (380, 440)], (-14, -9), 16, 6);
        foreach (var foot in new[] { 464f, 192, 386, 136 })
            pelt.Paw((foot, 648), 13);
        pelt.Ear((436, 376), (422, 300), (470, 354));
        pelt.Body(Shape.Soft((430, 388), (458, 352), (496, 360), (526, 388), (586, 418), (582, 430), (528, 436), (482, 446), (442, 428)));
        pelt.Ear((468, 364), (480, 294), (506, 362));
        // The patch runs along the lower edge of the skull just painted and shares its point (528,
        // 438), so reshaping the jaw means reshaping both.
        pelt.Body(Shape.Soft((478, 440), (520, 414), (578, 424), (580, 431), (528, 438)), Palette.Of("#EFE6D2"), 3);
        pelt.Brush.Dot((586, 420), 8, 6, Palette.Ink);
        pelt.Eye((506, 392), 6);
    }

    private static void Cat(Pelt pelt)
    {
        pelt.Body(Pelt.Limb([(150, 470), (76, 430), (58, 330), (104, 250), (92, 190)], 13, 14, 12, 11, 7), .1f);
        // The far foreleg steps well forward, ending at x 552 against 440 for the near one, which
        // is why the first paw below stands so far out at 556.
        pelt.Body(Pelt.Limb([(430, 480), (470, 560), (520, 620), (552, 642)], 28, 16, 12, 11), .35f);
        pelt.Body(Pelt.Limb([(200, 480), (226, 560), (182, 600), (206, 642)], 38, 20, 10, 10), .35f);
        pelt.Whole(
            Pelt.Limb([(140, 476), (200, 420), (290, 408), (380, 452), (452, 450)], 40, 46, 42, 42, 34),
            Pelt.Limb([(400, 480), (420, 566), (440, 642)], 36, 16, 11),
            Pelt.Limb([(156, 480), (164, 556), (110, 598), (130, 642)], 46, 22, 11, 10));
        pelt.Hair([(150, 424), (210, 376), (290, 364), (360, 396)], (-6, -22), 26, 7);
        foreach (var foot in new[] { 556f, 210, 444, 134 })
            pelt.Paw((foot, 646), 15);
        pelt.Ear((446, 402), (436, 344), (484, 384));
        pelt.Body(Shape.Soft((440, 430), (458, 390), (504, 384), (540, 408), (552, 440), (534, 466), (490, 474), (452, 460)));
        pelt.Ear((496, 390), (526, 342), (536, 404));
        pelt.Eye((504, 422), 9, "#D9E27A");
        pelt.Eye((538, 424), 7, "#D9E27A");
        pelt.Fold(5, (552, 446), (536, 456), (516, 452));
        // The last term bends only the lower whisker. At y 438 it is zero and the tip ends at 436,
        // almost level; at y 448 it adds 20 and the tip drops to 466.
        foreach (var y in new[] { 438, 448 })
            pelt.Brush.Line([(530, y), (566, y - 4), (600, y - 2 + ((y - 438) * 2))], 2.6f, Palette.Cream, Pressure.Nail);
    }

    /// <summary>
    /// The growth on the back is painted last, over the finished coat. Nine ovals stand 36 apart
    /// along a sine arc that follows the hump: leaving out the sway, the first is at (120, 336),
    /// the fifth near (264, 296) and the last near (408, 345). Their sizes are drawn afresh from
    /// the brush on each pass, so changing the outline of the back means changing this arc as well.
    /// </summary>
    private static void Bear(Pelt pelt)
    {
        pelt.Body(Pelt.Limb([(424, 470), (450, 560), (470, 640)], 48, 34, 28), .35f);
        pelt.Body(Pelt.Limb([(200, 480), (224, 570), (214, 640)], 56, 36, 28), .35f);
        pelt.Whole(
            Pelt.Limb([(76, 452), (180, 404), (300, 392), (410, 366), (520, 372)], 70, 98, 100, 92, 60),
            Pelt.Limb([(376, 460), (366, 560), (372, 640)], 66, 42, 32),
            Pelt.Limb([(130, 470), (116, 570), (112, 640)], 72, 46, 34));
        pelt.Hair([(70, 400), (150, 324), (260, 300), (360, 278), (440, 312)], (-14, -20), 40, 11);
        // This second row runs along the belly and leans straight down, unlike the row on the
        // back.
        pelt.Hair([(300, 484), (250, 494), (200, 488)], (0, 18), 10, 9);
        foreach (var foot in new[] { 478f, 222, 380, 120 })
            pelt.Paw((foot, 642), 32);
        // Four points instead of the three used for the wolf give a blunt ear, and the head
        // painted next covers its base.
        pelt.Ear((456, 322), (450, 286), (484, 286), (492, 314));
        pelt.Body(Shape.Soft((440, 356), (470, 314), (520, 318), (552, 350), (600, 368), (606, 394), (564, 414), (512, 424), (458, 414)));
        pelt.Fold(6, (604, 396), (572, 398), (548, 390));
        pelt.Brush.Dot((602, 372), 12, 9, Palette.Ink);
        pelt.Eye((536, 354), 6);

        // What gave it its name grows on its back.
        for (var i = 0; i < 9; i++)
            pelt.Brush.Wash(Shape.Oval((120 + (i * 36) + pelt.Brush.Sway(10), 336 - (MathF.Sin(i * .42f) * 40)), pelt.Brush.Between(26, 54), pelt.Brush.Between(12, 22)), Palette.Of("#7F9E5A").Thin(.9f), 3, .6f, .3f);
    }

    private static void Boar(Pelt pelt)
    {
        pelt.Body(Pelt.Limb([(118, 420), (78, 404), (60, 436), (84, 452)], 7, 6, 5, 3), .1f, 4);
        pelt.Body(Pelt.Limb([(420, 500), (436, 580), (444, 644)], 30, 15, 11), .4f);
        pelt.Body(Pelt.Limb([(190, 490), (212, 576), (202, 644)], 36, 17, 11), .4f);
        pelt.Whole(
            Pelt.Limb([(84, 452), (190, 430), (310, 420), (410, 424), (520, 472)], 54, 78, 92, 84, 44),
            Pelt.Limb([(370, 490), (362, 580), (366, 644)], 42, 19, 12),
            Pelt.Limb([(140, 480), (142, 570), (128, 644)], 48, 21, 12));
        pelt.Hair([(110, 404), (200, 356), (310, 328), (410, 340), (470, 392)], (-12, -34), 46, 8);
        foreach (var foot in new[] { 446f, 204, 368, 130 })
            pelt.Paw((foot, 648), 15);
        pelt.Body(Shape.Soft((438, 420), (488, 406), (540, 448), (592, 492), (604, 520), (582, 536), (530, 530), (470, 524), (436, 480)));
        pelt.Ear((452, 424), (430, 370), (492, 406));
        // The snout disc must follow the head, since it sits on its front end, and must come
        // before the tusks, which rise in front of the face from y 526 to 474 and from 528 to 486.
        pelt.Body(Shape.Oval((594, 512), 24, 40), .1f, 5);
        pelt.Brush.Line([(548, 526), (566, 510), (568, 474)], 13, Palette.Cream, Pressure.Nail, .1f);
        pelt.Brush.Line([(520, 528), (534, 512), (536, 486)], 10, Palette.Cream, Pressure.Nail, .1f);
        pelt.Fold(6, (580, 536), (544, 528), (516, 526));
        pelt.Eye((510, 448), 6, "#E8894A");
    }

    private static void Ox(Pelt pelt)
    {
        pelt.Body(Pelt.Limb([(84, 400), (50, 470), (56, 560)], 7, 6, 5), .2f, 4);
        // The tuft starts at (52, 550), just above the tail's end at (56, 560), so that hair and
        // tail overlap without a gap.
        pelt.Hair([(52, 550), (56, 566), (60, 574)], (2, 26), 7, 7);
        pelt.Body(Pelt.Limb([(414, 480), (436, 570), (440, 644)], 40, 20, 15), .4f);
        pelt.Body(Pelt.Limb([(176, 480), (200, 572), (190, 644)], 44, 22, 15), .4f);
        pelt.Whole(
            Pelt.Limb([(66, 432), (180, 412), (300, 396), (404, 366), (510, 410)], 62, 80, 92, 104, 50),
            Pelt.Limb([(370, 480), (356, 572), (358, 644)], 54, 25, 17),
            Pelt.Limb([(122, 460), (114, 566), (116, 644)], 60, 27, 17));
        pelt.Hair([(300, 308), (380, 264), (450, 300)], (-8, -18), 22, 11);
        pelt.Hair([(470, 470), (420, 500), (370, 500)], (2, 34), 18, 10);
        foreach (var foot in new[] { 442f, 192, 360, 118 })
            pelt.Paw((foot, 648), 19);
        pelt.Body(Shape.Soft((446, 388), (484, 358), (532, 380), (566, 442), (580, 492), (556, 516), (518, 504), (474, 460)));
        pelt.Ear((458, 396), (410, 404), (436, 424));
        // Both horns are limbs narrowing to 2 at the tip. They are painted after the head, so
        // their thick ends lie on the brow, and their fixed colour does not depend on the coat.
        pelt.Body(Pelt.Limb([(476, 372), (452, 316), (488, 268), (532, 262)], 17, 15, 10, 2), Palette.Of("#D8CDB0"), 5);
        pelt.Body(Pelt.Limb([(512, 368), (552, 340), (570, 298), (600, 286)], 15, 13, 8, 2), Palette.Of("#D8CDB0"), 5);
        pelt.Brush.Dot((568, 484), 6, 8, Palette.Ink);
        pelt.Eye((516, 414), 6, "#E8894A");
    }

    private static void Stag(Pelt pelt)
    {
        // This far foreleg is bent and lifted: it ends at y 600 while the other three reach 644.
        pelt.Body(Pelt.Limb([(402, 440), (446, 500), (426, 566), (440, 600)], 26, 13, 8, 7), .4f);
        pelt.Body(Pelt.Limb([(186, 440), (208, 520), (172, 568), (186, 644)], 34, 17, 8, 7), .4f);
        pelt.Whole(
            Pelt.Limb([(106, 420), (220, 402), (330, 404), (400, 376), (430, 290), (448, 220)], 46, 50, 54, 52, 30, 22),
            Pelt.Limb([(374, 430), (368, 540), (374, 644)], 38, 14, 8),
            Pelt.Limb([(156, 430), (160, 516), (116, 562), (128, 644)], 46, 21, 9, 8));
        pelt.Hair([(424, 300), (440, 350), (420, 410)], (18, 16), 16, 8);
        pelt.Hair([(100, 396), (104, 420), (110, 440)], (-20, 6), 6, 9);
        // Only three feet touch the ground, so there are three paws here. The lifted foreleg gets
        // none.
        foreach (var foot in new[] { 188f, 376, 130 })
            pelt.Paw((foot, 648), 11);
        // Both antlers go up before the head, whose top edge near y 200 then covers their roots at
        // 204.
        Antler((444, 204), -1);
        Antler((462, 204), 1);
        pelt.Ear((428, 232), (380, 210), (424, 208));
        pelt.Body(Shape.Soft((424, 240), (434, 204), (470, 200), (500, 226), (540, 256), (538, 274), (500, 276), (456, 272)));
        pelt.Brush.Dot((538, 260), 8, 6, Palette.Ink);
        pelt.Eye((476, 226), 6, "#DDEBEA");

        // Builds one antler from its root, with side as -1 or 1 to mirror the x offsets. From
        // (444, 204) with -1 the beam runs through (398, 154) and (386, 94) to (414, 40), bowing
        // outward and then back in.
        void Antler(Spot root, int side)
        {
            var bone = Palette.Of("#D8CDB0");
            Spot[] beam = [root, root + (side * 46, -50), root + (side * 58, -110), root + (side * 30, -164)];
            pelt.Brush.Band(beam, 9, bone, 3.5f, Pressure.Nail);
            // The tines start from points of the beam itself, so they stay attached if the beam is
            // reshaped. Two of them point outward; the last, with -side, points inward.
            pelt.Brush.Band([beam[1], beam[1] + (side * 30, -10), beam[1] + (side * 46, -44)], 7, bone, 3, Pressure.Nail);
            pelt.Brush.Band([beam[2], beam[2] + (side * 26, -14), beam[2] + (side * 36, -46)], 6, bone, 3, Pressure.Nail);
            pelt.Brush.Band([beam[1], beam[1] + (-side * 8, -22), beam[1] + (-side * 4, -48)], 6, bone, 3, Pressure.Nail);
        }
    }

    private static void Rat(Pelt pelt)
    {
        // The tail is a Band of even width in its own colour rather than a tapering limb, and it
        // goes first so that the rump covers where it begins.
        pelt.Brush.Band([(150, 590), (70, 620), (30, 560), (70, 500), (40, 440)], 9, Palette.Of("#C79A88"), 4, Pressure.Nail);
        pelt.Body(Pelt.Limb([(424, 580), (452, 620), (474, 642)], 18, 9, 7), .35f);
        pelt.Whole(
            Pelt.Limb([(130, 570), (210, 510), (320, 500), (420, 520), (480, 530)], 40, 84, 88, 62, 40),
            Pelt.Limb([(390, 570), (400, 620), (416, 642)], 24, 11, 8),
            Pelt.Limb([(190, 580), (200, 630), (250, 644)], 46, 18, 9));
        pelt.Hair([(110, 530), (200, 432), (320, 412), (420, 456)], (-16, -12), 36, 8);
        pelt.Body(Shape.Soft((436, 528), (470, 484), (520, 500), (566, 536), (610, 560), (606, 574), (550, 582), (488, 582), (446, 566)));
        // The ear is painted after the skull because it is a large round disc lying on the side of
        // the head, not a point rising from behind it.
        pelt.Body(Shape.Oval((466, 486), 48, 54), Palette.Of("#B98F7E"), 6);
        pelt.Brush.Dot((610, 564), 9, 7, Palette.Of("#C77F76"));
        pelt.Brush.Line([(580, 578), (580, 590), (576, 598)], 8, Palette.Cream, Pressure.Even, .1f);
        // Three whiskers leave one spot and fan out, because rise counts double at the tip: -22
        // ends at y 508, -4 at 544 and 14 at 580.
        foreach (var rise in new[] { -22, -4, 14 })
            pelt.Brush.Line([(576, 560), (600, 556 + rise), (632, 552 + (rise * 2))], 2.6f, Palette.Ink, Pressure.Nail);
        pelt.Eye((538, 532), 7, "#E46A4A");
    }
}
