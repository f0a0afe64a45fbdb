using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>How fast the game runs.</summary>
/// <param name="Name">What the player calls it.</param>
/// <param name="Pace">How many seconds of the game pass in a real one.</param>
/// <param name="Breath">How much is left of the pause after each blow.</param>
public sealed record GameSpeed(string Name, float Pace, float Breath)
{
    public static IReadOnlyList<GameSpeed> All { get; } =
    [
        new(FrameTexts.SpeedCalm, 1.6f, 1),
        new(FrameTexts.SpeedBrisk, 2, .2f),
        new(FrameTexts.SpeedFast, 2.4f, .2f),
    ];

    public static GameSpeed Of(Settings settings) => All[Math.Clamp(settings.SpeedStep, 0, All.Count - 1)];

    /// <summary>The next faster one, and after the fastest the calmest.</summary>
    public static void Change(Settings settings) => settings.SpeedStep = (settings.SpeedStep + 1) % All.Count;
}
