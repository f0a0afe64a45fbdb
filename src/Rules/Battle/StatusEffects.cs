using Mistvale.Items;

namespace Mistvale.Battle;

/// <summary>What ails, drives and wards one unit, and the numbers that follow from it.</summary>
public sealed class StatusEffects(BattleUnit unit)
{
    private const int UsualTurns = 3;
    private const float MostPenalty = 0.7f;

    /// <summary>What can ail a unit, in the order in which it is washed off.</summary>
    private static readonly StatusKind[] Ailments =
        [StatusKind.Cripple, StatusKind.Poison, StatusKind.Weakness, StatusKind.Confusion, StatusKind.Exposure];

    private readonly StatusEffect[] effects = [.. Enum.GetValues<StatusKind>().Select(kind => new StatusEffect(kind))];

    /// <summary>All nine, active or not.</summary>
    public IReadOnlyList<StatusEffect> All => effects;

    public StatusEffect Cripple => this[StatusKind.Cripple];

    public StatusEffect Poison => this[StatusKind.Poison];

    public StatusEffect Weakness => this[StatusKind.Weakness];

    public StatusEffect Confusion => this[StatusKind.Confusion];

    public StatusEffect Exposure => this[StatusKind.Exposure];

    public StatusEffect Frenzy => this[StatusKind.Frenzy];

    /// <summary>Share by which healing falls short.</summary>
    public float CrippleStrength => Strength(Cripple.Strength, 0.1f, 0.025f);

    /// <summary>Share of the hit points lost at the end of a turn.</summary>
    public float PoisonStrength => Strength(Poison.Strength, 0.012f, 0.008f);

    /// <summary>Share that blows and aim lose.</summary>
    public float WeaknessStrength => Strength(Weakness.Strength, 0.11f, 0.02f);

    /// <summary>Share of its own attack that it hurts itself with.</summary>
    public float ConfusionStrength => Strength(Confusion.Strength, 0.2f, 0.15f);

    /// <summary>Share that blows against it gain.</summary>
    public float ExposureStrength => Strength(Exposure.Strength, 0.11f, 0.05f);

    /// <summary>Share that its own attack gains.</summary>
    public float FrenzyStrength => Frenzy.IsActive ? (Frenzy.Strength * 0.07f) + 0.5f : 0;

    /// <summary>Share of the charge that its moves do not get.</summary>
    public float ChargePenalty => Math.Min((ExposureStrength + PoisonStrength) * 0.25f, MostPenalty);

    /// <summary>Share of the action points that it does not get.</summary>
    public float GaugePenalty => Math.Min((WeaknessStrength + (ConfusionStrength / 7)) * 0.25f, MostPenalty);

    /// <summary>Percent of its moves and attacks that come to nothing.</summary>
    public int MoveFailChance => Math.Min((Cripple.IsActive ? 10 : 0) + (int)(CrippleStrength * 50), 75);

    /// <summary>Percent of its moves that lead elsewhere.</summary>
    public int StrayChance => (Confusion.IsActive ? 10 : 0) + (int)(ConfusionStrength * 60);

    /// <summary>Sum of the strengths of all that ails the unit.</summary>
    public int NegativeTotal
    {
        get
        {
            var total = 0;
            foreach (var kind in Ailments)
                total += this[kind].Strength;

            return total;
        }
    }

    /// <summary>The ward that would help most; none for a healthy unit.</summary>
    public StatusKind? NeededWard => this switch
    {
        { Weakness.IsActive: true } or { Confusion.IsActive: true } => StatusKind.WeaknessWard,
        { Cripple.IsActive: true } or { Exposure.IsActive: true } => StatusKind.CrippleWard,
        { Poison.IsActive: true } => StatusKind.PoisonWard,
        _ => null,
    };

    /// <summary>Whatever ails a unit ails it more in a frenzy, and on some ground.</summary>
    private float Potency => FrenzyStrength + 1 + ((unit.Area?.Ground.Status ?? 0) / 100f);

    private float Resistance => 1 - (unit.Unit.GearTotal[GearStat.Composure] / 100f);

    public StatusEffect this[StatusKind kind] => effects[(int)kind];

    /// <summary>Without stacking, a weaker effect changes nothing and a stronger one takes its place.</summary>
    public void InflictCripple(int strength, bool stacks = false) =>
        Apply(Cripple, strength - WardAgainst(StatusKind.CrippleWard), stacks);

    public void InflictPoison(int strength, bool stacks = false) =>
        Apply(Poison, strength - WardAgainst(StatusKind.PoisonWard), stacks);

    public void InflictWeakness(int strength, bool stacks = false) =>
        Apply(Weakness, strength - WardAgainst(StatusKind.WeaknessWard), stacks);

    public void InflictConfusion(int strength, bool stacks = false) =>
        Apply(Confusion, strength - WardAgainst(StatusKind.WeaknessWard), stacks);

    public void InflictExposure(int strength, bool stacks = false) =>
        Apply(Exposure, strength - WardAgainst(StatusKind.CrippleWard), stacks);

    public void GrantFrenzy(int strength, bool stacks = false) => Apply(Frenzy, strength, stacks);

    public void GrantPoisonWard(int strength, int turns) => GrantWard(StatusKind.PoisonWard, strength, turns, Poison);

    public void GrantCrippleWard(int strength, int turns) => GrantWard(StatusKind.CrippleWard, strength, turns, Exposure, Cripple);

    public void GrantWeaknessWard(int strength, int turns) => GrantWard(StatusKind.WeaknessWard, strength, turns, Weakness, Confusion);

    /// <summary>Takes this share, and one more, off everything that ails the unit.</summary>
    public void CleanseFraction(float share)
    {
        foreach (var kind in Ailments)
            this[kind].Add(-(int)((this[kind].Strength * share) + 1));
    }

    public void ClearNegative()
    {
        foreach (var kind in Ailments)
            this[kind].Clear();
    }

    /// <summary>Ends one ailment, whichever it is.</summary>
    public void ClearRandomNegative()
    {
        var active = Ailments.Where(kind => this[kind].IsActive).ToArray();
        if (active.Length > 0)
            this[unit.Battle.Random.Pick(active)].Clear();
    }

    /// <summary>The unit's turn is over: poison bites, and everything wears off a little.</summary>
    internal void EndTurn()
    {
        Cripple.Tick();
        if (Poison.IsActive)
            Bite((int)(PoisonStrength * unit.Hp));

        for (var kind = StatusKind.Poison; kind <= StatusKind.WeaknessWard; kind++)
            this[kind].Tick();
    }

    private void Bite(int loss)
    {
        unit.ChangeHp(-loss, cause: StatusKind.Poison.Name);
        foreach (var foe in unit.Battle.Units.Where(other => !other.IsAllyOf(unit)).ToArray())
        {
            foreach (var skill in foe.Slots)
                skill.OnFoePoisoned(loss);
        }
    }

    /// <summary>The answer makes all of them as they are now.</summary>
    internal Action Remember()
    {
        var now = Array.ConvertAll(effects, effect => (effect.Strength, effect.TurnsLeft));
        return () =>
        {
            for (var i = 0; i < now.Length; i++)
                (effects[i].Strength, effects[i].TurnsLeft) = now[i];
        };
    }

    private float Strength(int strength, float least, float step) =>
        strength > 0 ? Potency * (Resistance * ((strength * step) + least)) : 0;

    private int WardAgainst(StatusKind ward) => this[ward].TurnsLeft > 0 ? this[ward].Strength : 0;

    private void GrantWard(StatusKind ward, int strength, int turns, params ReadOnlySpan<StatusEffect> against)
    {
        if (!unit.Unit.IsObject)
            this[ward].Extend(turns);

        this[ward].Add(strength);
        foreach (var ailment in against)
            ailment.Add(-strength);
    }

    private void Apply(StatusEffect effect, int strength, bool stacks)
    {
        if (strength <= 0 || unit.Unit.IsObject)
            return;

        foreach (var skill in unit.Slots)
        {
            strength = skill.FilterAilment(effect.Kind, strength);
            if (strength <= 0)
                return;
        }

        if (stacks)
        {
            effect.Strength += strength;
            if (effect.TurnsLeft > 0)
                return;
        }
        else if (effect.Strength >= strength)
        {
            return;
        }
        else
        {
            effect.Strength = strength;
        }

        effect.TurnsLeft = UsualTurns;
    }
}
