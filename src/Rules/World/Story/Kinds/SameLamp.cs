namespace Mistvale.World;

/// <summary>An heir comes with the same lamp, and is expected.</summary>
public sealed class SameLamp : OpeningTalk
{
    public override string Id => EventIds.SameLamp;
}
