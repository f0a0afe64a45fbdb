/*
 * Holds strength and turns as two separately set counters; Add and Tick end the effect once either
 * runs out.
 */
namespace Mistvale.Battle;

/// <summary>One effect on one unit; strength 0 when it does not act.</summary>
public sealed class StatusEffect(StatusKind kind)
{
    public StatusKind Kind => kind;

    public int Strength { get; internal set; }

    public int TurnsLeft { get; internal set; }

    public bool IsActive => Strength > 0;

    internal void Extend(int turns) => TurnsLeft = Math.Max(TurnsLeft, turns);

    internal void Add(int strength)
    {
        Strength += strength;
        // Adding -5 to 3 gives -2, so both counters go back to 0.
        if (Strength < 1)
            Clear();
    }

    internal void Tick()
    {
        if (TurnsLeft > 0)
            TurnsLeft--;
        // Strength that was given without turns ends here too.
        if (TurnsLeft < 1)
            Strength = 0;
    }

    internal void Clear() => Strength = TurnsLeft = 0;
}
