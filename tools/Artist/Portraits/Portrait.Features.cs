/*
 * Paints the head of a portrait with the shared brush, from the values in face and the proportions
 * in build. Positions are face coordinates, with y growing downwards and the far side at negative
 * x; At, On and Patch turn them into places for the brush. FaceLine supplies the points that
 * HeadShape closes over the skull and that Skin inks again as contour. Features works out the brow
 * height once and hands it to Brows and Years, so that brows and frown creases move together.
 * Later paint covers earlier paint, so the order of the calls and strokes is part of the picture.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <content>The head itself: skin, eyes, nose and mouth, and what the years have drawn on them.</content>
internal sealed partial class Portrait
{
    private static readonly SKColor Lash = Palette.Of("#17100D");
    private static readonly SKColor Shade = Palette.Of("#A8643F");

    /// <summary>
    /// FaceLine adds this to the far cheek and jaw and takes it from the near side, which narrows
    /// the face from both edges; zero leaves a grown man's outline as it is.
    /// </summary>
    private float Fineness => face.IsWoman || face.Age == AgeGroup.Child ? .06f : 0;

    private bool IsOld => face.Age == AgeGroup.Old;

    /// <summary>
    /// Compares by the order of AgeGroup, so renumbering that enum would change which faces get
    /// lines.
    /// </summary>
    private bool IsRipe => face.Age >= AgeGroup.Ripe;

    /// <summary>Brow to chin to the ear, from the near temple round the far cheek.</summary>
    private Spot[] FaceLine()
    {
        // A Jaw of .5 is neutral and gives 0. At 1 this is .5, which pushes the far jaw points out
        // by .05 and the near one from .34 to .40.
        var jaw = face.Jaw - .5f;
        var fine = Fineness;
        // The order is fixed: down the far side, round the chin and up to the ear. HeadShape
        // continues from the last point, and Skin picks its strokes by index, so adding or
        // removing a point here means changing both.
        return On(
            (-.74f, -.62f),
            (-.83f, -.30f),
            (-.80f, -.04f),
            (-.86f + fine * .3f - build.Cheeks * .5f, .20f),
            (-.76f - jaw * .1f + fine - build.Cheeks * .6f, .56f),
            (-.56f - jaw * .1f + fine * .6f, .86f + build.Chin * .6f),
            (-.30f, 1 + jaw * .03f - fine * .2f + build.Chin),
            (-.02f, .95f + build.Chin),
            (.34f + jaw * .12f, .72f + jaw * .06f - fine * .4f),
            (.60f + jaw * .07f - fine, .36f),
            (.70f, .04f));
    }

    /// <summary>
    /// The three extra points go on from the ear, over the skull and back to the first point of
    /// FaceLine. In another order the outline would cross itself.
    /// </summary>
    private Shape HeadShape() => Shape.Soft([.. FaceLine(), .. On((.86f, -.4f), (.5f, -.98f), (-.2f, -1.02f))]);

    private void Ear()
    {
        // The wash and the line after it follow nearly the same points, so move them together or
        // the ear slips out of its contour.
        brush.Wash(
            Patch((.66f, -.1f), (.8f, -.17f), (.88f, -.05f), (.82f, .16f), (.72f, .3f), (.64f, .22f)),
            face.Skin.Mix(Palette.Of("#C98B66"), .2f), .8f, .08f, .1f);
        brush.Line(On((.67f, -.09f), (.8f, -.17f), (.885f, -.04f), (.82f, .16f), (.72f, .3f), (.65f, .24f)), 3.4f, Contour.Thin(.9f), Pressure.Swell);
        brush.Line(On((.73f, -.05f), (.8f, -.05f), (.77f, .1f)), 2.2f, Contour.Thin(.6f));
    }

    private void Skin(Shape head)
    {
        // Mixed from the face's own skin, so the shadows below suit light and dark skin alike
        // without a colour for each.
        var shade = face.Skin.Mix(Shade, .55f);
        brush.Fill(head, face.Skin);
        using (brush.Inside(head))
        {
            // Several washes reach past the head, this one to x 1.1, and rely on the enclosing
            // block to cut them at its edge. The contour strokes come after the block, where that
            // edge no longer cuts them.
            brush.Wash(Patch((.25f, .9f), (.5f, .3f), (.55f, -.5f), (1.1f, -.5f), (1, 1)), shade.Thin(.42f), 11, .3f, 0);
            brush.Wash(Patch((-.45f, -.16f), (-.36f, -.16f), (-.34f, .2f), (-.2f, .36f), (-.42f, .4f)), shade.Thin(.2f), 5, .2f, 0);
            brush.Wash(Patch((-.8f, -.62f), (0, -.72f), (.6f, -.5f), (.5f, -.36f), (-.1f, -.5f), (-.7f, -.4f)), shade.Thin(.28f), 8, .2f, 0);
            // The random part belongs only to the last branch: women and children get a fixed .4,
            // while grown men start from .2, or .24 when old, and vary upwards. Computed once, so
            // both cheeks match.
            var blush = (face.IsWoman ? Palette.Of("#D9624C") : Palette.Of("#C4704A")).Thin(face.IsWoman || face.Age == AgeGroup.Child ? .4f : (IsOld ? .24f : .2f) + brush.Chance() * .1f);
            brush.Wash(Patch((.02f, .24f), (.32f, .2f), (.36f, .42f), (.08f, .48f)), blush, 10, .2f, 0);
            brush.Wash(Patch((-.82f, .24f), (-.68f, .22f), (-.66f, .42f), (-.8f, .44f)), blush, 7, .2f, 0);
            brush.Wash(
                Patch((-.55f, -.12f), (-.12f, -.12f), (.3f, -.1f), (.34f, .05f), (-.1f, .1f), (-.7f, .08f), (-.78f, -.05f)),
                shade.Thin(face.IsWoman ? .12f : .2f), 7, .2f, 0);
            if (face.Beard == Beard.Stubble)
            {
                brush.Wash(
                    Patch((-.7f, .5f), (-.3f, .42f), (.1f, .5f), (.5f, .3f), (.4f, .8f), (-.2f, 1.05f), (-.6f, .9f)),
                    Palette.Of("#4F5552").Thin(.36f), 9, .6f, 0, .2f);
            }
        }

        // Three strokes that overlap: one even line around a face looks like a mask.
        var line = FaceLine();
        // Points 1 to 5, then 3 to 8, then 7 to the end. The strokes share points 3 to 5 and 7 to
        // 8, so the line is doubled there and no gap opens at a join.
        brush.Line(line.AsSpan(1, 5), 4.2f, Contour.Thin(.95f), roughness: .4f);
        brush.Line(line.AsSpan(3, 6), 5, Contour.Thin(.95f), roughness: .45f);
        brush.Line(line.AsSpan(7), 4.6f, Contour.Thin(.92f), Pressure.Nail, .4f);
    }

    private void Features()
    {
        // Smaller y is higher, so a woman's brows sit .03 above a man's, at -.205 against -.175
        // when BrowHeight is 0.
        var browLine = -.175f - (face.IsWoman ? .03f : 0) + build.BrowHeight;
        if (face.Has(Extras.ClosedEyes))
        {
            brush.Line(On((-.12f, .05f), (.03f, .1f), (.24f, .03f)), 5, Lash);
            brush.Line(On((-.72f, .03f), (-.58f, .09f), (-.47f, .05f)), 5, Lash);
        }
        else
        {
            // The far eye is narrower because the head is turned. With an EyeWidth of 1 the near
            // eye runs from -.155 to .255 and the far one from -.722 to -.478.
            Eye(.05f, .205f * build.EyeWidth, isFar: false);
            Eye(-.6f, .122f * build.EyeWidth, isFar: true);
        }

        Brows(browLine);
        Nose();
        Mouth();
        Years(browLine);
    }

    /// <summary>The iris is taller than the gap between the lids, so that both cut it; white all round it would be fright.</summary>
    private void Eye(float middle, float half, bool isFar)
    {
        const float Height = .03f;
        // Lifts the outer corner above the base height. A man with Eyes at .5 gets .01, a woman
        // .035; a low enough value turns negative and lets the corner droop.
        var rise = (face.Eyes - .5f) * .1f + (face.IsWoman ? .035f : .01f);
        // Opening above the base height. At Mood 0 and Lids 1 a man gets .062 and an old man
        // .0465; a higher Mood narrows the eye a little.
        var gap = (.062f + (face.IsWoman ? .014f : 0) - face.Mood * .01f) * (IsOld ? .75f : 1) * build.Lids;
        // Direction from the eye's middle towards the nose. One set of points thus serves both
        // eyes, mirrored: the near eye has its inner corner on the left, the far eye on the right.
        var inwards = isFar ? 1 : -1;
        var inner = middle + inwards * half;
        var outer = middle - inwards * half;
        // The last point goes .015 beyond the outer corner, so the upper lid overhangs the lower
        // one.
        Spot[] upper = On(
            (inner, Height + .035f), (middle + inwards * half * .35f, Height - gap * .95f),
            (middle - inwards * half * .35f, Height - gap * .85f - rise * .5f), (outer - inwards * .015f, Height - rise));
        Spot[] lower = On(
            (inner, Height + .035f), (middle + inwards * half * .1f, Height + .05f), (middle - inwards * half * .5f, Height + .03f - rise * .4f),
            (outer, Height - rise * .9f));
        // Both lids run from the inner to the outer corner. The lower one is reversed so that the
        // outline goes out along one and back along the other; without that it would cross itself.
        var opening = new Shape([.. Curve.Open(upper, 1), .. Curve.Open(lower, 1).Reverse()]);
        brush.Fill(opening, Palette.Of("#FBF4E6"));
        using (brush.Inside(opening))
        {
            // Gaze moves the iris sideways in both eyes alike, and the surrounding block hides
            // whatever slides under a lid.
            var iris = At(middle - .02f + build.Gaze, Height - .016f);
            brush.Dot(iris, build.HalfWidth * .108f * (isFar ? .8f : 1), build.HalfHeight * .082f, Palette.Of("#3A2418"));
            brush.Dot(iris, build.HalfWidth * .055f, build.HalfHeight * .045f, Palette.Of("#0E0A08"));
            brush.Dot(iris + (-build.HalfWidth * .025f, -build.HalfHeight * .028f), 2.1f, Palette.White.Thin(.88f));
        }

        // Drawn after the block, since the lash line straddles the edge of the opening and would
        // lose its outer half inside it.
        brush.Line(upper, face.IsWoman ? 6.4f : 5.6f, Lash.Thin(.97f), Pressure.Tail, .2f);
        if (face.IsWoman && face.Age != AgeGroup.Child)
            brush.Line(
                [At(outer + inwards * .05f, Height - rise - .02f), At(outer, Height - rise - .04f), At(outer - inwards * .05f, Height - rise - .055f)],
                4, Lash, Pressure.Nail);
        brush.Line(lower, 1.9f, Contour.Thin(.6f));
        // The crease above the lid is measured from gap and rise, so it keeps its distance when
        // the eye narrows or slants.
        brush.Line(
            On((inner - inwards * .05f, Height - gap - .04f), (middle, Height - gap - .085f), (outer + inwards * .02f, Height - gap * .5f - .07f - rise)),
            2, Contour.Thin(.5f));
        if (IsRipe)
            brush.Line(
                On((inner - inwards * .03f, Height + .1f), (middle, Height + .145f), (outer + inwards * .04f, Height + .1f)),
                2, Contour.Thin(IsOld ? .55f : .35f));
    }

    /// <summary>One stroke each, with a few single hairs in a man's.</summary>
    private void Brows(float line)
    {
        var colour = IsOld ? Palette.Of("#8F8A83") : Palette.Of("#241B17");
        var isFine = face.IsWoman || face.Age == AgeGroup.Child;
        var width = isFine ? 3.6f : 6.5f + face.Brows * 6;
        // A positive Mood lowers the inner ends and raises the outer ones, which makes a frown; a
        // negative one does the reverse. At Mood 1 the inner ends drop by .07.
        var frown = face.Mood * .07f;
        var pressure = isFine ? Pressure.Taper : Pressure.Nail;
        brush.Line(
            On((-.17f, line + .05f + frown), (.02f, line - .02f), (.2f, line - .035f - frown * .3f), (.36f, line + .055f - (face.Brows - .5f) * .08f - frown * .6f)),
            width, colour.Thin(.92f), pressure, .35f);
        // Listed from the nose outwards like the near brow, so that the pressure falls off towards
        // the temple on both sides.
        brush.Line(
            On((-.455f, line + .05f + frown), (-.58f, line - .015f), (-.68f, line - .02f - frown * .3f), (-.775f, line + .05f - frown * .4f)),
            width * .85f, colour.Thin(.92f), pressure, .35f);
        // Fine brows end here, so neither the single hairs nor the long grey ones below are drawn
        // for women and children.
        if (isFine)
            return;

        for (var i = 0; i < 9; i++)
        {
            // Runs from 0 to .4 in nine steps, which spreads the roots from -.16 to .24 along the
            // near brow.
            var along = i / 8f * .4f;
            brush.Line(
                On((-.16f + along, line + .03f - along * .12f + Sway(.015f)), (-.1f + along, line), (-.04f + along, line - .025f + along * along * .3f + Sway(.02f))),
                2, colour.Thin(.6f), Pressure.Nail);
        }

        // With IsOld in the condition the loop does nothing for younger men. The hairs start at
        // the brow's outer part and hang down past it.
        for (var i = 0; IsOld && i < 6; i++)
            brush.Line(
                On((.26f + i * .018f, line - .01f), (.37f + i * .015f, line + .06f), (.42f + Sway(.03f), line + brush.Between(.2f, .32f))),
                2.4f, Palette.Of("#B9B4AB").Thin(.95f), Pressure.Nail);
    }

    private void Nose()
    {
        // Added to the lower points only: a longer nose grows downwards while its bridge stays
        // between the eyes.
        var tip = .02f + build.NoseLength;
        brush.Line(
            On(
                (-.43f, -.02f), (-.46f, .1f), (-.5f - .03f * build.NoseWidth, .24f + tip), (-.5f - .055f * build.NoseWidth, .315f + tip),
                (-.49f, .365f + tip), (-.42f, .355f + tip)),
            face.IsWoman ? 3.2f : 4.2f, Contour.Thin(.9f), Pressure.Tail, .3f);
        brush.Line(On((-.36f, .345f + tip), (-.27f, .365f + tip), (-.225f, .3f + tip), (-.26f, .25f + tip)), 3, Contour.Thin(.8f));
    }

    private void Mouth()
    {
        var y = .585f + build.MouthHeight;
        // Positive lifts the corners. Mood 0 gives a slight smile of .012, Mood .48 a level mouth,
        // and Mood 1 gives -.013, with the corners turned down.
        var smile = -face.Mood * .025f + .012f;
        // Moves only the near corner, as the far one is fixed at -.615. With a MouthWidth of 1 the
        // line ends at -.13 for a man and about -.17 for a woman.
        var wide = build.MouthWidth * (face.IsWoman ? .85f : 1);
        var lips = face.IsWoman && face.Age != AgeGroup.Child ? Palette.Of("#B83A30") : face.Skin.Mix(Palette.Of("#9E4A38"), .38f);
        // Lips scales the lower edge alone, so fuller lips swell downwards and the line between
        // them stays put.
        brush.Wash(
            Patch(
                (-.6f, y - smile * .3f), (-.5f, y - .045f), (-.43f, y - .03f), (-.36f, y - .045f), (-.38f + .22f * wide, y - smile),
                (-.3f, y + .065f * build.Lips), (-.44f, y + (face.IsWoman ? .08f : .065f) * build.Lips), (-.54f, y + .055f)),
            lips.Thin(face.IsWoman ? .92f : .65f), .9f, .15f, .1f);
        brush.Line(
            On((-.615f, y - smile), (-.5f, y + .008f), (-.43f, y), (-.34f, y + .012f), (-.38f + .25f * wide, y - smile * 1.4f)),
            3.7f, Palette.Of("#3A1712").Thin(.95f), Pressure.Swell, .3f);
        brush.Line(On((-.5f, y + .125f), (-.42f, y + .14f), (-.34f, y + .125f)), 2.4f, Contour.Thin(.45f));
    }

    private void Years(float browLine)
    {
        if (IsRipe)
        {
            brush.Line(On((-.17f, .36f), (-.05f, .48f), (-.05f, .62f)), 2.6f, Contour.Thin(IsOld ? .7f : .45f));
            brush.Line(On((.3f, -.02f), (.38f, -.05f), (.44f, -.1f)), 1.8f, Contour.Thin(.5f));
            brush.Line(On((.3f, .03f), (.39f, .04f), (.46f, .03f)), 1.8f, Contour.Thin(.5f));
        }

        if (IsOld)
        {
            for (var i = 0; i < 3; i++)
                brush.Line(On((-.62f + i * .03f, -.4f - i * .085f), (-.3f, -.43f - i * .09f), (.12f - i * .03f, -.4f - i * .085f)), 2.2f, Contour.Thin(.45f));
            brush.Line(On((.12f, .42f), (.2f, .55f), (.16f, .68f)), 2.2f, Contour.Thin(.4f));
        }

        // Depends on mood and not on age, so a young face can have these creases too. They hang
        // from browLine and follow the brows up and down.
        if (face.Mood > .5f)
        {
            brush.Line(On((-.33f, browLine), (-.345f, browLine + .06f), (-.35f, browLine + .11f)), 2.4f, Contour.Thin(.7f));
            brush.Line(On((-.27f, browLine + .01f), (-.265f, browLine + .05f), (-.26f, browLine + .1f)), 2.2f, Contour.Thin(.6f));
        }
    }

    private void Marks()
    {
        if (face.Has(Extras.Scar))
        {
            brush.Line(On((.02f, -.32f), (.1f, .02f), (.16f, .34f)), 4, Palette.Of("#A5483A").Thin(.9f));
            for (var i = 0; i < 3; i++)
                brush.Line(
                    On((.06f + i * .035f, .12f + i * .08f), (.12f + i * .03f, .115f + i * .08f), (.18f + i * .03f, .1f + i * .08f)),
                    2, Palette.Of("#8A3A2E").Thin(.7f));
        }

        if (face.Has(Extras.BrowMark))
            brush.Fill(Patch((-.36f, -.48f), (-.31f, -.4f), (-.35f, -.32f), (-.4f, -.4f)), Palette.Cinnabar);
        if (face.Has(Extras.Patch))
        {
            // The strap goes first, so that the patch covers the part of it that crosses the eye.
            brush.Line(On((-.8f, -.46f), (-.1f, -.16f), (.5f, .1f)), 5, Palette.Of("#1C1715"), Pressure.Even, .1f);
            brush.Fill(Patch((-.2f, -.12f), (.05f, -.17f), (.3f, -.1f), (.26f, .12f), (.06f, .22f), (-.14f, .12f)), Palette.Of("#1C1715"));
        }

        // One draw chooses between two places, beside the mouth or lower towards the chin.
        if (face.Has(Extras.Mole))
            brush.Dot(brush.Chance() < .5f ? At(.02f, .46f) : At(-.1f, .7f), 2.6f, Palette.Of("#3A2018"));
        // Each third freckle goes to the far cheek: 6 of the 16 there, 10 on the near one, as less
        // of the far cheek shows.
        for (var i = 0; face.Has(Extras.Freckles) && i < 16; i++)
            brush.Dot(
                i % 3 == 0 ? At(-.68f + Sway(.1f), .24f + Sway(.09f)) : At(.08f + Sway(.22f), .26f + Sway(.11f)),
                brush.Between(1.1f, 1.9f), Palette.Of("#9A5A36").Thin(.55f));
        // Last, so that the thin glass and its frame lie over the eyes and the other marks.
        if (face.Has(Extras.Spectacles))
            Spectacles();
    }

    private void Spectacles()
    {
        var frame = Palette.Of("#5B4023");
        // The middles go through At, but the half widths 50 and 33 go to the brush as they are.
        // The far glass is narrower for the turn of the head, and both are equally tall.
        foreach (var (middle, wide) in new[] { (At(.05f, .04f), 50f), (At(-.61f, .04f), 33f) })
        {
            var glass = Shape.Oval(middle, wide, 42);
            brush.Fill(glass, Palette.Of("#DDE9EA").Thin(.22f));
            brush.Edge(glass, 3.4f, frame);
            brush.Line([middle + (-wide * .22f, -12), middle + (-wide * .05f, -14), middle + (wide * .15f, -13)], 2.4f, Palette.White.Thin(.7f));
        }

        brush.Line(On((-.4f, .03f), (-.33f, -.01f), (-.26f, .03f)), 3.4f, frame, Pressure.Even);
        brush.Line(On((.35f, .01f), (.52f, -.04f), (.72f, -.06f)), 3.4f, frame, Pressure.Even);
    }
}
