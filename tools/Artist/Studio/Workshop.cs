/*
 * Makes the works in parallel and writes their files under the assets folder, overwriting what is
 * there. The threads share two counters, one for finished works and one for bytes, and a summary
 * line follows when all are done.
 */
using System.Diagnostics;
using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Makes many works at once, says how far it is, and tells at the end what they weigh.</summary>
internal static class Workshop
{
    private static readonly int Hands = Math.Min(4, Environment.ProcessorCount);

    public static void Make(string room, IReadOnlyList<Work> works)
    {
        var watch = Stopwatch.StartNew();
        var done = 0;
        var size = 0L;
        Parallel.ForEach(works, new ParallelOptions { MaxDegreeOfParallelism = Hands }, work =>
        {
            // Make is lazy, so one file is written before the next is encoded.
            foreach (var (file, content) in work.Make())
            {
                var path = AssetFolder.At(file);
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllBytes(path, content);
                // Several threads add here, so a plain += could lose bytes.
                Interlocked.Add(ref size, content.Length);
            }

            Report(room, Interlocked.Increment(ref done), works.Count);
        });
        // The carriage return overwrites the progress line, which is not printed when output is
        // redirected.
        Console.WriteLine($"{(Console.IsOutputRedirected ? "" : "\r")}{room,-12} {works.Count,5} works {size / 1024f / 1024,8:0.00} MB {watch.Elapsed.TotalSeconds,7:0.0} s");
    }

    private static void Report(string room, int done, int all)
    {
        if (!Console.IsOutputRedirected)
            Console.Write($"\r{room,-12} {done,5} of {all}   ");
    }
}
