/*
 * Compares the files that the works promise with those on disk, then tests what is in them:
 * pictures for ink at their border, and one work of each type for coming out the same twice.
 * IsComplete runs the checks and Tell prints what they find. Nothing here writes a file, so the
 * works must be made first.
 */
using Mistvale.Core;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Looks whether every id has its file, every file its id, and whether the hand still draws what it drew before.</summary>
internal static class Survey
{
    public static bool IsComplete(IReadOnlyList<Work> works)
    {
        var wanted = works.SelectMany(work => work.Files).ToHashSet();
        // A folder that does not exist is skipped, since listing it would throw; slashes are made
        // alike so that Windows paths match the works' names.
        var there = new[] { "pictures", "sounds", "music" }
            .Where(folder => Directory.Exists(AssetFolder.At(folder)))
            .SelectMany(folder => Directory.EnumerateFiles(AssetFolder.At(folder), "*", SearchOption.AllDirectories))
            .Select(path => Path.GetRelativePath(AssetFolder.Path, path).Replace('\\', '/'))
            .ToHashSet();
        // The single & runs both sides, so later faults are still printed after an earlier check
        // has failed.
        var isComplete = Tell("missing", wanted.Except(there)) & Tell("of no use", there.Except(wanted));
        isComplete &= Tell("cut off at its edge", works.OfType<Picture>().Where(picture => !picture.RunsOn).AsParallel().Where(IsCutOff).Select(picture => picture.File));
        return isComplete & Tell(
            "drawn differently each time", works.GroupBy(work => work.GetType()).Select(kind => kind.First()).Where(Wavers).Select(work => work.File));
    }

    /// <summary>There is ink or light in its outermost row of pixels, so the rest of it is missing.</summary>
    private static bool IsCutOff(Picture work)
    {
        const byte Faint = 24;
        using var picture = SKBitmap.Decode(AssetFolder.At(work.File));
        var (right, bottom) = (picture.Width - 1, picture.Height - 1);
        return Enumerable.Range(0, picture.Width).Any(x => HasInk(x, 0) || HasInk(x, bottom))
            || Enumerable.Range(0, picture.Height).Any(y => HasInk(0, y) || HasInk(right, y));

        bool HasInk(int x, int y)
        {
            var pixel = picture.GetPixel(x, y);
            // For Lamps.Alone brightness counts instead of alpha. A value of 24 still passes as
            // empty, 25 is ink.
            return (work.Lamps == Lamps.Alone ? Math.Max(pixel.Red, pixel.Green) : pixel.Alpha) > Faint;
        }
    }

    private static bool Tell(string fault, IEnumerable<string> files)
    {
        // Runs the lazy query once; sorting gives a steady order although pictures are tested in
        // parallel.
        var list = files.Order().ToList();
        foreach (var file in list)
            Console.Error.WriteLine($"{fault}: {file}");
        return list.Count == 0;
    }

    /// <summary>
    /// Makes the work twice and compares the first file byte for byte.
    /// </summary>
    private static bool Wavers(Work work) => !work.Make().First().Content.AsSpan().SequenceEqual(work.Make().First().Content);
}
