namespace Mistvale.Core;

/// <summary>What the player switches, for all games on this machine.</summary>
public sealed class Settings
{
    public bool SoundOn { get; set; } = true;

    public bool MusicOn { get; set; } = true;

    /// <summary>Whether pictures may shake and drift.</summary>
    public bool MotionOn { get; set; } = true;

    /// <summary>Which of the game's speeds it runs at, from 0 on.</summary>
    public int SpeedStep { get; set; }

    public static Settings Load(string folder, ILog log) => JsonFile.Read(At(folder), CoreJson.Default.Settings, log);

    public void Save(string folder, ILog log) => JsonFile.Write(At(folder), this, CoreJson.Default.Settings, log);

    private static string At(string folder) => Path.Combine(folder, "settings.json");
}
