/*
 * Mixes sounds into two channels of one fixed length: a single sound takes a factor for each ear,
 * another mix takes one factor for both, and all changes happen in place.
 */
namespace Mistvale.Artist;

/// <summary>What two ears hear.</summary>
internal sealed class Stereo(int length)
{
    public float[] Left { get; } = new float[length];

    public float[] Right { get; } = new float[length];

    public int Length => Left.Length;

    /// <summary>
    /// Starts at the first sample; a sound longer than this mix runs past its end and throws.
    /// </summary>
    public void Add(float[] sound, double left, double right)
    {
        for (var i = 0; i < sound.Length; i++)
        {
            Left[i] += (float)(sound[i] * left);
            Right[i] += (float)(sound[i] * right);
        }
    }

    public void Add(Stereo other, double share)
    {
        for (var i = 0; i < Length; i++)
        {
            Left[i] += (float)(share * other.Left[i]);
            Right[i] += (float)(share * other.Right[i]);
        }
    }

    public void Amplify(double factor)
    {
        for (var i = 0; i < Length; i++)
        {
            Left[i] *= (float)factor;
            Right[i] *= (float)factor;
        }
    }
}
