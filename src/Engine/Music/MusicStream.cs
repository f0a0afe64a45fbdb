using Concentus;

namespace Mistvale.Engine;

/// <summary>Plays a piece from one of its sections on, round and round without a seam.</summary>
internal sealed class MusicStream
{
    /// <summary>Whoever begins in the middle hears the right thing after so many samples.</summary>
    private const int RunUp = MusicFile.Rate * 80 / 1000;

    private readonly MusicFile file;
    private readonly IOpusDecoder decoder;
    private readonly short[] samples = new short[MusicFile.SamplesAPacket * 2];
    private long left;
    private int packet;
    private int place;

    /// <param name="start">The sample to begin at.</param>
    /// <param name="endless">Otherwise one round, and it is over.</param>
    public MusicStream(MusicFile file, int start, bool endless)
    {
        this.file = file;
        left = endless ? long.MaxValue : file.Length;
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        decoder = OpusCodecFactory.CreateDecoder(MusicFile.Rate, 2);
        Seek(start);
    }

    /// <summary>Fills the given room with left and right in turn, as far as there is anything left to play.</summary>
    /// <returns>How much of it is filled.</returns>
    public int Read(Span<short> room)
    {
        var filled = 0;
        while (filled < room.Length && left > 0)
        {
            if (place == MusicFile.SamplesAPacket)
                Decode();

            var end = Math.Min(MusicFile.SamplesAPacket, place + SamplesToTheEnd());
            var count = (int)Math.Min(Math.Min(end - place, (room.Length - filled) / 2), left);
            samples.AsSpan(place * 2, count * 2).CopyTo(room[filled..]);
            filled += count * 2;
            left -= count;
            place += count;
            if (SamplesToTheEnd() == 0)
                Seek(0);
        }

        return filled;
    }

    private int SamplesToTheEnd() => file.Skipped + file.Length - (((packet - 1) * MusicFile.SamplesAPacket) + place);

    private void Seek(int sample)
    {
        decoder.ResetState();
        var start = sample + file.Skipped;
        packet = Math.Max(0, start - RunUp) / MusicFile.SamplesAPacket;
        do
            Decode();
        while (packet * MusicFile.SamplesAPacket <= start);

        place = start % MusicFile.SamplesAPacket;
    }

    private void Decode()
    {
        decoder.Decode(file.Packet(packet++), samples.AsSpan(), MusicFile.SamplesAPacket, false);
        place = 0;
    }
}
