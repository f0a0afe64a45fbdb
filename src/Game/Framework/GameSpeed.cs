using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>How fast the game runs: what the player calls it, and how many seconds of the game pass in a real one.</summary>
public sealed record GameSpeed(string Name, float Pace)
{
    public static IReadOnlyList<GameSpeed> All { get; } =
    [
        new(FrameTexts.SpeedCalm, 1.6f),
        new(FrameTexts.SpeedBrisk, 2),
        new(FrameTexts.SpeedFast, 2.4f),
    ];

    public static GameSpeed Of(Settings settings) => All[Math.Clamp(settings.SpeedStep, 0, All.Count - 1)];

    /// <summary>The next faster one, and after the fastest the calmest.</summary>
    public static void Change(Settings settings) => settings.SpeedStep = (settings.SpeedStep + 1) % All.Count;
}
