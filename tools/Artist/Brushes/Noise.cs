using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Unevenness that repeats: the same place and seed always give the same value.</summary>
internal static class Noise
{
    /// <summary>A value from 0 to 1 for a whole number.</summary>
    public static float At(int place, int seed) =>
        (Scramble((uint)place * 747796405u + (uint)seed * 2891336453u + 17u) & 0xFFFFFF) / 16777216f;

    /// <summary>The same, flowing from one whole number to the next.</summary>
    public static float Smooth(float place, int seed)
    {
        var whole = (int)MathF.Floor(place);
        var rest = place - whole;
        rest = rest * rest * (3 - 2 * rest);
        return At(whole, seed) * (1 - rest) + At(whole + 1, seed) * rest;
    }

    /// <summary>Several layers of it, from -1 to 1: coasts, ridges, torn edges.</summary>
    public static float Rugged(float place, int seed, int layers = 4)
    {
        var sum = 0f;
        var share = .5f;
        for (var layer = 0; layer < layers; layer++)
        {
            sum += share * (Smooth(place, seed + layer * 31) - .5f) * 2;
            place *= 2.03f;
            share *= .5f;
        }

        return sum;
    }

    /// <summary>Clouds whose opacity runs from <paramref name="thin"/> to <paramref name="thick"/>.</summary>
    /// <remarks>The values of the underlying noise crowd around one half, so they are stretched.</remarks>
    public static SKShader Clouds(float frequency, int seed, float thin, float thick, int layers = 3, float upright = 0, SKSizeI tile = default)
    {
        var y = upright == 0 ? frequency : upright;
        using var noise = tile.IsEmpty
            ? SKShader.CreatePerlinNoiseFractalNoise(frequency, y, layers, seed)
            : SKShader.CreatePerlinNoiseFractalNoise(frequency, y, layers, seed, tile);
        var slope = (thick - thin) * 2.2f;
        var start = (thin + thick) / 2 - .5f * slope;
        using var toOpacity = SKColorFilter.CreateColorMatrix(
            [0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, slope, 0, 0, 0, start]);
        return noise.WithColorFilter(toOpacity);
    }

    /// <summary>The same clouds in one colour.</summary>
    public static SKShader Stains(float frequency, float upright, int layers, int seed, SKColor colour, float slope, float start, SKSizeI tile = default)
    {
        using var noise = tile.IsEmpty
            ? SKShader.CreatePerlinNoiseFractalNoise(frequency, upright, layers, seed)
            : SKShader.CreatePerlinNoiseFractalNoise(frequency, upright, layers, seed, tile);
        using var toColour = SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, colour.Red / 255f,
            0, 0, 0, 0, colour.Green / 255f,
            0, 0, 0, 0, colour.Blue / 255f,
            slope, 0, 0, 0, start,
        ]);
        return noise.WithColorFilter(toColour);
    }

    private static uint Scramble(uint x)
    {
        x ^= x >> 16;
        x *= 0x7FEB352D;
        x ^= x >> 15;
        x *= 0x846CA68B;
        return x ^ (x >> 16);
    }
}
