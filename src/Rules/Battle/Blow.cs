using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Health that somebody has lost, and to whom.</summary>
public sealed class Blow(int round, Hit hit, int damage)
{
    private readonly Weapon weapon = hit.Attacker?.Weapon ?? hit.Target.BareHand;

    public int Round => round;

    public BattleUnit Struck => hit.Target;

    /// <summary>Nobody, for poison and bad ground.</summary>
    public BattleUnit? By => hit.Attacker;

    public int Damage => damage;

    public bool IsPerfect => hit.IsCritical;

    /// <summary>The name of the move, the habit, the weapon or the ailment.</summary>
    public string With => hit.Cause
        ?? (hit.Skill is { Id: not SkillId.None } skill ? skill.Name
            : weapon is BareHand && By?.Unit.Kind == UnitKind.Beast ? BattleTexts.WholeWeight
            : weapon.Name);
}
