/*
 * Draws the beard of a portrait from many thin strokes. BeardHairs chooses by face.Beard and
 * combines Whiskers for the chin with Moustache for the lip; the fuller beards lay a wash first,
 * because later strokes cover earlier ones. Places are given in proportions of the face, turned
 * into points by On and Patch, with y growing downwards. Lengths, places and widths are rolled
 * with the brush.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <content>Beards, hair by hair.</content>
internal sealed partial class Portrait
{
    private SKColor BeardColour => face.Age switch { AgeGroup.Old => Palette.Of("#E6E1D6"), AgeGroup.Ripe => Palette.Of("#3E3935"), _ => Palette.Of("#1E1815") };

    /// <summary>
    /// Old hair is pale, so its shade must be a darker grey for single hairs to stand out.
    /// </summary>
    private SKColor BeardShade => IsOld ? Palette.Of("#8A847B") : combed;

    private void BeardHairs()
    {
        switch (face.Beard)
        {
            case Beard.Moustache:
                Moustache(.1f, 0);
                break;
            case Beard.Goatee:
                Moustache(.05f, .02f);
                Whiskers(26, -.5f, -.2f, .78f, .42f, -.1f, .02f);
                break;
            case Beard.Three:
                Moustache(.35f, .5f);
                Whiskers(34, -.5f, -.16f, .8f, .95f, .1f, .03f);
                break;
            case Beard.Full:
                // The wash lies under the hairs, so that less skin shows between them.
                brush.Wash(
                    Patch(
                        (-.8f, .42f), (-.62f, .5f), (-.42f, .7f), (-.15f, .52f), (.15f, .54f), (.5f, .1f), (.58f, .4f), (.42f, .92f), (0, 1.24f),
                        (-.42f, 1.24f), (-.7f, .96f)),
                    BeardColour.Thin(.8f), 4, .4f, .1f);
                Whiskers(60, -.78f, .5f, .66f, .55f, .3f, .03f, 4);
                Whiskers(30, -.55f, -.15f, .72f, .7f, .1f, .03f, 4);
                Moustache(.2f, .12f);
                // The line of the mouth comes last, since the hairs just drawn would cover it.
                brush.Line(On((-.55f, .59f), (-.42f, .605f), (-.25f, .59f)), 5, Palette.Of("#7A2E24"));
                break;
            case Beard.Long:
                brush.Wash(
                    Patch(
                        (-.62f, .66f), (-.4f, .72f), (-.12f, .64f), (.2f, .62f), (.5f, .2f), (.46f, .8f), (.22f, 1.5f), (-.1f, 1.95f), (-.34f, 1.6f),
                        (-.55f, 1.1f)),
                    BeardColour.Thin(.9f), 3, .25f, .1f);
                // The negative spread draws the ends together: a hair at share 0 gets a drift of
                // -.5 × -.45 = .225, towards the middle, which suits the pointed wash.
                Whiskers(80, -.6f, .34f, .7f, 1.25f, -.45f, .04f, 3.4f);
                Moustache(.4f, .45f);
                break;
            case Beard.Trimmed:
                Trimmed();
                break;
        }
    }

    /// <summary>Kept short with a knife: along the jaw to the ear, and thicker at the chin.</summary>
    private void Trimmed()
    {
        brush.Wash(
            Patch(
                (-.66f, .72f), (-.5f, .79f), (-.36f, .72f), (-.2f, .77f), (.06f, .74f), (.34f, .46f), (.52f, .06f), (.63f, .1f), (.58f, .5f),
                (.34f, .8f), (0, 1.03f), (-.3f, 1.08f), (-.56f, .95f)),
            BeardColour.Thin(.7f), 4, .3f, 0);
        var jaw = Curve.Open(On((.56f, .1f), (.5f, .42f), (.24f, .76f), (-.06f, .93f), (-.3f, .97f), (-.56f, .84f)));
        for (var i = 0; i < 170; i++)
        {
            var root = Curve.Along(jaw, brush.Chance()) + (Sway(9), Sway(8) - 3);
            // These offsets are added after On has done its work, so they are canvas units and not
            // proportions of the face.
            var tip = root + (-3 + Sway(2), brush.Between(6, 12));
            brush.Line([root, root.Towards(tip, .5f) + (1, 0), tip], brush.Between(1.6f, 2.6f), (i % 4 == 0 ? BeardShade : BeardColour).Thin(.62f), Pressure.Nail);
        }

        Whiskers(22, -.5f, -.22f, .8f, .24f, -.05f, .02f);
        Moustache(0, -.02f);
    }

    /// <param name="hairs">How many.</param>
    /// <param name="from">Where on the chin the first one grows.</param>
    /// <param name="to">And the last.</param>
    /// <param name="root">How far down the face they begin.</param>
    /// <param name="length">How long they hang.</param>
    /// <param name="spread">How far their ends stand apart.</param>
    /// <param name="wave">How restless they are.</param>
    /// <param name="width">Of a single hair.</param>
    private void Whiskers(int hairs, float from, float to, float root, float length, float spread, float wave, float width = 3)
    {
        for (var i = 0; i < hairs; i++)
        {
            var share = brush.Chance();
            var x = from + (to - from) * share;
            var y = root + Sway(.03f);
            // Hairs get shorter towards both sides: the last factor is 1 at share .5 and .75 at 0
            // or 1. With a length of .55, a middle hair hangs .385 to .605.
            var hang = length * brush.Between(.7f, 1.1f) * (1 - MathF.Abs(share - .5f) * .5f);
            var drift = (share - .5f) * spread;
            // The drift reaches .7 and returns to .55 at the tip, so the hairs curl back a little.
            brush.Line(
                On(
                    (x, y), (x + drift * .3f + Sway(wave), y + hang * .35f), (x + drift * .7f + Sway(wave), y + hang * .7f),
                    (x + drift * .55f + Sway(wave) + .06f, y + hang)),
                width * brush.Between(.6f, 1.4f), i % 3 == 0 ? BeardShade.Thin(.55f) : BeardColour.Thin(.95f), Pressure.Nail);
        }
    }

    private void Moustache(float length, float droop)
    {
        // The halves part at -.42, and the left one has .6 of the width, as on a head turned that
        // way. With length .1 the tips lie near -.62 and -.09.
        foreach (var (side, wide) in new[] { (-1f, .6f), (1f, 1f) })
        {
            for (var i = 0; i < 13; i++)
            {
                // One shift moves the first three points together; the tip sways by itself.
                var y = Sway(.018f);
                brush.Line(
                    On(
                        (-.42f + side * .02f, .475f + y),
                        (-.42f + side * .14f * wide, .49f + y),
                        (-.42f + side * (.24f + length * .2f) * wide, .56f + y + droop * .3f),
                        (-.42f + side * (.3f + length * .3f) * wide + Sway(.02f), .62f + droop + Sway(.04f))),
                    brush.Between(2.4f, 4.4f), (i % 3 == 0 ? BeardShade : BeardColour).Thin(.9f), Pressure.Nail);
            }
        }
    }
}
