/*
 * Tiles pictures that are already drawn into numbered PNG pages under screenshots/artist, beside
 * the asset folder. Make works out how many cells fit a page and hands each chunk of files to Lay,
 * which returns a bitmap that Make must dispose. Lay decodes each file, shrinks it into its cell
 * and writes its name below.
 */
using Mistvale.Core;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Finished pictures side by side on paper, to be looked at.</summary>
internal static class ContactSheet
{
    private const int Gap = 12;
    private const int Caption = 18;
    private const int Most = 1800;

    public static void Make(string name, IReadOnlyList<string> files, int cell)
    {
        var folder = Path.Combine(Path.GetDirectoryName(AssetFolder.Path)!, "screenshots", "artist");
        Directory.CreateDirectory(folder);
        var columns = Math.Max(1, Most / (cell + Gap));
        // A cell of 96 gives 1800 / 108 = 16 columns and 1200 / 126 = 9 rows, so 144 pictures a
        // page. A cell of 1600 gives no row, which Max lifts to 1, so that page grows taller than
        // 1200.
        var perSheet = columns * Math.Max(1, Most * 2 / 3 / (cell + Gap + Caption));
        foreach (var (page, part) in files.Chunk(perSheet).Index())
        {
            using var sheet = Lay(part, columns, cell);
            using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(Path.Combine(folder, $"{name}-{page + 1}.png"), data.ToArray());
        }
    }

    private static SKBitmap Lay(string[] files, int columns, int cell)
    {
        var rows = (files.Length + columns - 1) / columns;
        var sheet = new SKBitmap(Math.Min(columns, files.Length) * (cell + Gap) + Gap, rows * (cell + Gap + Caption) + Gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(Palette.Of("#C4B08A"));
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink };
        using var font = new SKFont(Lettering, 12);
        foreach (var (i, file) in files.Index())
        {
            var x = Gap + i % columns * (cell + Gap);
            var y = Gap + i / columns * (cell + Gap + Caption);
            using var picture = SKBitmap.Decode(AssetFolder.At(file));
            // The cap of 1 keeps small pictures at their own size; one of 800 by 400 in a cell of
            // 400 is halved.
            var scale = MathF.Min(1, MathF.Min(cell / (float)picture.Width, cell / (float)picture.Height));
            using var image = SKImage.FromBitmap(picture);
            canvas.DrawImage(
                image, SKRect.Create(x, y, picture.Width * scale, picture.Height * scale),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(Path.GetFileNameWithoutExtension(file), x, y + cell + 13, SKTextAlign.Left, font, paint);
        }

        return sheet;
    }

    /// <summary>
    /// Sorted, so that the choice does not hang on the order of the file system; First throws if
    /// the folder holds no .ttf.
    /// </summary>
    private static SKTypeface Lettering { get; } = Directory.Exists(AssetFolder.At("fonts"))
        ? SKTypeface.FromFile(Directory.EnumerateFiles(AssetFolder.At("fonts"), "*.ttf", SearchOption.AllDirectories).Order().First())
        : SKTypeface.Default;
}
