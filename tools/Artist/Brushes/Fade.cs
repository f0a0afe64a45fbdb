namespace Mistvale.Artist;

/// <summary>A wash that gets weaker (or stronger) from one spot to another.</summary>
internal readonly record struct Fade(Spot From, Spot To, float Start = 1, float End = 0)
{
    public static Fade Down(float top, float bottom, float start = 1, float end = 0) => new((0, top), (0, bottom), start, end);
}
