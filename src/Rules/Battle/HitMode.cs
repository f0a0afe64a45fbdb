namespace Mistvale.Battle;

public enum HitMode
{
    Normal = 0,

    /// <summary>Counts half of the defence and cannot be guarded.</summary>
    Pierced = 1,

    /// <summary>Worked out in full, but takes nothing.</summary>
    NotApplied = 2,
}
