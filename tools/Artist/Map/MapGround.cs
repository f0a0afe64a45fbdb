using Mistvale.World;

namespace Mistvale.Artist;

/// <summary>What the table of places says about the land: whose country a spot is, and whether something already stands there.</summary>
internal sealed class MapGround
{
    private readonly List<(Spot At, string Region)> places = [];
    private readonly List<Spot> roads = [];
    private readonly List<Spot> river;

    public MapGround(PlaceCatalogue table)
    {
        foreach (var place in table.Places.Where(place => place.Point is not null))
            places.Add((Of(place.Point!.Value), place.Region!));
        Roads = [.. table.Roads.Select(road => road.Line.Select(Of).ToArray())];
        foreach (var road in Roads)
            roads.AddRange(Curve.Open(road, 12).Select(point => (Spot)point));
        Lamps = [.. table.Roads.SelectMany(road => road.Lamps).Select(Of)];
        River = [.. table.River.Select(Of)];
        river = [.. Curve.Open(River, 12).Select(point => (Spot)point)];
        Shore = Ragged([.. table.Lake.Select(Of)]);
    }

    public IReadOnlyList<Spot[]> Roads { get; }

    /// <summary>Where the lamps along the roads stand.</summary>
    public IReadOnlyList<Spot> Lamps { get; }

    public Spot[] River { get; }

    /// <summary>The shore of the lake, with its small bays.</summary>
    public Shape Shore { get; }

    public IEnumerable<Spot> PlacesOf(string region) => places.Where(place => place.Region == region).Select(place => place.At);

    /// <summary>The country that a spot belongs to: that of the nearest place.</summary>
    public string RegionAt(Spot spot) => places.MinBy(place => (place.At - spot).Length).Region;

    /// <summary>Room for something this wide that stands on the spot and rises so high, without hiding a place, its name, a road or water.</summary>
    public bool IsFree(Spot foot, float width, float height)
    {
        var half = width / 2;
        return !places.Any(place => MathF.Abs(place.At.X - foot.X) < half + 74 && foot.Y > place.At.Y - 46 && foot.Y - height < place.At.Y + 48)
            && !Covers(roads, 12)
            && !Covers(river, 34)
            && !IsWater(foot, half);

        bool Covers(List<Spot> line, float margin) => line.Any(spot =>
            spot.Y < foot.Y + margin && spot.Y > foot.Y - height * .8f
            && MathF.Abs(spot.X - foot.X) < margin + half * Math.Clamp(1 - (foot.Y - spot.Y) / MathF.Max(1, height), .15f, 1));
    }

    public bool IsWater(Spot spot, float margin)
    {
        var inside = false;
        for (int i = 0, j = Shore.Outline.Length - 1; i < Shore.Outline.Length; j = i++)
        {
            Spot a = Shore.Outline[i], b = Shore.Outline[j];
            if (a.Y > spot.Y != b.Y > spot.Y && spot.X < (b.X - a.X) * (spot.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }

        return inside || Shore.Outline.Any(point => ((Spot)point - spot).Length < margin + 8);
    }

    private static Shape Ragged(Spot[] shore)
    {
        var line = Curve.Closed(shore, 6);
        var ragged = new SkiaSharp.SKPoint[line.Length];
        for (var i = 0; i < line.Length; i++)
        {
            var share = i / (float)line.Length;
            // The unevenness closes on itself where the shore does.
            var bay = Noise.Rugged(i * .06f, 5) * MathF.Sin(share * MathF.PI);
            ragged[i] = (Spot)line[i] + Curve.Direction(line, i).Turned * (bay * 46);
        }

        return new Shape(ragged);
    }

    private static Spot Of(MapPoint point) => (point.X, point.Y);
}
