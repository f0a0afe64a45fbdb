namespace Mistvale.Engine;

/// <summary>
/// Plays one tune at a time. The old one fades, the new one is at full strength from its first note.
/// Without a sound card, or with a piece that can't be read, it is quiet and the game goes on.
/// </summary>
public sealed class MusicPlayer(string? folder = null, Action<string>? log = null)
{
    private const float FadeSeconds = 2;
    private const float HushSeconds = .4f;
    private const float Hushed = .5f;

    private readonly Dictionary<string, int> sections = [];
    private readonly Dictionary<string, double> lastHeard = [];
    private readonly List<(MusicVoice Voice, float Left)> fading = [];
    private MusicVoice? voice;
    private Tune? tune;
    private float loudness = 1;
    private double time;
    private bool isBroken;

    /// <summary>What is to be heard now; none for silence.</summary>
    public Tune? Tune
    {
        get => tune;
        set
        {
            if (tune == value)
                return;

            tune = value;
            isBroken = false;
            Fade();
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; }

    /// <summary>Somebody speaks.</summary>
    public bool IsHushed { get; set; }

    /// <summary>The sound card is awake. Until then nothing is begun.</summary>
    public bool IsReady { get; set; }

    /// <summary>Called with every frame.</summary>
    public void Advance(float seconds)
    {
        if (!IsReady || folder is null)
            return;

        try
        {
            if (Volume == 0)
                Stop();
            else
                Play(seconds);
        }
        catch (Exception fault)
        {
            log?.Invoke($"The music '{tune?.Id}' cannot be played: {fault.Message}");
            Stop();
            isBroken = true;
        }
    }

    private void Play(float seconds)
    {
        var wanted = IsHushed ? Hushed : 1;
        loudness += Math.Clamp(wanted - loudness, -seconds / HushSeconds, seconds / HushSeconds);
        time += seconds;
        if (voice is null && tune is not null && IsRested(tune))
            voice = Begin(tune);

        for (var i = fading.Count - 1; i >= 0; i--)
            FadeOn(i, seconds);

        if (voice is null)
            return;

        voice.Volume = Volume * loudness;
        voice.Advance();
        lastHeard[tune!.Id] = time;
        if (!voice.IsOver)
            return;

        voice.Dispose();
        voice = null;
        if (tune.IsFanfare)
            tune = null;
    }

    /// <summary>Whoever comes back to a place after a minute doesn't hear it begin again.</summary>
    private bool IsRested(Tune wanted) =>
        !isBroken && (wanted.IsFanfare || !lastHeard.TryGetValue(wanted.Id, out var heard) || time - heard >= wanted.Rest);

    private void FadeOn(int index, float seconds)
    {
        var (old, left) = fading[index];
        left -= seconds;
        if (left <= 0)
        {
            old.Dispose();
            fading.RemoveAt(index);
            return;
        }

        old.Volume = Volume * loudness * left / FadeSeconds;
        old.Advance();
        fading[index] = (old, left);
    }

    /// <summary>Each time one section further, so that all of a piece is heard equally often.</summary>
    private MusicVoice Begin(Tune wanted)
    {
        var path = Path.Combine(folder!, $"{wanted.Id}.opus");
        if (!sections.TryGetValue(wanted.Id, out var section) && wanted.StartsAnywhere)
            section = Random.Shared.Next(1000);

        sections[wanted.Id] = wanted.StartsAnywhere ? section + 1 : 0;
        return new(() =>
        {
            var file = MusicFile.Read(path);
            return new(file, file.Chapters[section % file.Chapters.Count], endless: wanted is { Rest: 0, IsFanfare: false });
        });
    }

    private void Fade()
    {
        if (voice is not null)
            fading.Add((voice, FadeSeconds));

        voice = null;
    }

    private void Stop()
    {
        Fade();
        foreach (var (old, _) in fading)
            old.Dispose();

        fading.Clear();

        // Whoever turns the music on again wants to hear it.
        lastHeard.Clear();
    }
}
