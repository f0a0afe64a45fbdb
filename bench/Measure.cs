using System.Diagnostics;

namespace Mistvale.Bench;

/// <summary>Something that has to be done within its time.</summary>
internal sealed record Measure(string Name, double Limit, Action Work)
{
    private const int Rounds = 7;

    /// <summary>Answers 1 when anything takes longer than it may.</summary>
    public static int All(params IEnumerable<Measure> measures)
    {
        var isSlow = false;
        foreach (var measure in measures)
        {
            var time = measure.Time();
            isSlow |= time > measure.Limit;
            Console.WriteLine($"{measure.Name,-48} {time,8:0.00} ms of {measure.Limit} {(time > measure.Limit ? "TOO SLOW" : "")}");
        }

        return isSlow ? 1 : 0;
    }

    /// <summary>Milliseconds of the middle round.</summary>
    private double Time()
    {
        var rounds = new double[Rounds];
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Work();
            rounds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(rounds);
        return rounds[Rounds / 2];
    }
}
