namespace Mistvale.World;

/// <summary>The road round the valley as the party draws it in the sand: one long ring with a few bends, and every stop equally far from the next.</summary>
public static class RingRoad
{
    public const int Width = 1280;
    public const int Height = 540;

    private const int Bends = 11;
    private const float DepthOfBend = 10;
    private const float Start = .86f * MathF.PI;

    private static readonly MapPoint Middle = new(640, 274);
    private static readonly MapPoint Reach = new(572, 172);
    private static readonly MapPoint[] Steps = Measure();

    /// <summary>Where one is after this share of the way round.</summary>
    public static MapPoint PointAt(float share) => Steps[(int)(share * Steps.Length) % Steps.Length];

    /// <summary>Walks the ring with small steps, and notes where every further unit of the way ends.</summary>
    private static MapPoint[] Measure()
    {
        const int samples = 20000;
        var steps = new List<MapPoint>();
        var (x, y) = At(0);
        var walked = 0f;
        for (var i = 1; i <= samples; i++)
        {
            var (nextX, nextY) = At(i / (float)samples);
            walked += MathF.Sqrt(((nextX - x) * (nextX - x)) + ((nextY - y) * (nextY - y)));
            (x, y) = (nextX, nextY);
            if (walked >= steps.Count)
                steps.Add(new((int)x, (int)y));
        }

        return [.. steps];
    }

    private static (float X, float Y) At(float turn)
    {
        var (sine, cosine) = MathF.SinCos(Start + (turn * MathF.Tau));
        var bend = DepthOfBend * MathF.Sin(Bends * turn * MathF.Tau);
        return (Middle.X + (Reach.X * Squared(cosine)) + (bend * cosine), Middle.Y + (Reach.Y * Squared(sine)) + (bend * sine));
    }

    /// <summary>Pushes a circle out into its corners.</summary>
    private static float Squared(float value) => MathF.CopySign(MathF.Pow(MathF.Abs(value), .74f), value);
}
