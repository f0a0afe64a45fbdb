namespace Mistvale.Engine;

/// <summary>What a stage shows and sounds with. Left as it is, it works without window, pictures and sound card.</summary>
public sealed class Services
{
    public Fonts Fonts { get; init; } = new();

    public PictureStore Pictures { get; init; } = new();

    public SoundPlayer Sounds { get; init; } = new();

    public MusicPlayer Music { get; init; } = new();

    public Clipboard Clipboard { get; init; } = new();
}
