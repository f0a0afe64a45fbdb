namespace Mistvale.Battle;

/// <summary>What ails, drives and wards one unit, and the numbers that follow from it.</summary>
public sealed class StatusEffects(BattleUnit unit)
{
    private readonly StatusEffect[] effects = [.. Enum.GetValues<StatusKind>().Select(kind => new StatusEffect(kind))];

    public BattleUnit Unit => unit;

    public StatusEffect this[StatusKind kind] => effects[(int)kind];

    public StatusEffect Cripple => this[StatusKind.Cripple];

    public StatusEffect Poison => this[StatusKind.Poison];

    public StatusEffect Weakness => this[StatusKind.Weakness];

    public StatusEffect Confusion => this[StatusKind.Confusion];

    public StatusEffect Exposure => this[StatusKind.Exposure];

    public StatusEffect Frenzy => this[StatusKind.Frenzy];

    /// <summary>Sum of the strengths of all that ails the unit.</summary>
    public int NegativeTotal => throw new NotImplementedException();

    /// <summary>Without stacking, a weaker effect changes nothing and a stronger one takes its place.</summary>
    public void InflictCripple(int strength, bool stacks) => throw new NotImplementedException();

    public void InflictPoison(int strength, bool stacks) => throw new NotImplementedException();

    public void InflictWeakness(int strength, bool stacks) => throw new NotImplementedException();

    public void InflictConfusion(int strength, bool stacks) => throw new NotImplementedException();

    public void InflictExposure(int strength, bool stacks) => throw new NotImplementedException();

    public void GrantFrenzy(int strength, bool stacks) => throw new NotImplementedException();

    public void GrantPoisonWard(int strength, int turns) => throw new NotImplementedException();

    public void GrantCrippleWard(int strength, int turns) => throw new NotImplementedException();

    public void GrantWeaknessWard(int strength, int turns) => throw new NotImplementedException();

    /// <summary>Takes this share, and one more, off everything that ails the unit.</summary>
    public void CleanseFraction(float share) => throw new NotImplementedException();

    public void ClearNegative() => throw new NotImplementedException();

    /// <summary>Ends one ailment, whichever it is.</summary>
    public void ClearRandomNegative() => throw new NotImplementedException();
}
