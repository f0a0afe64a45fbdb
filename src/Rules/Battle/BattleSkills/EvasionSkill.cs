using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Rolls for itself whether its bearer evades a blow, in place of the plain roll.</summary>
public sealed class EvasionSkill(Skill skill) : BattleSkill(skill)
{
    /// <summary>Whether the bearer evades; one roll with this skill's own bonus.</summary>
    public bool TriesToDodge(Hit hit) => throw new NotImplementedException();

    /// <summary>The bearer evaded, by this skill or by the other one.</summary>
    public void AfterDodge(Hit hit) => throw new NotImplementedException();
}
