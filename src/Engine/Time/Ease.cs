namespace Mistvale.Engine;

/// <summary>How a movement spreads over its time.</summary>
public enum Ease
{
    Linear,
    QuadIn,
    QuadOut,
    CubicIn,
    CubicOut,
    CubicInOut,

    /// <summary>Shoots a little past its end and comes back.</summary>
    BackOut,
}

internal static class Eases
{
    private const float Overshoot = 1.70158f;

    /// <summary>The share of the way done after this share of the time.</summary>
    public static float At(this Ease ease, float time)
    {
        var left = 1 - time;
        return ease switch
        {
            Ease.QuadIn => time * time,
            Ease.QuadOut => 1 - left * left,
            Ease.CubicIn => time * time * time,
            Ease.CubicOut => 1 - left * left * left,
            Ease.CubicInOut => time < .5f ? 4 * time * time * time : 1 - 4 * left * left * left,
            Ease.BackOut => 1 + left * left * (Overshoot - (Overshoot + 1) * left),
            _ => time,
        };
    }
}
