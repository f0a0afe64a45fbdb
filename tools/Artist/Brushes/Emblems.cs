using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The icon shapes that seals, buttons, banners and shadows are made of, one a line in <c>Emblems.txt</c>.</summary>
internal static class Emblems
{
    /// <summary>Each shape fills a square of this many units.</summary>
    public const float Size = 512;

    private static readonly Dictionary<string, string> Outlines = Read();
    private static readonly ConcurrentDictionary<string, SKPath> Paths = [];

    public static SKPath Shape(string name) =>
        Paths.GetOrAdd(name, n => SKPath.ParseSvgPathData(Outlines.GetValueOrDefault(n) ?? throw new KeyNotFoundException($"No emblem is called '{n}'.")));

    private static Dictionary<string, string> Read()
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream("Emblems.txt")!;
        using var reader = new StreamReader(stream);
        var outlines = new Dictionary<string, string>();
        while (reader.ReadLine() is { } line)
        {
            var gap = line.IndexOf(' ');
            outlines[line[..gap]] = line[(gap + 1)..];
        }

        return outlines;
    }
}
