namespace Mistvale.Engine;

/// <summary>What a thing is, what it does, and why it can't be had just now.</summary>
public sealed record HoverTip(string Heading, string Text = "", string WhyNot = "")
{
    /// <summary>Seconds that the pointer rests before the tip comes up.</summary>
    public const float Delay = .4f;

    public static implicit operator HoverTip(string text) => new(text);
}
