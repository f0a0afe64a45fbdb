namespace Mistvale.Battle;

/// <summary>One effect on one unit; strength 0 when it does not act.</summary>
public sealed class StatusEffect(StatusKind kind)
{
    public StatusKind Kind => kind;

    public int Strength { get; internal set; }

    public int TurnsLeft { get; internal set; }

    public bool IsActive => Strength > 0;
}
