namespace Mistvale.Engine;

/// <summary>What a thing is, what it does, and why it can't be had just now.</summary>
public sealed record HoverTip(string Heading, string Text = "", string WhyNot = "")
{
    public static implicit operator HoverTip(string text) => new(text);
}
