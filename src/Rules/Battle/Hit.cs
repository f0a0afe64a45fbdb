namespace Mistvale.Battle;

/// <summary>One blow on its way to the struck unit.</summary>
public sealed record Hit(BattleUnit Target, BattleUnit? Attacker, HitMode Mode, HitSource Source, FieldSkill? Skill)
{
    public bool IsCritical { get; init; }

    /// <summary>No guard helps, and a side blow keeps its critical bonus.</summary>
    public bool IsUnblockable { get; init; }

    /// <summary>What people will say it was, when the move and the weapon don't tell.</summary>
    public string? Cause { get; init; }
}
