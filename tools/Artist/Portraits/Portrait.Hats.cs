/*
 * Paints whichever head covering the face's Hat names, after hair, features and beard, so that it
 * lies over them. Headwear chooses a painter; the painters share the brush, the ink and the cloth
 * colours of the face. Places are shares of the head's half width and half height, counted from
 * its middle with y running downwards, and On or Patch turns them into spots on the sheet. Most
 * painters lay down a body, shade it, and leave inked edges and bands for last, since later
 * strokes cover earlier ones.
 */
namespace Mistvale.Artist;

/// <content>What is worn on the head.</content>
internal sealed partial class Portrait
{
    /// <summary>
    /// Called at the end of DrawAll, within the tilt of the head. Hat.None has no case, so a bare
    /// head gets nothing here. The head shape is handed on for the straw hat, which clips its
    /// shadow to it.
    /// </summary>
    private void Headwear(Shape head)
    {
        switch (face.Hat)
        {
            case Hat.Straw:
                StrawHat(head);
                break;
            case Hat.Scholar:
                ScholarsHat();
                break;
            case Hat.Hood:
                Hood();
                break;
            case Hat.Scarf:
                HeadScarf();
                break;
            case Hat.Fur:
                FurHat();
                break;
            case Hat.Veil:
                Veil();
                break;
            case Hat.Helmet:
                Helmet();
                break;
            case Hat.Beekeeper:
                StrawHat(head);
                BeeGauze();
                break;
            case Hat.Turban:
                Turban();
                break;
            case Hat.Cap:
                Cap();
                break;
        }
    }

    private void StrawHat(Shape head)
    {
        // The rim runs left to right over the peak and serves both the body and the inked outline.
        // It is already in sheet spots, so only the added underside goes through On; a second pass
        // would scale it again.
        Spot[] rim = On((-1.75f, -.38f), (-.95f, -.82f), (-.05f, -1.52f), (.12f, -1.56f), (.28f, -1.5f), (1.15f, -.82f), (1.92f, -.3f));
        var hat = Shape.Soft([.. rim, .. On((1, -.36f), (.1f, -.34f), (-.9f, -.4f))]);
        brush.Fill(hat, Palette.Of("#CDAA6C"));
        using (brush.Inside(hat))
        {
            brush.Wash(Patch((.1f, -1.6f), (2, -.3f), (.6f, -.2f), (.3f, -.8f)), Palette.Of("#6E4A22").Thin(.6f), 14, .4f, 0);
            // Straws fan out from the peak. Share goes from 0 to 1, so their ends go from -1.75 to
            // 1.9, about the width of the brim. They run down to -.28, just past the underside,
            // and the clip trims them.
            for (var i = 0; i < 64; i++)
            {
                var share = i / 63f;
                var end = -1.75f + 3.65f * share;
                brush.Line(
                    [At(.1f + Sway(.05f), -1.54f), At(.1f + (end - .1f) * .55f, -1 + MathF.Abs(share - .5f) * .1f), At(end, -.28f)],
                    brush.Between(1.5f, 3.9f), Palette.Of(brush.Chance() < .4f ? "#F1DDB0" : "#5A3D1E").Thin(.5f), Pressure.Tail);
            }

            // Rings of plaiting widen from the peak, ring .2 to .8; at .8 the left end is at
            // (-1.38, -.61). Ring 1 is left out because it would fall almost on the inked brim.
            for (var i = 1; i < 5; i++)
            {
                var ring = i / 5f;
                brush.Line(
                    On((.1f - 1.85f * ring, -1.54f + 1.16f * ring), (.1f, -1.54f + 1.26f * ring), (.1f + 1.8f * ring, -1.54f + 1.22f * ring)),
                    2.6f, Palette.Of("#4A3118").Thin(.6f), Pressure.Swell);
            }
        }

        brush.Line(rim, 6, ink, Pressure.Swell, .4f);
        brush.Line(On((-1.75f, -.38f), (-.9f, -.4f), (.1f, -.34f), (1, -.36f), (1.92f, -.3f)), 7, ink, Pressure.Swell, .4f);
        // The brim's shadow belongs on the head; without this clip it would also darken what lies
        // beside it.
        using (brush.Inside(head))
            brush.Wash(Patch((-.95f, -.45f), (.9f, -.4f), (.9f, -.1f), (0, -.2f), (-.95f, -.14f)), Palette.Of("#4A2A18").Thin(.42f), 6, .2f, 0);
        brush.Line(On((.62f, -.34f), (.6f, .3f), (.2f, .92f), (-.2f, 1.08f)), 3.4f, Palette.Of("#7C2B22"), Pressure.Even);
    }

    /// <summary>Thin gauze that hangs from the rim, thrown back at the front.</summary>
    private void BeeGauze()
    {
        // One panel for each side, given as the x where it starts and ends. The stretch from -.98
        // to .72 stays free, so the face is seen.
        foreach (var (from, to) in new[] { (.72f, 1.86f), (-1.7f, -.98f) })
        {
            var gauze = Patch(
                (from, -.36f), ((from + to) / 2, -.34f), (to, -.32f), (to * .94f, .5f), (to * .8f, 1.3f), ((from + to) * .42f, 1.42f),
                (from * .98f, 1.2f), (from * 1.02f, .4f));
            brush.Wash(gauze, Palette.Of("#F4EEDC").Thin(.5f), 1.5f, .3f, .4f);
            // This clip ends with each turn of the loop; held longer, it would cut away the next
            // panel.
            using var inside = brush.Inside(gauze);
            // Thirteen upright threads, both borders included. Their feet are pulled in to .88 of
            // x, so 1.86 at the rim becomes 1.64 below and the gauze narrows towards the neck.
            for (var i = 0; i <= 12; i++)
            {
                var x = from + (to - from) * i / 12;
                brush.Line(On((x, -.36f), (x * .98f, .5f), (x * .88f, 1.45f)), 1.4f, ink.Thin(.3f), Pressure.Even);
            }

            for (var i = 0; i < 16; i++)
                brush.Line(On((from, -.3f + i * .11f), ((from + to) / 2, -.27f + i * .11f), (to, -.3f + i * .11f)), 1.1f, ink.Thin(.22f), Pressure.Even);
        }
    }

    private void ScholarsHat()
    {
        var black = Palette.Of("#2B2A2C");
        var fold = Palette.Of("#7B756E").Thin(.7f);
        brush.Wash(
            Patch((-.86f, -.52f), (-.82f, -1), (-.66f, -1.42f), (.1f, -1.6f), (.86f, -1.42f), (1.02f, -.9f), (1, -.42f), (.35f, -.58f), (-.3f, -.66f)),
            black.Thin(.98f), 1.2f, .22f, .2f);
        brush.Line(On((-.86f, -.52f), (-.3f, -.66f), (.35f, -.58f), (1, -.42f)), 6, ink, Pressure.Even);
        brush.Line(On((-.82f, -.66f), (-.3f, -.8f), (.35f, -.73f), (1, -.57f)), 3, Palette.Of("#8C867E").Thin(.8f), Pressure.Even);
        brush.Line(On((-.45f, -1.42f), (-.48f, -1.1f), (-.5f, -.8f)), 3, fold);
        brush.Line(On((.3f, -1.5f), (.33f, -1.1f), (.36f, -.72f)), 3, fold);
        brush.Fill(Shape.Sharp(On((-.5f, -.9f), (-.3f, -.91f), (-.3f, -.73f), (-.5f, -.72f))), Palette.Of("#7FA48B"));
        // Two ribbons leave one spot at the back and part on the way: their ends lie at 1.3 and
        // 1.42.
        for (var i = 0; i < 2; i++)
            brush.Line(On((1, -.5f), (1.2f + i * .08f, -.1f), (1.14f + i * .16f, .6f), (1.3f + i * .12f, 1.2f)), 13, black.Thin(.9f), Pressure.Nail, .3f);
    }

    private void Hood()
    {
        // The outer edge goes from the left cheek over the crown and down the right side. The
        // opening's places follow in the opposite direction, so the two runs close into one band
        // of cloth and the face stays bare.
        Spot[] outside = On((-.86f, .3f), (-.98f, -.3f), (-.86f, -.95f), (-.2f, -1.38f), (.5f, -1.36f), (1.1f, -.98f), (1.34f, -.1f), (1.5f, 1), (1.66f, 1.6f));
        var hood = Shape.Soft([.. outside, .. On((.7f, 1.6f), (.7f, .9f), (.62f, .2f), (.5f, -.4f), (-.1f, -.68f), (-.62f, -.5f), (-.78f, -.15f))]);
        brush.Wash(hood, face.Robe, 1.4f, .28f, .4f);
        using (brush.Inside(hood))
        {
            brush.Wash(Patch((.5f, -.4f), (.9f, -.2f), (1, .8f), (1.1f, 1.7f), (.6f, 1.6f), (.6f, .2f)), ink.Thin(.6f), 9, .3f, 0);
            brush.Dry(On((.2f, -1.2f), (1.05f, -.7f), (1.25f, .3f), (1.4f, 1.4f)), 34, ink.Thin(.45f), .3f, .8f);
        }

        brush.Line(outside, 7, ink, Pressure.Swell, .4f);
        brush.Line(On((-.84f, .26f), (-.78f, -.15f), (-.62f, -.5f), (-.1f, -.68f), (.5f, -.4f), (.62f, .2f), (.7f, .9f), (.7f, 1.5f)), 7, ink, Pressure.Swell, .4f);
        // The trim follows the opening but is moved a little up and to the right, so it lies on
        // the cloth beside the ink line.
        brush.Line(On((-.8f, .1f), (-.72f, -.2f), (-.56f, -.56f), (-.1f, -.75f), (.54f, -.46f), (.7f, .2f), (.78f, .9f)), 6, face.Collar, Pressure.Even, .2f);
    }

    private void HeadScarf()
    {
        Spot[] top = On((-.88f, -.36f), (-.84f, -.85f), (-.35f, -1.22f), (.35f, -1.24f), (.9f, -.95f), (1.1f, -.45f), (1, -.16f));
        brush.Wash(Shape.Soft([.. top, .. On((.3f, -.46f), (-.4f, -.52f))]), face.Collar.Thin(.98f), 1.2f, .25f, .35f);
        brush.Line(top, 6, ink, Pressure.Swell, .4f);
        brush.Line(On((-.88f, -.36f), (-.4f, -.52f), (.3f, -.46f), (1, -.16f)), 6, ink, Pressure.Swell, .3f);
        // Folds leave the knot at (1, -.3) and spread upwards: the first passes (.5, -.7), the
        // last (.1, -1.02).
        for (var i = 0; i < 5; i++)
            brush.Line(
                On((1, -.3f), (.5f - i * .1f, -.7f - i * .08f), (-.2f - i * .13f, -.72f - i * .08f), (-.8f + i * .06f, -.5f - i * .1f)),
                3, ink.Thin(.6f), Pressure.Nail);
        for (var i = 0; i < 2; i++)
            brush.Band(On((1.01f, -.28f), (1.25f, -.1f + i * .2f), (1.345f + i * .05f, .33f + i * .1f)), 14, face.Collar, 3, Pressure.Nail, .3f);
    }

    private void FurHat()
    {
        Spot[] top = On((-.7f, -.8f), (-.4f, -1.4f), (.2f, -1.62f), (.8f, -1.35f), (1, -.8f));
        brush.Wash(Shape.Soft(top), face.Collar.Thin(.98f), 1.2f, .25f, .3f);
        brush.Line(top, 6, ink, Pressure.Swell);
        for (var i = 0; i < 230; i++)
        {
            var share = brush.Chance();
            // The roots follow a band that arches over the brow and drops at the back: before the
            // sway, share .5 gives (.08, -.72) and share 1 gives (1.1, -.15). The extra drop sets
            // in at share .75.
            var root = new Spot(-.95f + share * 2.05f, -.5f - .22f * MathF.Sin(share * MathF.PI) + Sway(.15f) + MathF.Max(0, share - .75f) * 1.4f);
            // As y runs downwards, 1.3 radians points almost straight down. The tip is turned by
            // another .3, which bends the hair.
            var angle = 1.3f + Sway(1.2f);
            var colour = Palette.Of("#D9C3A0").Mix(Palette.Of("#553C28"), brush.Chance());
            brush.Line(
                On(root, root + (MathF.Cos(angle) * .08f, MathF.Sin(angle) * .08f), root + (MathF.Cos(angle + .3f) * .17f, MathF.Sin(angle + .3f) * .14f)),
                4.5f, colour.Thin(.95f), Pressure.Nail);
        }
    }

    private void Veil()
    {
        Spot[] edge = On((-.9f, .18f), (-.5f, .26f), (-.2f, .24f), (.3f, .16f), (.7f, .08f));
        Spot[] fall = On((.74f, .45f), (.62f, .95f), (.22f, 1.32f), (-.12f, 1.52f), (-.42f, 1.34f), (-.78f, 1), (-.93f, .6f));
        brush.Wash(Shape.Soft([.. edge, .. fall]), face.Collar, .9f, .06f, .4f);
        brush.Line(edge, 4.5f, ink, Pressure.Swell);
        // Starts at the last spot of the upper edge and returns to its first, so two strokes of
        // different strength close the outline without a gap.
        brush.Line([edge[^1], .. fall, edge[0]], 4.5f, ink.Thin(.8f), Pressure.Swell);
        for (var i = 0; i < 5; i++)
            brush.Line(On((.6f - i * .05f, .14f), (.2f - i * .13f, .6f), (-.1f - i * .12f, 1.3f)), 2.6f, ink.Thin(.45f), Pressure.Nail);
    }

    /// <summary>The gatekeepers' pot of beaten copper, with a neck guard and a short spike.</summary>
    private void Helmet()
    {
        var copper = Palette.Of("#B9744A");
        Spot[] dome = On((-.9f, -.46f), (-.86f, -.92f), (-.42f, -1.34f), (.12f, -1.44f), (.68f, -1.3f), (1.02f, -.88f), (1.1f, -.3f));
        var pot = Shape.Soft([.. dome, .. On((.35f, -.52f), (-.3f, -.6f))]);
        var guard = Patch((.66f, -.42f), (1.08f, -.34f), (1.24f, .1f), (1.3f, .5f), (1, .62f), (.78f, .45f), (.72f, 0));
        // The guard comes before the pot, which then covers its upper end and hides the joint.
        brush.Fill(guard, copper.Darker(.35f));
        using (brush.Inside(guard))
        {
            for (var i = 0; i < 4; i++)
                brush.Line(On((.6f, -.18f + i * .2f), (.95f, -.06f + i * .2f), (1.4f, -.1f + i * .2f)), 3, ink.Thin(.7f), Pressure.Even);
        }

        brush.Edge(guard, 4.5f, ink);
        brush.Fill(pot, copper);
        using (brush.Inside(pot))
        {
            brush.Wash(Patch((.3f, -1.5f), (1.2f, -1.1f), (1.2f, -.2f), (.6f, -.4f)), Palette.Of("#4A2415").Thin(.65f), 12, .3f, 0);
            brush.Wash(Patch((-.6f, -1), (-.3f, -1.25f), (-.2f, -1), (-.5f, -.7f)), Palette.Of("#F3CFA2").Thin(.65f), 7, .2f, 0);
            // Ribs run from the peak to three feet near the rim, with their middles pushed
            // outwards to follow the dome: for foot -.5 the middle is at -.31, where a straight
            // line would pass -.18.
            foreach (var foot in new[] { -.5f, .1f, .66f })
                brush.Line(On((.14f, -1.44f), (foot * .7f + .04f, -1), (foot, -.5f)), 3.4f, ink.Thin(.65f), Pressure.Tail);
        }

        brush.Line(dome, 6, ink, Pressure.Swell, .3f);
        // A little wider than the dome and painted after it, this band covers the pot's lower
        // edge, which has no ink line, and the feet of the ribs.
        brush.Band(On((-.94f, -.44f), (-.35f, -.6f), (.35f, -.53f), (1.1f, -.28f)), 12, copper.Lighter(.25f), 2.6f);
        brush.Band(On((.12f, -1.42f), (.13f, -1.55f), (.14f, -1.68f)), 7, copper.Lighter(.2f), 2.4f, Pressure.Nail);
    }

    /// <summary>A long cloth wound round the head.</summary>
    private void Turban()
    {
        brush.Wash(
            Patch((-.94f, -.42f), (-1, -.86f), (-.62f, -1.32f), (.1f, -1.48f), (.82f, -1.34f), (1.2f, -.86f), (1.1f, -.32f), (.35f, -.5f), (-.35f, -.58f)),
            face.Collar.Thin(.99f), 1.2f, .22f, .4f);
        // Windings go from the brow upwards, each overlapping the one before, and get shorter and
        // thinner: the lowest starts at -.95 and is 20 wide, the topmost starts at -.63 and is 16
        // wide. Turns of white and ink in the mix keep neighbours apart.
        for (var i = 0; i < 5; i++)
        {
            var y = -.5f - i * .19f;
            brush.Band(
                On((-.95f + i * .08f, y + .04f), (-.4f, y - .13f + i * .01f), (.4f, y - .08f - i * .03f), (1.12f - i * .09f, y + .12f - i * .05f)),
                20 - i, face.Collar.Mix(i % 2 == 0 ? Palette.White : ink, .12f), 2.4f, Pressure.Swell, .25f);
        }

        brush.Band(On((.9f, -.4f), (1.2f, .05f), (1.16f, .6f), (1.3f, 1.1f)), 22, face.Collar, 2.6f, Pressure.Nail, .3f);
    }

    /// <summary>A workman's soft cap with a turned-up edge.</summary>
    private void Cap()
    {
        Spot[] top = On((-.9f, -.44f), (-.98f, -.82f), (-.5f, -1.2f), (.2f, -1.3f), (.92f, -1.12f), (1.18f, -.66f), (1.08f, -.26f));
        var cap = Shape.Soft([.. top, .. On((.35f, -.5f), (-.35f, -.58f))]);
        brush.Wash(cap, face.Robe.Mix(face.Collar, .3f), 1.2f, .25f, .35f);
        using (brush.Inside(cap))
        {
            for (var i = 0; i < 7; i++)
                brush.Line(On((.2f + Sway(.1f), -1.3f), (-.7f + i * .28f, -.95f), (-.9f + i * .32f, -.45f)), 3, ink.Thin(.5f), Pressure.Nail);
        }

        brush.Line(top, 6, ink, Pressure.Swell, .35f);
        // Comes last, to cover the feet of the folds and the lower border, which the outline
        // leaves open.
        brush.Band(On((-.94f, -.42f), (-.35f, -.57f), (.35f, -.5f), (1.12f, -.24f)), 17, face.Collar, 2.6f);
    }
}
