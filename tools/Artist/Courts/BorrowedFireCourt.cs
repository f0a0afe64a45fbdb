/*
 * Paints its scene from back to front, each call covering what lies behind. Draw sets sky, pines,
 * halls and wall first, with the main hall last among the buildings. The yard follows, then the
 * steps and the window light that lie on it. Fire and Sides come at the end, because what they
 * draw stands on the yard or in front of it.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The court of a faction that is as old as its founder's last good idea. Two fires burn in it, both borrowed.</summary>
internal static class BorrowedFireCourt
{
    private static readonly SKColor Roof = Palette.Of("#6B4038");

    public static void Draw(Brush brush)
    {
        Court.Sky(brush);
        brush.GreatPine((500, 236), 170, .1f, .45f, Court.Air);
        brush.GreatPine((800, 236), 160, -.12f, .45f, Court.Air);
        brush.Hall((30, 262), new HallPlan(250, 54, 62) { Roof = Roof });
        brush.Hall((1250, 262), new HallPlan(250, 54, 62) { Roof = Roof });
        Court.Wall(brush, 150, 1130, Roof);
        brush.Hall((640, 160), new HallPlan(250, 40, 62) { Roof = Roof, Bays = 5, Steps = 0 });
        brush.Hall((336, 266), new HallPlan(230, 62, 66) { Roof = Roof });
        brush.Hall((944, 266), new HallPlan(230, 62, 66) { Roof = Roof });
        // Comes after the side halls and the smaller one behind, since it overlaps them. Its foot
        // at y = 278 is where Court.Steps takes up the stairs.
        brush.Hall((640, 278), new HallPlan(400, 76, 84) { Roof = Roof, Wall = Palette.Of("#D9A381"), Bays = 7, Steps = 4 });
        brush.LanternCord((462, 176), (818, 176), 6, 15, Palette.Of("#C2452F"), .9f);

        Court.Yard(brush);
        Court.Steps(brush);
        Court.Lights(brush);
        Fire(brush, (452, 306), 64);
        Fire(brush, (828, 306), 64);
        Sides(brush);
    }

    /// <summary>A bowl on three legs.</summary>
    private static void Fire(Brush brush, Spot foot, float size)
    {
        foreach (var leg in new[] { -.24f, 0, .24f })
            brush.Band([foot + (leg * size * 1.3f, 0), foot + (leg * size, -size * .24f), foot + (leg * size * .8f, -size * .44f)], size * .05f, Palette.Of("#5B4A40"), 1.2f);
        var bowl = Shape.Soft(foot + (-size * .4f, -size * .62f), foot + (-size * .26f, -size * .42f), foot + (size * .26f, -size * .42f), foot + (size * .4f, -size * .62f));
        var flame = Shape.Soft(
            foot + (-size * .3f, -size * .6f), foot + (-size * .2f, -size * .95f), foot + (-size * .06f, -size * .84f), foot + (size * .04f, -size * 1.3f),
            foot + (size * .15f, -size * .9f), foot + (size * .24f, -size), foot + (size * .3f, -size * .6f));
        brush.Lamplight(foot + (0, -size * .7f), size * 3.4f, Palette.Of("#FF9A4A").Thin(.6f));
        brush.Fill(flame, Palette.Of("#E8742C"));
        brush.Shine(flame, Palette.Of("#FF9A3C"), size * .03f);
        brush.Fill(Shape.Oval(foot + (0, -size * .7f), size * .28f, size * .3f), Palette.Of("#F6C25A"));
        brush.Shine(Shape.Oval(foot + (0, -size * .7f), size * .3f, size * .34f), Palette.Of("#FFE3A0"), size * .04f);
        // The bowl comes after the flame to hide its lower edge: the flame starts at .6 of the
        // size, the rim lies at .62, and the bright core reaches down to .55.
        brush.Fill(bowl, Palette.Of("#7C5A44"));
        brush.Edge(bowl, size * .035f, Palette.Ink);
    }

    private static void Sides(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
            brush.StoneLamp((640 + side * 470, 316), 62, .8f);

        // On both sides the farther tree, with the smaller y, is drawn before the nearer one.
        brush.GreatPine((-34, 470), 400, .08f);
        brush.GreatPine((-150, 660), 520, .1f);
        brush.LeafyTree((1322, 500), 380, Palette.Of("#B9532E"), -.06f);
        brush.LeafyTree((1440, 690), 470, Palette.Of("#C9682F"), -.08f);
        // The leaves fall only on the right, around the two leafy trees, in the same two colours
        // by turns, 13 of each.
        for (var i = 0; i < 26; i++)
            Particles.Petal(
                brush, (brush.Between(1120, 1480), brush.Between(330, 700)), brush.Between(7, 13), brush.Between(0, 360),
                Palette.Of(i % 2 == 0 ? "#C9682F" : "#B9532E").Thin(.85f));
        brush.Mist((-60, 560), 420, 80, .5f, Court.Air);
        brush.Mist((1360, 590), 420, 80, .45f, Court.Air);
    }
}
