using System.Text;

namespace Mistvale.Engine;

/// <summary>What a server said. A fault is told in words that a player may read.</summary>
public sealed record WebAnswer(int Status, byte[] Body, string? Fault)
{
    public bool Succeeded => Fault is null;

    public string Text => Encoding.UTF8.GetString(Body);
}
