using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Mistvale.Engine;

/// <summary>One piece on its way to the sound card. It is read and decoded beside the main thread, half a second at a time.</summary>
internal sealed class MusicVoice : IDisposable
{
    private const int SamplesAhead = MusicFile.Rate / 2;
    private const int BuffersAhead = 3;

    private readonly DynamicSoundEffectInstance output = new(MusicFile.Rate, AudioChannels.Stereo);
    private readonly byte[] buffer = new byte[SamplesAhead * 2 * sizeof(short)];
    private readonly Func<int> read;
    private MusicStream? stream;
    private Task<int> next;
    private bool isAtEnd;

    public MusicVoice(Func<MusicStream> open)
    {
        read = () => (stream ??= open()).Read(MemoryMarshal.Cast<byte, short>(buffer.AsSpan())) * sizeof(short);
        next = Task.Run(read);
    }

    /// <summary>All of it was heard.</summary>
    public bool IsOver => isAtEnd && output.PendingBufferCount == 0;

    public float Volume
    {
        set => output.Volume = value;
    }

    /// <summary>Hands on what is ready. Whatever went wrong while it was read comes out here.</summary>
    public void Advance()
    {
        if (isAtEnd || !next.IsCompleted || output.PendingBufferCount >= BuffersAhead)
            return;

        var length = next.GetAwaiter().GetResult();
        isAtEnd = length < buffer.Length;
        if (length > 0)
            output.SubmitBuffer(buffer, 0, length);

        if (output.State != SoundState.Playing)
            output.Play();

        if (!isAtEnd)
            next = Task.Run(read);
    }

    public void Dispose() => output.Dispose();
}
