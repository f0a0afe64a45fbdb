namespace Mistvale.Artist;

/// <summary>A note as it is played: in seconds, hertz and decibels.</summary>
/// <param name="Open">A rest follows, so a string may ring on and a breath may fade.</param>
internal sealed record Touch(double Start, double Length, int Pitch, double Loudness, double LoudnessAtEnd, bool Open)
{
    public double Hertz => 440 * Math.Pow(2, (Pitch - 69) / 12.0);

    public double Force => Ear.Ratio(Loudness);
}
