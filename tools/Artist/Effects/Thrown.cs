/*
 * Works goes through the item tables, takes the thrown weapons and makes a picture for each, with
 * the drawing found in Things by the item's Id. The drawing methods share no state but the
 * colours, and use points within the 44 square. They mostly lay ink first and a narrower colour on
 * it, or fill a shape and then edge it.
 */
using Mistvale.Items;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Each thing that one can throw, as it tumbles through the air, on a square of 44 units.</summary>
internal static class Thrown
{
    private static readonly SKColor Iron = Palette.Of("#8F9291");
    private static readonly SKColor Shell = Palette.Of("#EFE3C6");

    /// <summary>
    /// The keys must equal the Ids in the item tables. A new thrown weapon needs an entry here, or
    /// the lookup in Works throws KeyNotFoundException; an entry without such an item yields no
    /// picture.
    /// </summary>
    private static readonly Dictionary<string, Action<Brush>> Things = new()
    {
        ["item.nails"] = Nails,
        ["item.fishhooks"] = Fishhooks,
        ["item.burrs"] = Burrs,
        ["item.broken-tiles"] = Tiles,
        ["item.pepper-eggs"] = brush => Egg(brush, Palette.Cinnabar),
        ["item.smoke-eggs"] = brush => Egg(brush, Palette.SoftInk),
        ["item.hornet-jars"] = HornetJar,
    };

    public static IEnumerable<Work> Works =>
        Atelier.Tables.Items.All.OfType<ThrownWeapon>().Select(item => new Picture($"effects/{item.Id}.png", 44, 44, Things[item.Id]));

    private static void Nails(Brush brush)
    {
        foreach (var (from, to) in new (Spot, Spot)[] { ((8, 12), (30, 22)), ((12, 36), (34, 30)), ((22, 6), (38, 16)) })
        {
            brush.Line([from, from.Towards(to, .5f), to], 6, Palette.Ink, Pressure.Nail, .1f);
            brush.Line([from, from.Towards(to, .5f), to], 3, Iron, Pressure.Nail, .1f);
            // The offset is taken both ways from the start of the nail, so the short bar forms a
            // head lying across it.
            var aside = (to - from).Unit.Turned * 4;
            brush.Line([from + aside, from, from - aside], 3.5f, Palette.Ink, Pressure.Even, .1f);
        }
    }

    private static void Fishhooks(Brush brush)
    {
        foreach (var (x, y, degrees) in new[] { (14f, 14f, 0f), (30f, 20f, 130f), (18f, 32f, 240f) })
        {
            // The hook's points lie around (0, 0); this puts them in place and turns them by
            // degrees. The using ends with each pass, so the turns do not add up.
            using var turned = brush.Moved(x, y, 1, degrees);
            Spot[] hook = [(-6, -9), (-6, 4), (0, 9), (7, 5), (6, -1)];
            brush.Line(hook, 5, Palette.Ink, Pressure.Even, .1f);
            brush.Line(hook, 2.2f, Palette.Of("#D5D8D6"), Pressure.Even, .1f);
            // The barb starts at the hook's last point, (6, -1), and must move with it.
            brush.Line([(6, -1), (3, 2), (1, 3)], 2.4f, Palette.Ink, Pressure.Nail, .1f);
        }
    }

    private static void Burrs(Brush brush)
    {
        foreach (var (at, size) in new (Spot, float)[] { ((15, 15), 8), ((30, 22), 7), ((17, 33), 6) })
        {
            for (var i = 0; i < 12; i++)
            {
                var angle = i * MathF.Tau / 12;
                // A spine runs from .5 to 1.5 of the size, 4 to 12 for a burr of 8. The .2 added
                // at the tip bends all of them the same way round.
                brush.Line([Spot.OnCircle(at, angle, size * .5f), Spot.OnCircle(at, angle, size), Spot.OnCircle(at, angle + .2f, size * 1.5f)], 2.6f, Palette.Ink, Pressure.Nail, .1f);
            }

            // The body goes over the spines already drawn, ink first and then the smaller green.
            brush.Dot(at, size * .9f, Palette.Ink);
            brush.Dot(at, size * .7f, Palette.Of("#7F8B4E"));
        }
    }

    private static void Tiles(Brush brush)
    {
        // Written as Spot[][] so that the number pairs in the nested lists become Spots.
        foreach (var corners in new Spot[][] { [(5, 12), (22, 5), (27, 16), (13, 22)], [(24, 22), (39, 18), (36, 34), (28, 33)], [(8, 28), (20, 27), (18, 39), (10, 37)] })
        {
            var shard = Shape.Sharp(corners);
            brush.Wash(shard, Palette.Of("#B4532A"), .3f, .2f, .5f);
            brush.Edge(shard, 2.4f, Palette.Ink);
        }
    }

    /// <summary>Blown out, filled, and sealed with wax.</summary>
    private static void Egg(Brush brush, SKColor filling)
    {
        var egg = Shape.Soft((12, 25), (16, 11), (24, 7), (33, 14), (35, 27), (24, 37));
        brush.Wash(egg, Shell, .3f, .15f, .4f);
        brush.Edge(egg, 2.6f, Palette.Ink);
        // The seal sits at the egg's narrow top in the filling's colour, over the edge line.
        brush.Dot((25, 10), 4.4f, 3.2f, filling);
        // The range of 16 to 31 by 17 to 32 lies within the outline's 12 to 35 by 7 to 37, which
        // keeps the specks on the shell.
        for (var i = 0; i < 7; i++)
            brush.Dot((brush.Between(16, 31), brush.Between(17, 32)), brush.Between(.8f, 1.8f), filling);
    }

    private static void HornetJar(Brush brush)
    {
        var jar = Shape.Soft((13, 18), (12, 30), (18, 39), (29, 39), (34, 30), (32, 18));
        brush.Wash(jar, Palette.Of("#9C6B43"), .3f, .2f, .5f);
        brush.Edge(jar, 2.6f, Palette.Ink);
        // This band covers the jar's upper rim at y = 18, so it comes after the edge. The pale one
        // on it is narrower and 1 shorter at each end, which leaves an ink border.
        brush.Line([(12, 16), (23, 14), (34, 16)], 6, Palette.Ink, Pressure.Even, .1f);
        brush.Line([(13, 16), (23, 14), (33, 16)], 3, Palette.Of("#E9DCC0"), Pressure.Even, .1f);
        foreach (var at in new Spot[] { (9, 8), (38, 9), (24, 5) })
        {
            // The dark dot is wider than the yellow one laid on it, so it shows on both sides.
            brush.Dot(at, 3.6f, 2.4f, Palette.Ink);
            brush.Dot(at, 1.6f, 1.6f, Palette.Of("#E9B33E"));
        }
    }
}
