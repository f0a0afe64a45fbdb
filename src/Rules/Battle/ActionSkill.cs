using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A move: it charges in battle, and once ready it steers the action that it is used in.</summary>
public class ActionSkill(Skill skill) : FieldSkill(skill)
{
    public float Charge { get; private set; }

    public float ChargeNeeded => throw new NotImplementedException();

    /// <summary>Ready at 100.</summary>
    public int ChargePercent => throw new NotImplementedException();

    /// <summary>Used in this turn already.</summary>
    public bool IsSpent { get; set; }

    /// <summary>Strikes that still follow in the running action; 0 ends the chain.</summary>
    public int ChainLeft { get; set; }

    public void AddCharge(float amount) => throw new NotImplementedException();
}
