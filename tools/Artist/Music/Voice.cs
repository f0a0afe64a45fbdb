namespace Mistvale.Artist;

/// <summary>One player of a piece, and all that he has to play.</summary>
/// <param name="Gain">In decibels.</param>
/// <param name="Side">From -1 (left) to 1 (right).</param>
internal sealed record Voice(string Name, string Instrument, double Gain, double Side)
{
    public List<Note> Notes { get; } = [];
}
