using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The second blow has the swing of the first.</summary>
public sealed class ShutTheGate(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext()
    {
        Action.BonusDamage = AmountA;
        return base.FindNext();
    }
}
