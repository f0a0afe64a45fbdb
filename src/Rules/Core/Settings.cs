using System.Text.Json.Serialization;

namespace Mistvale.Core;

/// <summary>What the player switches, for all games on this machine.</summary>
public sealed class Settings
{
    private static readonly float[] Speeds = [1.6f, 2f, 2.4f];

    public bool SoundOn { get; set; } = true;

    public bool MusicOn { get; set; } = true;

    /// <summary>Whether pictures may shake and drift.</summary>
    public bool MotionOn { get; set; } = true;

    /// <summary>0, 1 or 2: how fast the game runs.</summary>
    public int SpeedStep { get; set; }

    /// <summary>How many seconds of the game pass in a real one.</summary>
    [JsonIgnore]
    public float Speed => Speeds[Math.Clamp(SpeedStep, 0, Speeds.Length - 1)];

    public static Settings Load(string folder, ILog log) => JsonFile.Read(At(folder), CoreJson.Default.Settings, log);

    public void Save(string folder, ILog log) => JsonFile.Write(At(folder), this, CoreJson.Default.Settings, log);

    public void NextSpeedStep() => SpeedStep = (SpeedStep + 1) % Speeds.Length;

    private static string At(string folder) => Path.Combine(folder, "settings.json");
}
