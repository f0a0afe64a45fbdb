/*
 * Builds the hairstyles that go on top of the combed cap. Style chooses by face.Hair and puts each
 * one together from a few parts: round knots, hanging tails and tufts, loops, ribbons and pins.
 * Within a case the hair comes before the ribbon or pin that holds it, so that the holder lies on
 * top. The parts take face coordinates and share the hair colours and the collar colour. A stack
 * or an arc of small knots serves as a braid.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <content>Knots, tails, braids and what holds them.</content>
internal sealed partial class Portrait
{
    private void Style()
    {
        // There is no default: a style without a case adds nothing and leaves the combed cap as it
        // is.
        switch (face.Hair)
        {
            case Hair.Knot:
                // The ribbon after it lies across the foot of the knot and hides where it meets
                // the cap.
                Bun(.32f, -1.32f, .27f, 1.05f);
                Ribbon(8.5f, (.1f, -1.13f), (.32f, -1.075f), (.53f, -1.12f));
                break;
            case Hair.Crowned:
                Bun(.3f, -1.28f, .22f, 1.2f);
                GoldCap();
                break;
            case Hair.Loose:
                Bun(.3f, -1.24f, .2f);
                Ribbon(7, (.12f, -1.09f), (.3f, -1.05f), (.48f, -1.09f));
                // A start of .5 keeps the tufts on the near side; Wild passes a negative one,
                // which spreads them over the whole head.
                OpenHair(14, .5f, .4f);
                break;
            case Hair.Wild:
                OpenHair(46, -.75f, 1);
                break;
            case Hair.Band:
                Bun(.32f, -1.27f, .23f);
                break;
            case Hair.Tail:
                HorseTail(40, .2f);
                Ribbon(9, (.2f, -1.13f), (.42f, -1.22f), (.58f, -1.1f));
                break;
            case Hair.Cropped:
                Cropped();
                break;
            case Hair.Bun:
                Bun(.28f, -1.3f, .33f, 1.1f);
                Bun(.62f, -1.12f, .2f);
                Pin((.95f, -1.42f), (-.08f, -1.18f), Palette.Of("#C9A24A"));
                Flower(At(-.08f, -1.05f));
                break;
            case Hair.Loops:
                Loop(-.19f);
                Loop(.49f);
                Flower(At(.15f, -1.13f));
                break;
            case Hair.HalfUp:
                Bun(.32f, -1.24f, .25f, .95f);
                Pin((.8f, -1.3f), (-.1f, -1.15f), Palette.Of("#8FB7A3"));
                // A tassel from the head of the pin: five threads that begin 2 apart and open to 3
                // apart at their ends.
                for (var i = 0; i < 5; i++)
                    brush.Line(
                        [At(-.1f, -1.13f) + (-4 + i * 2, 0), At(-.1f, -1.05f) + (-5 + i * 2.5f, 0), At(-.1f, -.96f) + (-6 + i * 3, Sway(5))],
                        2, Palette.Of("#8FB7A3"));
                break;
            case Hair.Braid:
                // Nine knots going down, each painted over the last. They shrink from .155 to .107
                // and step .169 down, less than two half heights together, so they overlap like
                // plaits.
                for (var i = 0; i < 9; i++)
                    Bun(.78f + MathF.Sin(i * .375f) * .1f - i * .031f, .22f + i * .169f, .155f - i * .006f, 1.1f);
                Ribbon(9, (.44f, 1.6f), (.53f, 1.62f), (.62f, 1.63f));
                // The loose tip hangs below the ribbon and is drawn after it.
                for (var i = 0; i < 8; i++)
                    brush.Line(On((.52f, 1.62f), (.51f + Sway(.04f), 1.72f), (.5f + Sway(.08f), 1.8f + brush.Chance() * .1f)), 3, hairColour, Pressure.Nail);
                Bun(.3f, -1.15f, .2f, .8f);
                break;
            case Hair.HighTail:
                HorseTail(36, .5f);
                Ribbon(8, (.18f, -1.12f), (.4f, -1.22f), (.56f, -1.09f));
                brush.Line(On((.5f, -1.12f), (.8f, -.9f), (.9f, -.5f), (1.1f, -.2f)), 6, face.Collar, Pressure.Nail);
                break;
            case Hair.TwinKnots:
                Bun(-.2f, -1.18f, .2f, 1.1f);
                Bun(.74f, -1.04f, .21f, 1.1f);
                Ribbon(6, (-.32f, -1.06f), (-.2f, -1.03f), (-.06f, -1.07f));
                Ribbon(6, (.6f, -.94f), (.74f, -.9f), (.88f, -.88f));
                break;
            case Hair.Bob:
                Bob();
                break;
            case Hair.CrownBraid:
                for (var i = 0; i < 11; i++)
                {
                    // From 1.06 to 1.92 of pi, which is the upper half of the circle because y
                    // grows downwards. The sixth knot, near 1.5, sits at the top of the head at
                    // about -1.12.
                    var angle = MathF.PI * (1.06f + .86f * i / 10);
                    Bun(.08f + MathF.Cos(angle) * .84f, -.46f + MathF.Sin(angle) * .66f, .165f, 1);
                }

                break;
        }
    }

    /// <summary>
    /// Size is the half width in face coordinates; the half height is .75 of it times tall, so a
    /// tall of 1.2 makes a knot nearly round in those units.
    /// </summary>
    private void Bun(float x, float y, float size, float tall = 1)
    {
        var bun = new Spot[8];
        for (var i = 0; i < bun.Length; i++)
        {
            var angle = i / 8f * MathF.Tau;
            // Each point strays a little from the oval, and separately in x and y, so that knots
            // drawn with the same numbers still differ.
            bun[i] = (x + MathF.Cos(angle) * size * (1 + Sway(.08f)), y + MathF.Sin(angle) * size * .75f * tall * (1 + Sway(.08f)));
        }

        brush.Wash(Patch(bun), hairColour.Thin(.97f), 1.4f, .2f, .25f);
        for (var i = 0; i < 12; i++)
        {
            // Grows from .22 to .94 of the size, so the strands fill the knot and stop just short
            // of its edge.
            var share = .22f + .72f * i / 11;
            // The two starts are about half a turn apart, so neighbouring strands curl round
            // opposite sides. Each covers 2.1 radians, roughly a third of the circle.
            var start = (i % 2 == 0 ? -2.7f : .4f) + Sway(.35f);
            brush.Line([Turn(start), Turn(start + .7f), Turn(start + 1.4f), Turn(start + 2.1f)], 2.2f, (i % 4 == 1 ? shine : combed).Thin(.6f));

            // Uses a height of .72 where the outline has .75, to hold the strands inside it.
            Spot Turn(float angle) => At(x + MathF.Cos(angle) * size * share, y + MathF.Sin(angle) * size * .72f * tall * share);
        }
    }

    /// <summary>
    /// Takes face.Collar as its colour, so hair ribbons match the clothes.
    /// </summary>
    private void Ribbon(float width, params ReadOnlySpan<Spot> places) => brush.Band(On(places), width, face.Collar, 2.4f);

    private void Pin(Spot from, Spot to, SKColor colour)
    {
        // The head of the pin is at the second point. Its dark dot is larger than the coloured
        // one, which leaves a rim of ink around it.
        var head = At(to.X, to.Y);
        brush.Band([At(from.X, from.Y), At(from.X, from.Y).Towards(head, .5f), head], 3.4f, colour, 1.6f);
        brush.Dot(head, 7.6f, ink);
        brush.Dot(head, 5.4f, colour);
    }

    private void GoldCap()
    {
        var cap = Patch((.06f, -1.12f), (.1f, -1.36f), (.22f, -1.52f), (.42f, -1.52f), (.52f, -1.34f), (.54f, -1.12f), (.3f, -1.08f));
        brush.Fill(cap, Palette.Of("#B8923F"));
        brush.Wash(Patch((.36f, -1.1f), (.4f, -1.5f), (.55f, -1.3f), (.54f, -1.1f)), Palette.Of("#6B4A1A").Thin(.6f), 4, .3f, 0);
        brush.Edge(cap, 3.4f, ink);
        brush.Line(On((.3f, -1.5f), (.29f, -1.3f), (.28f, -1.12f)), 3, ink);
        // Comes last, so that the pin passes in front of the cap and its ink edge.
        Pin((.82f, -1.2f), (-.22f, -1.26f), Palette.Of("#D8CFB4"));
    }

    /// <summary>
    /// The sign of from chooses the layout. Below zero the tufts root along an arc over the whole
    /// head; otherwise they start from a level line beside the near ear.
    /// </summary>
    private void OpenHair(int tufts, float from, float reach)
    {
        for (var i = 0; i < tufts; i++)
        {
            // Wild passes -.75 and so gets x from -.75 to 1, while Loose passes .5 and gets .5 to
            // 1.
            var x = from + brush.Chance() * (from < 0 ? 1.75f : .5f);
            // The arc is highest at x .1, at -1.12, and falls to about -.65 at x -.75.
            var y = from < 0 ? -1.12f + MathF.Abs(x - .1f) * .55f : -.2f;
            // The x factors grow from .75 to 1.32, so a tuft roots inside the head and fans
            // outwards; reach scales how far the outer points scatter.
            brush.Line(
                On(
                    (x * .75f + .05f, y + .2f), (x + Sway(.1f), y - .03f), (x * 1.15f + Sway(.15f) * reach, y + Sway(.14f)),
                    (x * 1.32f + Sway(.2f) * reach, y + brush.Between(.24f, .54f))),
                brush.Between(3.4f, 7.4f), Strand.Thin(.9f), Pressure.Nail);
        }

        // Long strands down the near side, drawn whatever from is.
        for (var i = 0; i < 16; i++)
        {
            var aside = Sway(.07f);
            brush.Line(
                On((.5f + aside, -.25f), (.6f + aside, .25f), (.52f + aside * 1.6f, .8f), (.62f + aside * 2, brush.Between(1.4f, 1.8f))),
                brush.Between(2.5f, 7), Strand.Thin(.9f));
        }
    }

    /// <summary>
    /// End is the highest y at which a strand may stop; a random draw adds up to .4. The tail thus
    /// ends between .2 and .6 for Tail and between .5 and .9 for HighTail.
    /// </summary>
    private void HorseTail(int strands, float end)
    {
        for (var i = 0; i < strands; i++)
        {
            // One offset bends the near part of a strand and the other the far part. At the root
            // only .4 of the first is used, which gathers the strands tightly enough for the
            // ribbon to cover.
            var near = Sway(.15f);
            var far = Sway(.21f);
            brush.Line(
                On(
                    (.41f + near * .4f, -1.15f), (.83f + near, -1.44f + near * .7f), (1.25f + far, -1.06f + near), (1.41f + far, -.33f + near),
                    (1.3f + far * 1.4f, end + brush.Chance() * .4f)),
                brush.Between(2.5f, 7.3f), Strand.Thin(.9f));
        }
    }

    private void Loop(float x)
    {
        // Mirrors the loop about x .15, where the flower sits: the one at -.19 leans left and the
        // one at .49 right.
        var side = x < .15f ? -1 : 1;
        for (var i = 0; i < 18; i++)
        {
            var aside = Sway(.055f);
            // The first 13 strokes are broad and give the body; the last 5 are thin highlights,
            // and must follow so that they stay visible.
            brush.Line(
                On(
                    (x - side * .12f + aside, -1.08f), (x - side * .16f + aside, -1.55f + aside), (x + side * .14f + aside, -1.66f + aside),
                    (x + side * .26f + aside, -1.34f + aside), (x + side * .08f + aside, -1.06f)),
                i < 13 ? brush.Between(3, 6) : 1.5f, (i < 13 ? hairColour : shine).Thin(.95f), Pressure.Swell);
        }

        brush.Line(On((x - .14f, -1.09f), (x, -1.08f), (x + .14f, -1.07f)), 9, face.Collar, Pressure.Even);
    }

    /// <summary>Short hair that stands up from the crown a little.</summary>
    private void Cropped()
    {
        for (var i = 0; i < 90; i++)
        {
            // Keeps to the upper half of the circle, so the roots lie on an arc from temple to
            // temple over the top of the skull.
            var angle = MathF.PI * brush.Between(1.02f, 1.98f);
            var root = new Spot(.09f + MathF.Cos(angle) * .88f, -.5f + MathF.Sin(angle) * .62f);
            // The constant .05 cancels the outward lean on the far side and doubles it on the near
            // one, so the hair looks brushed back.
            var tip = root + (MathF.Cos(angle) * .05f + .05f + Sway(.05f), MathF.Sin(angle) * brush.Between(.05f, .13f));
            brush.Line(On(root, root.Towards(tip, .5f), tip), brush.Between(2.4f, 4.6f), Strand.Thin(.9f), Pressure.Nail);
        }
    }

    /// <summary>Cut off at the chin, and swinging a little.</summary>
    private void Bob()
    {
        for (var i = 0; i < 44; i++)
        {
            var share = i / 43f;
            // Goes from .34 to 1, over the near side. The tips rise by .08 towards the back, so
            // the cut edge isn't quite level.
            var x = .34f + share * .66f;
            brush.Line(
                On((x * .7f + .1f, -.75f + share * .2f), (x + .02f, -.2f), (x + .04f + Sway(.02f), .45f), (x - .05f + Sway(.03f), .98f + Sway(.04f) - share * .08f)),
                brush.Between(4, 7.5f), Strand.Thin(.95f), Pressure.Swell);
        }

        // The far side shows only a narrow strip beyond the cheek, so a few strokes are enough,
        // ending higher at about .66.
        for (var i = 0; i < 12; i++)
        {
            var aside = Sway(.025f);
            brush.Line(
                On((-.76f + aside, -.44f), (-.86f + aside, -.05f), (-.87f + aside, .35f), (-.8f + aside, .66f + Sway(.04f))),
                brush.Between(3, 5), Strand.Thin(.95f), Pressure.Swell);
        }
    }
}
