using System.Text;

namespace Mistvale.Artist;

/// <summary>A sound, how loud its loudest moment is, and what it is made of.</summary>
internal sealed record Sound(string Name, double Peak, Func<Tone> Play) : Work($"sounds/{Name}.wav")
{
    /// <summary>What is softer than this share of the loudest moment is not kept.</summary>
    private const float Faintest = .002f;

    public override IEnumerable<(string File, byte[] Content)> Make()
    {
        var samples = Play().Samples;
        var audible = samples.Max(Math.Abs) * Faintest;
        yield return (File, Wave(samples[..(Array.FindLastIndex(samples, sample => Math.Abs(sample) > audible) + 1)], Math.Pow(10, Peak / 20)));
    }

    /// <summary>One channel of 16 bits; the last moment fades, so that no sound ends with a click.</summary>
    private static byte[] Wave(float[] samples, double loudest)
    {
        var gain = loudest / Math.Max(1e-6, samples.Max(Math.Abs));
        var fade = Math.Min(samples.Length / 4, Tone.Rate / 60);
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + samples.Length * 2);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Tone.Rate);
        writer.Write(Tone.Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(samples.Length * 2);
        for (var i = 0; i < samples.Length; i++)
        {
            var end = Math.Min(1, (samples.Length - i) / (double)fade);
            writer.Write((short)(Math.Clamp(samples[i] * gain * end, -1, 1) * short.MaxValue));
        }

        writer.Flush();
        return file.ToArray();
    }
}
