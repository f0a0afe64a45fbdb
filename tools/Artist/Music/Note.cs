namespace Mistvale.Artist;

/// <summary>A written note. Times count in beats from the start of the piece, loudness in decibels.</summary>
internal sealed record Note(double Start, double Length, int Pitch, double Loudness, double LoudnessAtEnd)
{
    /// <summary>Strokes of a drum stand where others have their pitch.</summary>
    public const int DrumMiddle = 1;
    public const int DrumEdge = 2;
    public const int DrumStick = 3;

    public double End => Start + Length;
}
