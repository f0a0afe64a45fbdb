using System.Runtime.CompilerServices;

namespace Mistvale.Tests;

/// <summary>
/// What scenes left behind the last time that somebody read it through, one line a scene, in a file beside the test.
/// Whoever changes a rule finds the lines here that it changed. Are they what he wanted, he has them written anew.
/// </summary>
internal static class KeptLines
{
    private const string Switch = "KEEP_LINES";
    private const int MostShown = 12;

    /// <param name="file">Lies beside the test that asks.</param>
    /// <param name="told">What the scenes tell today.</param>
    /// <param name="test">Filled in by the compiler.</param>
    public static void Compare(string file, IEnumerable<string> told, [CallerFilePath] string test = "")
    {
        var path = Path.Combine(Path.GetDirectoryName(test)!, file);
        string[] today = [.. told];
        if (Environment.GetEnvironmentVariable(Switch) is not null)
        {
            File.WriteAllLines(path, today);
            return;
        }

        var kept = File.ReadAllLines(path);
        string[] changes = [.. kept.Except(today).Select(line => "- " + line).Concat(today.Except(kept).Select(line => "+ " + line)).OrderBy(line => line[2..])];
        if (!kept.SequenceEqual(today))
            Assert.Fail($"{changes.Length} lines of {file} have changed. If they should, run {Switch}=1 ./test and read them there.\n{string.Join('\n', changes.Take(MostShown))}");
    }
}
