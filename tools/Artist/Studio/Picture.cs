using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A picture, its size in units, and the hand that draws it.</summary>
internal sealed record Picture(string File, float Width, float Height, Action<Brush> Draw) : Work($"pictures/{File}")
{
    /// <summary>Pixels a unit.</summary>
    public float Scale { get; init; } = 2;

    public Lamps Lamps { get; init; }

    /// <summary>How many times finer it is drawn before it is shrunk.</summary>
    public int Finer { get; init; } = 1;

    /// <summary>Save with a palette of its own: a third of the size, for pictures whose grain hides it.</summary>
    public bool Indexed { get; init; }

    /// <summary>It may end at the edge of its sheet: a sky, a tile, a face that a frame crops. Everything else stands free on it.</summary>
    public bool RunsOn { get; init; }

    /// <summary>A smaller copy: its file and its width in pixels.</summary>
    public (string File, int Width)? Copy { get; init; }

    /// <summary>Names that share a seed are drawn with the same unsteady hand.</summary>
    public string? SeedName { get; init; }

    public override IEnumerable<string> Files => Copy is { } copy ? [base.File, $"pictures/{copy.File}"] : [base.File];

    public override IEnumerable<(string File, byte[] Content)> Make()
    {
        using var drawn = Paint();
        using var picture = Shrink(drawn, (int)(Width * Scale));
        yield return (base.File, Encode(picture));
        if (Copy is not { } copy)
            yield break;

        using var small = Shrink(drawn, copy.Width);
        yield return ($"pictures/{copy.File}", Encode(small));
    }

    /// <summary>The picture as it leaves the brush, at its full fineness.</summary>
    public SKBitmap Paint()
    {
        var scale = Scale * Finer;
        var bitmap = new SKBitmap(Format((int)(Width * scale), (int)(Height * scale)));
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(scale);
        Draw(new Brush(canvas, SeedName is null ? Seed : SeedOf(SeedName), Lamps));
        canvas.Flush();
        return bitmap;
    }

    /// <summary>Halves it until the last step is small, which keeps lines clean.</summary>
    public static SKBitmap Shrink(SKBitmap picture, int width)
    {
        var current = picture.Copy();
        while (current.Width > width)
        {
            var next = current.Width >= width * 2 ? current.Width / 2 : width;
            var format = Format(next, (int)MathF.Round(current.Height * (next / (float)current.Width)));
            var smaller = current.Resize(format, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            current.Dispose();
            current = smaller;
        }

        return current;
    }

    private byte[] Encode(SKBitmap picture)
    {
        if (Indexed)
            return IndexedPng.Encode(picture);

        var jpeg = File.EndsWith(".jpg", StringComparison.Ordinal);
        using var data = picture.Encode(jpeg ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, jpeg ? 90 : 100);
        return data.ToArray();
    }

    private static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
