using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Looks whether every id has its file, every file its id, and whether the hand still draws what it drew before.</summary>
internal static class Survey
{
    public static bool IsComplete(IReadOnlyList<Work> works)
    {
        var wanted = works.SelectMany(work => work.Files).ToHashSet();
        var there = new[] { "pictures", "sounds", "music" }
            .Where(folder => Directory.Exists(AssetFolder.At(folder)))
            .SelectMany(folder => Directory.EnumerateFiles(AssetFolder.At(folder), "*", SearchOption.AllDirectories))
            .Select(path => Path.GetRelativePath(AssetFolder.Path, path).Replace('\\', '/'))
            .ToHashSet();
        var isComplete = Tell("missing", wanted.Except(there)) & Tell("of no use", there.Except(wanted));
        return isComplete & Tell(
            "drawn differently each time", works.GroupBy(work => work.GetType()).Select(kind => kind.First()).Where(Wavers).Select(work => work.File));
    }

    private static bool Tell(string fault, IEnumerable<string> files)
    {
        var list = files.Order().ToList();
        foreach (var file in list)
            Console.Error.WriteLine($"{fault}: {file}");
        return list.Count == 0;
    }

    private static bool Wavers(Work work) => !work.Make().First().Content.AsSpan().SequenceEqual(work.Make().First().Content);
}
