namespace Mistvale.Artist;

/// <summary>A part of a score with a name of its own; the form tells where it is played.</summary>
internal sealed class Section(string name)
{
    private static readonly Bar Rest = new(".", 0, 0);

    private int rowStart;

    public string Name => name;

    public Dictionary<string, List<Bar>> Lines { get; } = [];

    public int Length { get; private set; }

    /// <summary>Voices of one row sound together; whoever is not written in it rests.</summary>
    public void Add(string voice, IReadOnlyList<Bar> bars)
    {
        if (!Lines.TryGetValue(voice, out var line))
            Lines.Add(voice, line = []);

        RestUntil(line, rowStart);
        line.AddRange(bars);
        if (Length > rowStart && line.Count != Length)
            throw new FormatException($"Section {name}: {voice} has {bars.Count} bars in a row of {Length - rowStart}.");

        Length = line.Count;
    }

    public void EndRow()
    {
        rowStart = Length;
        foreach (var line in Lines.Values)
            RestUntil(line, Length);
    }

    private static void RestUntil(List<Bar> line, int end)
    {
        while (line.Count < end)
            line.Add(Rest);
    }

    /// <summary>The signs of one bar, and how loud it begins and ends.</summary>
    internal sealed record Bar(string Signs, double Loudness, double LoudnessAtEnd);
}
