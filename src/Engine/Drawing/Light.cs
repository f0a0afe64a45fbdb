namespace Mistvale.Engine;

/// <summary>The colour of the light from the upper to the lower edge of the window. White leaves a picture as it was painted.</summary>
public readonly record struct Light(Color Above, Color Below)
{
    public static readonly Light Plain = new(Color.White, Color.White);

    /// <param name="share">0 at the upper edge of the window, 1 at the lower one.</param>
    public Color At(float share) => Color.Lerp(Above, Below, share);

    /// <summary>Less of it: at 0 nothing is left but plain day.</summary>
    public Light Weakened(float strength) => new(Color.Lerp(Color.White, Above, strength), Color.Lerp(Color.White, Below, strength));
}
