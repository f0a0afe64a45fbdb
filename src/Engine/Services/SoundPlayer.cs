using Microsoft.Xna.Framework.Audio;

namespace Mistvale.Engine;

/// <summary>Plays sounds by id. Without a sound card, or with a file that is no sound, it stays silent and the game goes on.</summary>
public sealed class SoundPlayer
{
    // Pitch counts in octaves: 4% up or down, so that the same sound never comes twice.
    private const float PitchSpread = .057f;

    // Six who fall together are heard once, and not six times as loud.
    private const double SecondsApart = .07;

    private readonly string? folder;
    private readonly Action<string> log;
    private readonly Random random = new();
    private readonly Dictionary<string, double> lastHeard = [];
    private Dictionary<string, SoundEffect> sounds = [];
    private double time;

    public SoundPlayer(string? folder = null, Action<string>? log = null)
    {
        this.folder = folder;
        this.log = log ?? (_ => { });
    }

    /// <summary>Every sound that is due, whether there is a sound card or not.</summary>
    public event Action<string>? Played;

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = .8f;

    /// <summary>Whether there is anything to play.</summary>
    public bool HasSounds => Directory.Exists(folder);

    /// <summary>Reads all sounds beside the main thread; until it is done the game is quiet. Answers whether there is a sound card.</summary>
    public Task<bool> Load() => Task.Run(() =>
    {
        var read = new Dictionary<string, SoundEffect>();
        foreach (var path in Directory.EnumerateFiles(folder!, "*.wav"))
        {
            try
            {
                read.Add(Path.GetFileNameWithoutExtension(path), SoundEffect.FromFile(path));
            }
            catch (NoAudioHardwareException fault)
            {
                log($"There is no sound: {fault.Message}");
                return false;
            }
            catch (Exception fault)
            {
                log($"The sound '{Path.GetFileName(path)}' cannot be read: {fault.Message}");
            }
        }

        sounds = read;
        return true;
    });

    /// <summary>Called with every frame.</summary>
    public void Advance(float seconds) => time += seconds;

    public void Play(string id, float volume = 1)
    {
        if (lastHeard.TryGetValue(id, out var heard) && time - heard < SecondsApart)
            return;

        lastHeard[id] = time;
        Played?.Invoke(id);
        if (Volume > 0 && sounds.TryGetValue(id, out var sound))
            sound.Play(Volume * volume, (random.NextSingle() * 2 - 1) * PitchSpread, 0);
    }
}
