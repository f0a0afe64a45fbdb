namespace Mistvale.Core;

/// <summary>Where the player's own files lie: settings, profile, saved game, log.</summary>
public static class PlayerFolder
{
    public static string Default { get; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Mistvale");
}
