/*
 * Paints the ring road on paper, working in the road's own coordinates and shifting them with
 * OnPaper. Draw washes the ground of each stop, samples the ring into points, strokes the road and
 * then lets Growth choose what stands beside it. Growth only returns drawing actions with the
 * height of their feet; Draw sorts and runs them, and lays mist over everything at the end. The
 * stops come from Atelier.Tables, which must be ready before drawing.
 */
using Mistvale.World;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The ring road that the party travels, with what grows beside it. The middle stays paper: there the game shows where the party is.</summary>
internal static class JourneyPicture
{
    /// <summary>
    /// Left follows this width and keeps the ring centred, but the mists in Draw have fixed
    /// positions and would stay behind.
    /// </summary>
    public const float Width = 1600;
    public const float Height = 760;

    private const int LandBesideRoad = 58;

    /// <summary>The ring lies in the middle, with land on both sides for wide windows.</summary>
    private const float Left = (Width - RingRoad.Width) / 2;

    private static IReadOnlyList<RouteStop> Stops => Atelier.Tables.Route.Stops;

    public static void Draw(Brush brush)
    {
        brush.Paper(new SKRect(0, 0, Width, Height), Palette.MapPaper, .8f);
        foreach (var stop in Stops)
            brush.Wash(Shape.Oval(SpotOf(stop), 230, 190), ColourOf(stop.Ground), 34, .7f, 0, .009f);

        // Four samples for each stop, from 0 up to but not including 1, so the starting point is
        // not repeated.
        Spot[] road = [.. Enumerable.Range(0, Stops.Count * 4).Select(i => OnPaper(RingRoad.PointAt(i / (Stops.Count * 4f))))];
        Road(brush, road);
        // Sorting reads all of Growth first, so every plant is chosen before one is drawn. Lower
        // feet are painted later and cover what stands behind.
        foreach (var (_, draw) in Growth(brush, road).OrderBy(thing => thing.Foot).ToList())
            draw();

        foreach (var (at, width, height) in new (Spot, float, float)[]
        {
            ((800, 10), 1500, 40), ((40, 380), 150, 600), ((1560, 380), 150, 600), ((800, 700), 1700, 200), ((470, 210), 300, 26), ((1130, 420), 300, 26),
        })
            brush.Mist(at, width, height, .9f);
    }

    private static Spot SpotOf(RouteStop stop) => OnPaper(stop.Point);

    private static Spot OnPaper(MapPoint point) => (Left + point.X, point.Y);

    private static SKColor ColourOf(RouteGround ground) => ground switch
    {
        RouteGround.Ice => Palette.Of("#DCE8EC").Thin(.8f),
        RouteGround.Wood => Palette.Of("#5E8F7B").Thin(.3f),
        RouteGround.Marsh => Palette.Of("#7FA3A0").Thin(.36f),
        RouteGround.Mountain => Palette.Of("#C98A5E").Thin(.3f),
        _ => Palette.Of("#D3B65E").Thin(.26f),
    };

    private static void Road(Brush brush, Spot[] road)
    {
        // The first four points are added again so that the open curve runs past its start and
        // closes the ring. Without stops this slice throws.
        var line = Curve.Open([.. road, .. road[..4]], 6);
        brush.Line([.. line.Where((_, i) => i % 6 == 0).Select(point => (Spot)point)], 11, Palette.Of("#F8EFD9").Thin(.9f), Pressure.Even, .3f);
        // A dash uses points 2, 3 and 5, the next one 8, 9 and 11, which leaves the gaps. The
        // bound keeps i + 3 inside the line.
        for (var i = 2; i < line.Length - 5; i += 6)
            brush.Line([line[i], line[i + 1], line[i + 3]], 3.3f, Palette.Of("#8C4A2B").Thin(.85f), Pressure.Swell, .3f);
    }

    /// <summary>Trees, reeds and hills stand beside the road, and leave every stop its room.</summary>
    private static IEnumerable<(float Foot, Action Draw)> Growth(Brush brush, Spot[] road)
    {
        for (var y = 74f; y < 560; y += 15)
        {
            for (var x = 60f; x < Width - 60; x += 17)
            {
                Spot foot = (x + brush.Sway(10), y + brush.Sway(6));
                var way = road.Min(point => (point - foot).Length);
                var nearest = Stops.MinBy(stop => (SpotOf(stop) - foot).Length)!;
                var aside = SpotOf(nearest) - foot;
                var room = nearest.Ground is RouteGround.Ice or RouteGround.Mountain ? 32 : 16;
                // For a nearest stop at (500, 300), no foot may stand between x 454 and 546 and y
                // 238 and 316. Distance to the road is measured to its sampled points.
                if (way < room || way > LandBesideRoad || (MathF.Abs(aside.X) < 46 && aside.Y is > -16 and < 62))
                    continue;

                if (Plant(brush, foot, nearest.Ground) is { } draw)
                    yield return (foot.Y, draw);
            }
        }
    }

    private static Action? Plant(Brush brush, Spot foot, RouteGround ground)
    {
        // One number serves all cases, tried from the top. On ice, .1 gives a peak, .3 a pine, .5
        // nothing and .9 a tuft.
        var luck = brush.Chance();
        return ground switch
        {
            RouteGround.Wood when luck < .7f => () => brush.SmallPine(foot, brush.Between(20, 32)),
            RouteGround.Ice when luck < .22f => () => brush.Peak(foot, 46, 34, .05f, rock: Palette.Of("#8FA9B5"), snow: Palette.Of("#FBF8F0")),
            RouteGround.Ice when luck < .4f => () => brush.SmallPine(foot, 22),
            RouteGround.Mountain when luck < .26f => () => brush.Peak(foot, 58, 40, .05f, rock: Palette.Of("#A5674A")),
            RouteGround.Marsh when luck < .24f => () => brush.Water(Shape.Oval(foot, brush.Between(30, 52), brush.Between(9, 14))),
            RouteGround.Marsh when luck < .5f => () => brush.Tuft(foot, 15),
            RouteGround.Open when luck < .16f => () => brush.SmallTree(foot, 22, Palette.Of(brush.Pick("#7FA06A", "#B9673A", "#5F7F5A"))),
            _ when luck > .86f => () => brush.Tuft(foot),
            _ => null,
        };
    }
}
